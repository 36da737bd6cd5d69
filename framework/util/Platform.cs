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

/// <summary>Where the program runs.</summary>
public static class Platform
{
    public static PlatformType Type => PlatformType.Standalone;

    /// <summary>The finished program never runs inside an editor.</summary>
    public static bool IsEngineEditor() => false;
}
