using Core.Client.Context;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Notices when the kart has left the road.</summary>
public sealed class KartTracking : KartElement
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    private KartSettings _settings = null!;

    /// <summary>The kart is off the road; it may then steer fully even in the air, to get back.</summary>
    public bool IsForceSteering { get; private set; }

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _settings = behaviour.KartSettings;

    public void SimulateEjection(float dt)
    {
        SectorPlayerData data = _levelModule.PlayerData;
        IsForceSteering = data.Offset > data.Width * 0.5f * _settings.MovementEjectionThreshold;
    }
}
