/*
 * Draws a warning field on the ground where a thrown thing will come down. The thrower calls Show
 * at each step of the flight with the place and the progress, and Draw builds the field from the
 * latest values: a base, a growing inner part, a fading strip that leads up to it, and striped
 * edges. The progress also serves as the switch, since a negative value means hidden.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>A red field across the lane where something will land. It fills up until the landing.</summary>
public sealed class BossDropMark : WorldVisual
{
    private const float OpeningShare = 0.19f, Carpet = 13;

    private static readonly Color Band = RideColors.Yellow, Dark = RideColors.Tar;

    private Quaternion _rotation;
    private float _t = -1;

    public Vector2 HalfSize { get; set; } = new(2.35f, 2);

    public bool IsShown => _t >= 0;

    /// <summary>The filled part of the field: 0 at the throw, 1 at the landing.</summary>
    public float Filled => Maths.Clamp01(_t);

    /// <param name="t">The filled part of the field: 0 at the throw, 1 at the landing.</param>
    public void Show(Vector3 place, Quaternion rotation, float t)
    {
        Transform.Position = place;
        (_rotation, _t) = (rotation, t);
    }

    public void Hide() => _t = -1;

    /// <summary>
    /// Without this, the field of an earlier throw would show again as soon as the object is
    /// enabled.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hide();
    }

    protected override void Draw(World3D world)
    {
        if (_t < 0)
            return;
        // The field opens during the first 19 percent of the flight; a progress of 0.095 puts the
        // easing at its halfway input.
        float open = Ease.OutBack.Apply(Maths.Clamp01(_t / OpeningShare));
        Vector2 half = HalfSize * open;
        Vector3 place = Transform.Position + Maths.Up * 0.05f;
        Vector3 forward = _rotation.Rotate(Maths.Forward), right = _rotation.Rotate(Maths.Right);
        Color clear = RideColors.Danger.WithAlpha(0), carpet = RideColors.Danger.WithAlpha(0.42f);
        Color filling = RideColors.Danger.WithAlpha(0.4f);
        Field(place, half, carpet, carpet);
        Field(place, half * _t, filling, filling);
        // The strip's centre lies half its length behind the near edge, so it joins the field
        // without a gap and fades out 13 further back.
        Field(place - forward * (half.Y + Carpet / 2), new Vector2(half.X, Carpet / 2), clear, carpet);
        for (int side = -1; side <= 1; side += 2)
            Stripes(place + forward * (half.Y * side), half.X);

        void Field(Vector3 centre, Vector2 size, Color begin, Color end) => world.Soft.Quad(
            centre - right * size.X - forward * size.Y, centre + right * size.X - forward * size.Y,
            centre + right * size.X + forward * size.Y, centre - right * size.X + forward * size.Y,
            begin, end, SoftShape.Plain, 0, SoftBatch.Ground);

        void Stripes(Vector3 centre, float reach)
        {
            const int count = 8;
            for (int i = 0; i < count; i++)
            {
                Color color = i % 2 == 0 ? Band : Dark;
                // Centres run from -0.875 to 0.875 of the reach, and each stripe extends 0.125 to
                // both sides, so eight of them fill the width exactly.
                Field(centre + right * (reach * ((i + 0.5f) / count * 2 - 1)), new Vector2(reach / count, 0.22f), color, color);
            }
        }
    }
}
