using System.Globalization;

namespace Game.Client;

/// <summary>The version of the installed game.</summary>
public static class AssemblyInfo
{
    private const long ComponentRange = 10000;

    public static string Version { get; } = typeof(AssemblyInfo).Assembly.GetName().Version!.ToString(3);

    /// <summary>The last part of the version. It names the set of game data that fits this build.</summary>
    public static int BundleCode => GetBundleCode(Version);

    public static int GetBundleCode(string version) => Parse(version.Split('.')[^1]);

    /// <summary>Converts a version to a number that is greater for later versions. Parts that aren't numbers count as 0.</summary>
    public static long ConvertVersion(string version) =>
        version.Split('.').Aggregate(0L, (sum, component) => sum * ComponentRange + Parse(component));

    private static int Parse(string component) =>
        int.TryParse(component, NumberStyles.None, CultureInfo.InvariantCulture, out int value) ? value : 0;
}
