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

    /// <summary>Seconds by which the next death is shown late, because an explosion spreads outwards.</summary>
    public float Delay { get; set; }

    protected EffectModule Effects => _effectModule;

    /// <summary>The kart, if it has run into this enemy; null when something else killed it.</summary>
    protected KartBehaviour? Rammer { get; private set; }

    /// <summary>Seconds since the death is being shown.</summary>
    protected float Age { get; private set; }

    public void Setup(IClientContext context) => context.Fill(this);

    /// <summary>Prepares the visual for a new life.</summary>
    public virtual void Reset() => (_isDying, Rammer, Delay) = (false, null, 0);

    /// <summary>The kart has run into the enemy: it is thrown at once, and further than by a shot.</summary>
    public void Ram(KartBehaviour kart) => Rammer = kart;

    /// <summary>Shows the death. The enemy flies to the nearer edge of the road, so that the lanes stay free.</summary>
    /// <param name="road">The middle of the road beside the enemy.</param>
    public void Die((Vector3 Position, Quaternion Rotation, float Time) road)
    {
        (_isDying, _isShown, Age) = (true, false, -Delay);
        _along = road.Rotation.Rotate(Maths.Forward);
        _aside = road.Rotation.Rotate(Maths.Right);
        float side = Vector3.Dot(Transform.Position - road.Position, _aside);
        _aside *= side == 0 ? PickSide() : Math.Sign(side);
        Step(0);
    }

    /// <param name="along">The direction in which the kart drives.</param>
    /// <param name="aside">The direction to the nearer edge of the road.</param>
    protected abstract void OnDied(Vector3 along, Vector3 aside);

    /// <summary>Goes on with the animation; false when it is over.</summary>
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
