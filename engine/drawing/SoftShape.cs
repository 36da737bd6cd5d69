namespace Engine.Drawing;

/// <summary>The shapes of soft quads. Their texture coordinates go from -1 to 1.</summary>
public enum SoftShape
{
    /// <summary>A ball of dust or smoke.</summary>
    Puff,

    /// <summary>A round glow.</summary>
    Halo,

    /// <summary>A soft shadow.</summary>
    Shade,

    /// <summary>A line of light with soft sides that fades towards its end.</summary>
    Streak,

    /// <summary>A disc with a sharp edge.</summary>
    Disc,

    /// <summary>A ring with a sharp edge.</summary>
    Ring,

    /// <summary>A ring with cross hairs.</summary>
    Target,

    /// <summary>A plain strip with two soft sides, for skid marks and ribbons.</summary>
    Plain,
}
