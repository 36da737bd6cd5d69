using Core;
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Level;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Notices when the road has become harder, and says so.</summary>
public sealed class IncomingModule : IClientContextModule
{
    /// <summary>A rise by this factor is announced.</summary>
    private const float Threshold = 1.05f;

    /// <summary>A first sector without enemies must not make every other one seem endlessly harder.</summary>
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

    /// <summary>Ends what is being announced.</summary>
    public void Stop()
    {
        if (_uiModule.IsWindowSpawned<RoundIncomingWidget>())
            _uiModule.GetWindow<RoundIncomingWidget>()!.Stop();
    }

    private void OnSectorChanged(SectorBehaviourChangedEvent e)
    {
        LevelConfig sector = e.Behaviour.Config;
        if (sector.IsLast)
            return; // nobody waits beyond the finish
        if (sector.BossId != "" || sector.MiniBossId != "")
            return; // their sectors are as hard as they are, and a horde is no name for one
        (float damage, float health) = (sector.ModifierDamage, sector.ModifierHealth);
        if (!_initialized)
        {
            _initialized = true;
            (_modifierDamage, _modifierHealth) = (Math.Max(damage, LowestModifier), Math.Max(health, LowestModifier));
            return;
        }
        // Measured from what was last announced, so that many small steps are noticed too.
        if (damage / _modifierDamage < Threshold && health / _modifierHealth < Threshold)
            return;
        (_modifierDamage, _modifierHealth) = (damage, health);
        if (!_context.IsEnemiesDisabled())
            new IncomingEvent().Launch();
    }
}
