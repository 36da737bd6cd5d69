/*
 * Draws two fading road decals from a single age that Play sets to zero and each late update
 * advances. Nothing is drawn once the age reaches SootTime.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>The trace of an explosion on the road: a ring that spreads as far as it has hurt, and soot that fades.</summary>
public sealed class BlastMark : WorldVisual
{
    private const float RingTime = 0.22f, SootTime = 3, SootShare = 0.5f;

    private static readonly Color Fire = Color.Hex("FFB040"), Soot = RideColors.Tar;

    private float _radius;
    /// <summary>
    /// Starts as already over, so that nothing shows before the first Play.
    /// </summary>
    private float _age = SootTime;

    public void Play(float radius) => (_radius, _age) = (radius, 0);

    protected override void OnLateUpdated() => _age += Time.Delta;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _age = SootTime;
    }

    protected override void Draw(World3D world)
    {
        if (_age >= SootTime)
            return;
        Vector3 place = Transform.Position;
        // Fades evenly from 0.6: after 1.5 seconds the alpha is 0.3.
        Color soot = Soot.WithAlpha(0.6f * (1 - _age / SootTime));
        world.Soft.Decal(place, Maths.Forward, Maths.Up, new Vector2(_radius * SootShare * 1.3f), soot, SoftShape.Shade);
        if (_age < RingTime)
        {
            // For a radius of 5 the ring grows from 1.8 to 5 within RingTime.
            var size = new Vector2(Maths.Lerp(_radius * 0.36f, _radius, _age / RingTime));
            world.Soft.Decal(place, Maths.Forward, Maths.Up, size, Fire, SoftShape.Ring, 1);
        }
    }
}
