using Core;
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Level;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Announces when the road has become harder.</summary>
public sealed class IncomingModule : IClientContextModule
{
    /// <summary>The factor by which enemies must be harder than at the last announcement.</summary>
    private const float Threshold = 1.05f;

    /// <summary>
    /// The least difficulty to compare with; otherwise every sector would count as much harder than a first one without enemies.
    /// </summary>
    private const float LowestModifier = 0.1f;

    [FromContext] private readonly UIModule _uiModule = null!;
    private IClientContext _context = null!;
    private bool _initialized;
    private float _modifierDamage;
    private float _modifierHealth;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<SectorBehaviourChangedEvent>(OnSectorChanged));
        return Task.CompletedTask;
    }

    /// <summary>Ends the present announcement.</summary>
    public void Stop()
    {
        if (_uiModule.IsWindowSpawned<RoundIncomingWidget>())
            _uiModule.GetWindow<RoundIncomingWidget>()!.Stop();
    }

    private void OnSectorChanged(SectorBehaviourChangedEvent e)
    {
        LevelConfig sector = e.Behaviour.Config;
        if (sector.IsLast)
            return; // behind the finish there are no enemies
        if (sector.BossId != "" || sector.MiniBossId != "")
            return; // boss sectors have a difficulty of their own, and no horde
        (float damage, float health) = (sector.ModifierDamage, sector.ModifierHealth);
        if (!_initialized)
        {
            _initialized = true;
            (_modifierDamage, _modifierHealth) = (Math.Max(damage, LowestModifier), Math.Max(health, LowestModifier));
            return;
        }
        // Compared with the last announcement, not the last sector, so that many small steps count too.
        if (damage / _modifierDamage < Threshold && health / _modifierHealth < Threshold)
            return;
        (_modifierDamage, _modifierHealth) = (damage, health);
        if (!_context.IsEnemiesDisabled())
            new IncomingEvent().Launch();
    }
}
