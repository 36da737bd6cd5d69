using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>Drops pickups from a boss: some as it loses health, and one when it is beaten.</summary>
public sealed class BossDrop : BossElement
{
    private const float Spread = 60;

    private BossBehaviour _behaviour = null!;
    private BossConfig _config = null!;
    private BossAbilityConfig _throw = null!;
    private int _lastHealth;
    private float _lastDropFactor = 1;

    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        (_behaviour, _config, _lastHealth) = (behaviour, behaviour.SummaryConfig.Config, behaviour.Gameplay.Health);
        _throw = new BossAbilityConfig { DistanceMin = _config.DropDistance, DistanceMax = _config.DropDistance, Spread = Spread };
    }

    /// <summary>Drops a pickup if the boss has lost enough health; never more than one for each hit.</summary>
    public void Simulate()
    {
        int health = _behaviour.Gameplay.Health;
        if (health == _lastHealth)
            return;
        _lastHealth = health;
        float lost = _lastDropFactor - health / (float)_behaviour.Gameplay.MaxHealth;
        if (_config.DropHpItem == CollectableType.None || _config.DropHpFactor > lost)
            return;
        _lastDropFactor -= _config.DropHpFactor;
        Spawn(_config.DropHpItem);
    }

    public void OnDeath(AbilityId abilityId)
    {
        if (abilityId != AbilityId.Undefined && _config.DropDeathItem != CollectableType.None)
            Spawn(_config.DropDeathItem);
    }

    public void Spawn(CollectableType type)
    {
        Vector3 direction = BossPhaseDropTools.GetLocalDrop(_behaviour.Context, _behaviour, _throw).Normalized();
        Vector3 position = _behaviour.Position + _behaviour.Transform.TransformDirection(direction) * _config.DropDistance;
        SectorBehaviour sector = _behaviour.Movement.LastSector ?? _behaviour.StartSector;
        // A sector is cleared soon after the kart has left it, so what lies beyond its end belongs to the next one.
        if (_behaviour.Movement.LastTime > 1)
            sector = sector.GetNextOrCurrent();
        sector.Collectables.SpawnCollectable(position, type, _behaviour.Transform);
    }
}
