using Core.Client.Context;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Notices when the kart has left the road's breadth.</summary>
public sealed class KartTracking : KartElement
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    private KartSettings _settings = null!;

    /// <summary>Off the road, where a flying kart may steer fully back.</summary>
    public bool IsForceSteering { get; private set; }

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _settings = behaviour.KartSettings;

    public void SimulateEjection(float dt)
    {
        SectorPlayerData data = _levelModule.PlayerData;
        IsForceSteering = data.Offset > data.Width * 0.5f * _settings.MovementEjectionThreshold;
    }
}
