using System.Reflection;
using Engine;

namespace Core.Util;

/// <summary>
/// Base of settings that exist once in the program, such as registries. They are created by a function registered with <see
/// cref="Provide"/> and loaded when first used.
/// </summary>
public abstract class AssetSettings<T> where T : AssetSettings<T>
{
    private const string ResourcesFolder = "Resources";

    private static T? _instance;

    private static AssetSettingsAttribute? Declaration => typeof(T).GetCustomAttribute<AssetSettingsAttribute>();

    public static string Name => Declaration is { Name.Length: > 0 } declared ? declared.Name : typeof(T).Name;

    /// <summary>The settings' folder below the built-in resources.</summary>
    public static string LoadingPath
    {
        get
        {
            string path = Declaration is { Path.Length: > 0 } declared ? declared.Path : ResourcesFolder;
            int at = path.LastIndexOf(ResourcesFolder, StringComparison.Ordinal);
            if (at >= 0)
                return path[(at + ResourcesFolder.Length)..].TrimStart('/');
            Log.Error($"asset setting :: settings class {Name} not contain resource folder in path");
            return "";
        }
    }

    /// <summary>The settings; null while they haven't been provided.</summary>
    public static T Instance => (_instance ?? LoadInstanceForResources())!;

    private static string ResourcePath => LoadingPath.Length > 0 ? $"{LoadingPath}/{Name}" : Name;

    /// <summary>Registers the function that creates the settings. A later one replaces an earlier one.</summary>
    public static void Provide(Func<T> make)
    {
        _instance = null;
        Resources.Add(ResourcePath, make);
    }

    private static T? LoadInstanceForResources()
    {
        try
        {
            _instance = Resources.Load(ResourcePath) as T;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"asset settings :: type = {typeof(T)}, loading error = {error.Message}");
        }
        return _instance;
    }
}
