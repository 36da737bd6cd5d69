namespace Engine.Drawing;

/// <summary>Decides who draws a frame: the graphics card, or the processor if there is none.</summary>
internal static class DrawingMode
{
    /// <summary>While a photograph is taken: whether the processor draws it.</summary>
    private static bool? _photograph;

    /// <summary>Whether the processor draws the present frame.</summary>
    public static bool IsSoftware => _photograph ?? Gl.IsSoftware;

    /// <summary>Whether a screenshot is being taken; the best quality is then used, however long it takes.</summary>
    public static bool IsPhotograph => _photograph != null;

    /// <summary>Draws a frame as a photograph.</summary>
    public static void Photograph(Action draw, bool isSoftware)
    {
        _photograph = isSoftware;
        try
        {
            draw();
        }
        finally
        {
            _photograph = null;
        }
    }
}
