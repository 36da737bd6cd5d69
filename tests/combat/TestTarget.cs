using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Weapon;

namespace Tests.Combat;

/// <summary>A target that moves along with the kart and counts the hits it takes.</summary>
public sealed class TestTarget : Component, ITarget
{
    public KartBehaviour Kart { get; set; } = null!;

    /// <summary>Metres to the right, up and ahead of the kart.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>The damage of each hit.</summary>
    public List<int> Hits { get; } = [];

    public int Damage => Hits.Sum();

    public bool IsDead { get; set; }

    public bool IsMarked { get; private set; }

    public Vector3 Position => Transform.Position;

    public bool ShowTargetMarker() => IsMarked = true;

    public void HideTargetMarker() => IsMarked = false;

    public bool ApplyDamage(AbilityId abilityId, int damage)
    {
        if (IsDead)
            return false;
        Hits.Add(damage);
        return true;
    }

    protected internal override void OnCreated()
    {
        Object.Layer = LayersConfig.EnemyCommon.Id;
        Object.Add<SphereCollider>(collider => collider.Radius = 0.8f);
        Follow();
    }

    protected internal override void OnFixedUpdated() => Follow();

    protected internal override void OnUpdated() => Follow();

    private void Follow() => Transform.Position = Kart.Transform.TransformPoint(Offset);
}
