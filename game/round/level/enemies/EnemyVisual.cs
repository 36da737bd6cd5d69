using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>Shows an enemy's death, and hides it at the end.</summary>
public abstract class EnemyVisual : WorldVisual
{
    [FromContext] private readonly EffectModule _effectModule = null!;

    private Vector3 _along;
    private Vector3 _aside;
    private bool _isDying, _isShown;

    /// <summary>Seconds from the next death to its picture: a blast runs outwards.</summary>
    public float Delay { get; set; }

    protected EffectModule Effects => _effectModule;

    /// <summary>The kart that has run into it; nothing when something else killed it.</summary>
    protected KartBehaviour? Rammer { get; private set; }

    /// <summary>Seconds since its death began to show.</summary>
    protected float Age { get; private set; }

    public void Setup(IClientContext context) => context.Fill(this);

    /// <summary>For a new life.</summary>
    public virtual void Reset() => (_isDying, Rammer, Delay) = (false, null, 0);

    /// <summary>The kart runs into it: it is thrown at once, and farther.</summary>
    public void Ram(KartBehaviour kart) => Rammer = kart;

    /// <summary>Who dies flies to the nearer edge of the road, never along the lanes.</summary>
    /// <param name="road">The middle of the road beside it.</param>
    public void Die((Vector3 Position, Quaternion Rotation, float Time) road)
    {
        (_isDying, _isShown, Age) = (true, false, -Delay);
        _along = road.Rotation.Rotate(Maths.Forward);
        _aside = road.Rotation.Rotate(Maths.Right);
        float side = Vector3.Dot(Transform.Position - road.Position, _aside);
        _aside *= side == 0 ? PickSide() : Math.Sign(side);
        Step(0);
    }

    /// <param name="along">The way of the kart.</param>
    /// <param name="aside">Towards the nearer edge.</param>
    protected abstract void OnDied(Vector3 along, Vector3 aside);

    /// <summary>False when all has been seen.</summary>
    protected abstract bool Show(float delta);

    protected override void OnUpdated()
    {
        if (_isDying)
            Step(Time.Delta);
    }

    private void Step(float delta)
    {
        Age += delta;
        if (Age < 0)
            return;
        if (!_isShown)
            OnDied(_along, _aside);
        _isShown = true;
        _isDying = Show(delta);
    }

    private static int PickSide() => Chance.Show.Range(0, 2) * 2 - 1;
}
