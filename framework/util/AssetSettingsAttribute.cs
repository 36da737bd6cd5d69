namespace Core.Util;

/// <summary>Where a settings asset lies; the folder is inside one named "Resources".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AssetSettingsAttribute(string name, string path) : Attribute
{
    public string Name { get; } = name;

    public string Path { get; } = path;
}
