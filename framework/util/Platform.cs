using System.ComponentModel;

namespace Core.Util;

public enum PlatformType : byte
{
    [Description("undefined")] Undefined = 0,
    [Description("android")] Android = 1,
    [Description("ios")] iOS = 2,
    [Description("steam")] Standalone = 3,
    [Description("web")] WebGL = 5,
    [Description("console")] Console = 6,
}

/// <summary>The operating system that the program runs on.</summary>
public static class Platform
{
    public static PlatformType Type => PlatformType.Standalone;

    /// <summary>Always false: there is no editor for this engine.</summary>
    public static bool IsEngineEditor() => false;
}
