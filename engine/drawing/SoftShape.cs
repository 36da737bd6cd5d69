namespace Engine.Drawing;

/// <summary>How a soft quad is filled. Its texture coordinates go from -1 to 1.</summary>
public enum SoftShape
{
    /// <summary>A ball of dust or smoke, lit like one; four outlines, chosen by the quad's number.</summary>
    Puff,

    /// <summary>A round shine.</summary>
    Halo,

    /// <summary>Darkness with soft edges: what stands on the ground dims it.</summary>
    Shade,

    /// <summary>Full along its middle, soft to the sides and fading to its tail.</summary>
    Streak,

    /// <summary>A flat round patch with a firm edge.</summary>
    Disc,

    /// <summary>A ring with a firm edge.</summary>
    Ring,

    /// <summary>Ring and cross hairs, painted on the road.</summary>
    Target,

    /// <summary>Full but for its two sides: skid marks, ribbons.</summary>
    Plain,
}
