using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>
/// Warning signs painted on the road in front of an obstacle, visible from 40 m away: a striped bar and a red field where it
/// hurts, arrows where one should drive.
/// </summary>
public sealed class RoadWarning : WorldVisual
{
    private const float Piece = 2, Length = 28, Height = 0.07f;
    private const float BarDistance = 5.4f, BarDepth = 0.9f, StripeWidth = 0.55f, CarpetLength = 9;
    private const float ArrowWidth = 2.6f, ArrowStep = 2.6f, ArrowThickness = 0.5f, ArrowRim = 0.22f, ArrowBeat = 1.6f;
    private const int Arrows = 3;

    /// <summary>Heights at which the paint lies below shadows, dust and all other marks on the road.</summary>
    private const float Lowest = SoftBatch.Ground * 2, Below = SoftBatch.Ground * 3;

    private static readonly Color Black = Color.Hex("1A1420"), Cream = Color.Hex("FFF0C0");

    private readonly float[] _rises = new float[(int)(Length / Piece) + 2];
    private bool _isLaid;

    /// <summary>Metres across the road that are blocked.</summary>
    public float Width { get; set; } = 4.6f;

    /// <summary>Metres before the obstacle at which arrows begin. At 0 there are none, and the paint is a red warning.</summary>
    public float ArrowsFrom { get; set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isLaid = false;
    }

    protected override void Draw(World3D world)
    {
        if (Vector3.DistanceSquared(Transform.Position, world.Camera.Eye) > 150 * 150)
            return;
        if (!_isLaid)
            Lay();
        if (ArrowsFrom > 0)
            DrawArrows(world.Soft);
        else
            DrawDanger(world.Soft);
    }

    /// <summary>Fits the paint to the road, which may rise or fall before the obstacle.</summary>
    private void Lay()
    {
        _isLaid = true;
        for (int i = 0; i < _rises.Length; i++)
        {
            Vector3 place = Transform.Position - Transform.Forward * (i * Piece), road = SectorRoadTool.GetRoadRaycast(place);
            _rises[i] = road == Vector3.Zero ? 0 : road.Y - Transform.Position.Y;
        }
    }

    /// <param name="before">Metres before the obstacle.</param>
    private Vector3 At(float across, float before)
    {
        float index = Math.Clamp(before / Piece, 0, _rises.Length - 1.001f);
        float rise = Maths.Lerp(_rises[(int)index], _rises[(int)index + 1], index % 1);
        Vector3 place = Transform.Position + Transform.Right * across - (Transform.Forward with { Y = 0 }).Normalized() * before;
        return place with { Y = Transform.Position.Y + rise + Height };
    }

    private void DrawDanger(SoftBatch soft)
    {
        float half = Width / 2, far = BarDistance + BarDepth;
        for (float from = 0; from < CarpetLength; from += Piece)
        {
            float to = Math.Min(from + Piece, CarpetLength);
            Color begin = RideColors.Danger.WithAlpha(0.42f * (1 - from / CarpetLength));
            Color end = RideColors.Danger.WithAlpha(0.42f * (1 - to / CarpetLength));
            soft.Quad(At(-half, far + from), At(half, far + from), At(half, far + to), At(-half, far + to),
                begin, end, SoftShape.Plain, 0, Below);
        }
        soft.Quad(At(-half, far), At(half, far), At(half, BarDistance), At(-half, BarDistance),
            RideColors.Yellow, SoftShape.Plain, 0, Below);
        for (float at = -half + StripeWidth / 2; at + StripeWidth * 1.7f < half; at += StripeWidth * 2)
        {
            soft.Quad(At(at, far), At(at + StripeWidth, far),
                At(at + StripeWidth * 1.7f, BarDistance), At(at + StripeWidth * 0.7f, BarDistance),
                Black, SoftShape.Plain, 0, Lowest);
        }
    }

    private void DrawArrows(SoftBatch soft)
    {
        float beat = (float)(Time.Now * ArrowBeat % 1);
        for (int i = 0; i < Arrows; i++)
        {
            float at = ArrowsFrom - i * ArrowStep, phase = Maths.Repeat(beat - i / (float)Arrows, 1);
            float alpha = Maths.Lerp(0.95f, 0.35f, phase);
            // A dark rim makes the arrows visible on snow.
            DrawArrow(soft, at, ArrowRim, Black.WithAlpha(alpha * 0.7f), Below);
            DrawArrow(soft, at, 0, Cream.WithAlpha(alpha), Lowest);
        }
    }

    private void DrawArrow(SoftBatch soft, float at, float rim, Color color, float depth)
    {
        const float slant = 0.9f;
        float half = ArrowWidth / 2 + rim, from = at - rim, to = at + ArrowThickness + rim;
        soft.Quad(At(-half, from + slant), At(-half, to + slant), At(0, to), At(0, from), color, SoftShape.Plain, 0, depth);
        soft.Quad(At(half, from + slant), At(half, to + slant), At(0, to), At(0, from), color, SoftShape.Plain, 0, depth);
    }
}
