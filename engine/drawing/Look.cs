namespace Engine.Drawing;

/// <summary>What a thing throws onto the ground.</summary>
public enum Shadow : byte
{
    /// <summary>All but its glowing parts.</summary>
    Paint,
    None,
    All,
}

/// <summary>What becomes of a thing in the distance.</summary>
public enum Detail : byte
{
    /// <summary>Its coarse copy stands in for it.</summary>
    Thing,

    /// <summary>And when it gets small, it is left out: calmer to look at, and cheaper.</summary>
    Scenery,

    /// <summary>It stays as it is: landmarks.</summary>
    Fine,
}

/// <summary>
/// How one thing differs from its model. All of it are numbers beside the thing's place, so things of one model stay one draw
/// call. Start from <see cref="Plain"/>.
/// </summary>
/// <param name="Tint">Multiplies the paint. Alpha below 1 lets what lies behind show through.</param>
/// <param name="Flash">0 to 1: whitens and lights the thing, 0.5 for a hit.</param>
/// <param name="OwnLight">Above 0 it shines by itself: flames, fire balls.</param>
/// <param name="Glow">Strength of the model's glowing parts: 1.4 for lamps, flames and eyes, 1 for pickups, clouds and the moon.</param>
/// <param name="Rim">Above 0 the thing is see-through but for its rim, which is narrower the higher the number.</param>
/// <param name="Shadow">What it throws onto the ground.</param>
/// <param name="Detail">What becomes of it in the distance.</param>
public readonly record struct Look(
    Color Tint, float Flash = 0, float OwnLight = 0, float Glow = 1.4f, float Rim = 0, Shadow Shadow = Shadow.Paint,
    Detail Detail = Detail.Thing)
{
    public static readonly Look Plain = new(Color.White);
}
