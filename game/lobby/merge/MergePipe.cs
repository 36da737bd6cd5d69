using System.Numerics;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A drawn pipe that leads from the used items up to the result.</summary>
public sealed class MergePipe : UIObject
{
    private const float Ink = 66, Steel = 48, Inside = 24;

    /// <param name="top">The height of its upper end and of its branching, measured from the top of the parent.</param>
    /// <param name="legs">The horizontal positions of the lower ends, measured from the middle.</param>
    /// <param name="isLit">Whether the pipe is lit, because items have been chosen.</param>
    public MergePipe((float From, float Branch) top, float bottom, float[] legs, bool isLit) : base("pipe")
    {
        Anchor = Anchor.Top;
        float left = Math.Min(0, legs.Min()), right = Math.Max(0, legs.Max());
        foreach ((float width, Color color) in new[]
        {
            (Ink, Theme.Ink), (Steel, Color.Hex("577f8d")), (Inside, isLit ? Color.Hex("ffc21a") : Theme.Recess),
        })
        {
            // Draw all pieces in one colour before the next colour, so that their joints aren't visible.
            Content.Add(Piece(color, new(-width / 2, top.From), new(width / 2, top.Branch + width / 2)));
            Content.Add(Piece(color, new(left - width / 2, top.Branch - width / 2), new(right + width / 2, top.Branch + width / 2)));
            foreach (float x in legs)
                Content.Add(Piece(color, new(x - width / 2, top.Branch - width / 2), new(x + width / 2, bottom)));
        }
    }

    private static Surface Piece(Color color, Vector2 from, Vector2 to) => new("round", 14)
    {
        Color = color, Anchor = Anchor.Top.By(0, 1), Position = new(from.X, -from.Y), Size = to - from,
    };
}
