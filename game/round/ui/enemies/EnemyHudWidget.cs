using Engine;
using Game.Client.Round.Boss;

namespace Game.Client.Round;

/// <summary>The health bar of a small boss. It follows the boss and appears once the boss has been hurt.</summary>
public sealed class EnemyHudWidget : Component
{
    private BossBehaviour? _boss;

    /// <summary>The visible part of the bar.</summary>
    public SceneObject Container { get; set; } = null!;

    public FillWidget Fill { get; set; } = null!;

    public TrackerWidget Tracker { get; set; } = null!;

    public void Show(BossBehaviour boss)
    {
        _boss = boss;
        Container.IsActive = false;
        Tracker.SetupTrack(boss.Transform, boss.Markup.Collider.Size.Y + 0.5f);
    }

    protected override void OnLateUpdated()
    {
        if (_boss == null)
            return;
        int health = _boss.Gameplay.Health, max = _boss.Gameplay.MaxHealth;
        Fill.Set(health, max);
        Container.IsActive = !Tracker.IsBehindScreen && health > 0 && health < max;
    }

    protected override void OnDisabled()
    {
        _boss = null;
        Tracker.StopTrack();
    }
}
