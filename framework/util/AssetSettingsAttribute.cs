namespace Core.Util;

/// <summary>
/// Names the place of an <see cref="AssetSettings{T}"/> among the resources. The path is inside a folder named "Resources".
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AssetSettingsAttribute(string name, string path) : Attribute
{
    public string Name { get; } = name;

    public string Path { get; } = path;
}
