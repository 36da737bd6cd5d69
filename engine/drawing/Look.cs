namespace Engine.Drawing;

/// <summary>Which parts of an object throw a shadow.</summary>
public enum Shadow : byte
{
    /// <summary>All parts except glowing ones.</summary>
    Paint,
    None,
    All,
}

/// <summary>How an object is simplified in the distance.</summary>
public enum Detail : byte
{
    /// <summary>A simplified model is used.</summary>
    Thing,

    /// <summary>A simplified model is used, and the object isn't drawn when it is very small.</summary>
    Scenery,

    /// <summary>It is never simplified, for landmarks.</summary>
    Fine,
}

/// <summary>
/// How one object differs from others of the same model. Objects with different looks can still be drawn in one call. Start from
/// <see cref="Plain"/>.
/// </summary>
/// <param name="Tint">Multiplies the model's colours. An alpha below 1 makes the object transparent.</param>
/// <param name="Flash">How white the object is, 0 to 1; 0.5 for a hit.</param>
/// <param name="OwnLight">Above 0 the object is bright without light from outside, like a flame.</param>
/// <param name="Glow">Strength of the model's glowing parts: 1.4 for lamps, flames and eyes, 1 for pickups, clouds and the moon.</param>
/// <param name="Rim">Above 0 only the object's outline is visible. The higher the number, the narrower it is.</param>
/// <param name="Shadow">Which parts throw a shadow.</param>
/// <param name="Detail">How it is simplified in the distance.</param>
public readonly record struct Look(
    Color Tint, float Flash = 0, float OwnLight = 0, float Glow = 1.4f, float Rim = 0, Shadow Shadow = Shadow.Paint,
    Detail Detail = Detail.Thing)
{
    public static readonly Look Plain = new(Color.White);
}
