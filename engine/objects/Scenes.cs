namespace Engine;

/// <summary>
/// Loads and unloads scenes. Several can be loaded at once, also several copies of the same one. Only registered names can be
/// loaded.
/// </summary>
public static class Scenes
{
    private static readonly Dictionary<string, Func<Scene, Task>> Catalogue = [];
    private static readonly List<Scene> LoadedScenes = [];

    /// <summary>The scene for objects that stay when all others are unloaded.</summary>
    public static Scene Persistent { get; private set; } = new("persistent");

    /// <summary>
    /// The scene that was loaded first, to which new objects belong. So objects created during a ride don't disappear with a
    /// sector.
    /// </summary>
    public static Scene Current => LoadedScenes.Count > 0 ? LoadedScenes[0] : Persistent;

    public static IReadOnlyList<Scene> Loaded => LoadedScenes;

    /// <param name="build">Builds the scene's roots with <c>new SceneObject(name, scene)</c>.</param>
    public static void Register(string name, Action<Scene> build) => Register(name, scene =>
    {
        Template.Make(() => build(scene));
        return Task.CompletedTask;
    });

    /// <summary>
    /// Registers a scene that has to load files first. It creates its objects inside <see cref="Template.Make(Action)"/>.
    /// </summary>
    public static void Register(string name, Func<Scene, Task> build) => Catalogue[name] = build;

    public static bool IsKnown(string name) => Catalogue.ContainsKey(name);

    public static async Task<Scene> Load(string name)
    {
        if (!Catalogue.TryGetValue(name, out Func<Scene, Task>? build))
            throw new ArgumentException($"there is no scene \"{name}\"");
        var scene = new Scene(name);
        LoadedScenes.Add(scene);
        try
        {
            await build(scene);
        }
        catch
        {
            Drop(scene);
            throw;
        }
        scene.IsLoaded = true;
        return scene;
    }

    public static Task Unload(Scene scene)
    {
        if (!LoadedScenes.Contains(scene))
            return Task.FromException(new InvalidOperationException($"scene \"{scene.Name}\" is not loaded"));
        Drop(scene);
        return Task.CompletedTask;
    }

    /// <summary>The first component of a type in all loaded scenes.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (SceneObject root in AllRoots())
        {
            if (root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    internal static IEnumerable<SceneObject> AllRoots() => LoadedScenes.Append(Persistent).SelectMany(scene => scene.RootList);

    internal static void Reset()
    {
        foreach (SceneObject root in AllRoots().ToList())
            root.Destroy();
        LoadedScenes.Clear();
        Persistent = new Scene("persistent");
    }

    private static void Drop(Scene scene)
    {
        scene.IsLoaded = false;
        while (scene.RootList.Count > 0)
            scene.RootList[^1].Destroy();
        LoadedScenes.Remove(scene);
    }
}
