using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <param name="Hoops">The number of rings that open along the beam.</param>
/// <param name="Life">Seconds for which the beam is visible.</param>
public sealed record RailBeamLook(Color Color, Color HoopColor, float Width, int Hoops, float Life);

/// <summary>The beam that a rail gun leaves in the air. It keeps its direction, but stays attached to the muzzle.</summary>
public sealed class RailBeam : WorldVisual
{
    private const float Length = 100;
    private const int Layers = 4;
    private const float FirstHoop = 6;
    private const float HoopSpacing = 9;

    private Transform _muzzle = null!;
    private Vector3 _direction;
    private float _age = float.MaxValue;

    public RailBeamLook Look { get; set; } = null!;

    public void Fire(Transform muzzle) => (_muzzle, _direction, _age) = (muzzle, muzzle.Forward, 0);

    protected override void OnUpdated() => _age += Time.Delta;

    protected override void Draw(World3D world)
    {
        float left = 1 - _age / Look.Life;
        if (left <= 0)
            return;
        Vector3 from = _muzzle.Position;
        for (int i = 0; i < Layers; i++)
            DrawLine(world, from, Maths.Lerp(0.4f, Look.Width, i / (Layers - 1f)) * left, Look.Color.WithAlpha(0.3f));
        DrawLine(world, from, 0.4f * left, Color.White);
        for (int i = 0; i < Look.Hoops; i++)
        {
            float outer = Maths.Lerp(2.1f, 0.5f, left);
            Vector3 place = from + _direction * (FirstHoop + i * HoopSpacing);
            Color color = Look.HoopColor.WithAlpha(left);
            world.Soft.Arc(place, Maths.Up, _direction, outer - 0.26f, outer, 0, 360, color, color, 1);
        }
    }

    /// <summary>Draws a line of even brightness.</summary>
    private void DrawLine(World3D world, Vector3 from, float width, Color color)
    {
        Vector3 to = from + _direction * Length, side = Vector3.Cross(_direction, world.Camera.Eye - from).Normalized() * (width / 2);
        world.Soft.Quad(from - side, from + side, to + side, to - side, color, SoftShape.Plain, 1);
    }
}
