using Core;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>Numbers over enemies for the damage of each hit, and the health bars of small bosses.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class EnemiesInterfaceWidget : Window
{
    /// <summary>The most numbers at a time; beyond this the oldest disappears.</summary>
    private const int MaxNumbers = 12;

    private const int HudPoolSize = 5;

    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly ObstacleModule _obstacleModule = null!;

    private readonly EventObserver<HeroRewindEvent> _rewindObserver = new();
    private readonly List<EnemyDamageWidget> _numbers = new(MaxNumbers);
    private readonly Dictionary<BossBehaviour, EnemyHudWidget> _bossHUDs = [];
    private Pool<EnemyDamageWidget> _poolDamage = null!;
    private Pool<EnemyHudWidget> _poolHud = null!;

    /// <param name="clampedDamage">The health that the target has lost.</param>
    /// <param name="realDamage">The full damage of the hit, which can be more.</param>
    public void OnTargetDamage(ITarget target, int clampedDamage, int realDamage, int maxHealth)
    {
        foreach (EnemyDamageWidget near in _numbers)
        {
            if (near.TryAdd(realDamage, maxHealth, target.Position))
                return;
        }
        if (_numbers.Count == MaxNumbers)
            Remove(0);
        EnemyDamageWidget number = _poolDamage.Create();
        number.Show(realDamage, maxHealth, target.Position);
        number.ClimbOver(_numbers);
        _numbers.Add(number);
    }

    /// <summary>Shows a health bar that follows a small boss.</summary>
    public void Track(BossBehaviour boss)
    {
        if (_bossHUDs.ContainsKey(boss))
            return;
        EnemyHudWidget hud = _poolHud.Create();
        hud.Show(boss);
        _bossHUDs.Add(boss, hud);
    }

    public void Stop(BossBehaviour boss)
    {
        if (_bossHUDs.Remove(boss, out EnemyHudWidget? hud))
            _poolHud.Release(hud);
    }

    protected override void OnSetup(IClientContext context)
    {
        _poolDamage = new Pool<EnemyDamageWidget>(MakeNumber, MaxNumbers, _containerDamage);
        _poolHud = new Pool<EnemyHudWidget>(MakeHud, HudPoolSize, Object);
        _enemyModule.OnTargetDamage += OnTargetDamage;
        _obstacleModule.OnTargetDamage += OnTargetDamage;
    }

    protected override void OnShow(IWindowArgs? args) => _rewindObserver.Subscribe(OnRewind);

    protected override void OnDisabled() => _rewindObserver.Unsubscribe();

    protected override void OnLateUpdated()
    {
        for (int i = _numbers.Count - 1; i >= 0; i--)
        {
            if (_numbers[i].IsOver)
                Remove(i);
        }
    }

    private void Remove(int index)
    {
        _poolDamage.Release(_numbers[index]);
        _numbers.RemoveAt(index);
    }

    /// <summary>The kart has been put elsewhere: the numbers would be in wrong places.</summary>
    private void OnRewind(HeroRewindEvent e)
    {
        _numbers.Clear();
        _poolDamage.Reset();
    }
}
