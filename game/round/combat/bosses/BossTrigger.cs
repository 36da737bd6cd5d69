using Core.Client.Context;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>Starts the fight when the kart comes near the boss.</summary>
public sealed class BossTrigger : BossElement
{
    [FromContext] private readonly LevelModule _levelModule = null!;

    private BossBehaviour _behaviour = null!;

    public bool IsTriggered { get; set; }

    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        _behaviour = behaviour;
        IsTriggered = false;
    }

    public override void Reset() => IsTriggered = false;

    public void Simulate()
    {
        if (!IsTriggered && _levelModule.CurrentSector is { } sector)
            IsTriggered = sector == _behaviour.StartSector ? IsNear(sector) : sector.IsBoss;
    }

    /// <summary>Whether the kart is near the boss or has already passed it.</summary>
    private bool IsNear(SectorBehaviour sector)
    {
        float kart = _levelModule.PlayerData.SectorDistance;
        float boss = _levelModule.GetTimeAndDistanceAtPosition(sector, _behaviour.Position).distance;
        return kart >= boss || boss - kart <= _behaviour.Phase.DistanceToHero;
    }
}
