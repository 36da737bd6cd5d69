using System.Collections.Concurrent;

namespace Engine.Drawing;

/// <summary>
/// Loads the models of resources/Models by names such as "vehicles/vehicle_02", on any thread. Each is loaded once and kept. A
/// file with "_far" in its name is the simplified model for the distance, "_far_far" an even simpler one.
/// </summary>
public static class ModelLibrary
{
    private static readonly ConcurrentDictionary<string, Lazy<Model?>> Models = new();
    private static readonly ConcurrentDictionary<string, WeakReference<Model>> Released = new();
    private static readonly ConcurrentDictionary<string, bool> Missing = new();

    /// <summary>Loads a model. If it is missing, that is logged and a block is used, so that the game can go on.</summary>
    public static Model Load(string name)
    {
        if (Find(name) is { } model)
            return model;
        if (Missing.TryAdd(name, true))
            Log.Error($"no model \"{name}\"");
        return Shapes.Block;
    }

    /// <summary>Loads a model; null if there is no such file.</summary>
    public static Model? Find(string name) => Models.GetOrAdd(name, static n => new Lazy<Model?>(() => Read(n))).Value;

    /// <summary>
    /// Loads models on all processor cores and prepares them for drawing. Modules call this in their <c>Load</c>, behind the
    /// loading screen; otherwise the first object of each model would delay a frame.
    /// </summary>
    public static async Task Prepare(IEnumerable<string> names)
    {
        string[] wanted = [.. names];
        await MainThread.Offload(() => Parallel.ForEach(wanted, name => Find(name)));
        if (!Gl.IsReady || DrawingMode.IsSoftware)
            return;
        foreach (string name in wanted)
            WorldRenderer.Prepare(Find(name));
    }

    /// <summary>Allows all unused models to be removed by the next garbage collection. Those loaded again before that are kept.</summary>
    public static void ReleaseAll()
    {
        foreach ((string name, Lazy<Model?> model) in Models)
        {
            if (model is not { IsValueCreated: true, Value: { } read })
                continue;
            Released[name] = new WeakReference<Model>(read);
            Models.TryRemove(name, out _);
        }
    }

    /// <summary>The names of all models in a folder, without the simplified ones.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        Directory.EnumerateFiles(Path.Combine(Resources.Root, "Models", folder), "*.glb")
            .Select(file => $"{folder}/{Path.GetFileNameWithoutExtension(file)}")
            .Where(name => !name.EndsWith("_far", StringComparison.Ordinal));

    private static Model? Read(string name)
    {
        if (Released.TryRemove(name, out WeakReference<Model>? released) && released.TryGetTarget(out Model? known))
            return known;
        return ReadWithFar(name);
    }

    private static Model? ReadWithFar(string name) =>
        Resources.Locate($"Models/{name}", ".glb") is { } file ? ModelFile.Read(name, file, far: ReadWithFar(name + "_far")) : null;
}
