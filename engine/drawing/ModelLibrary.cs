using System.Collections.Concurrent;

namespace Engine.Drawing;

/// <summary>
/// The models of resources/Models, by a name like "vehicles/vehicle_02". Each is read once and kept until all are released;
/// "_far" files become the coarse copies of the models beside them, "_far_far" files theirs. Any thread may load.
/// </summary>
public static class ModelLibrary
{
    private static readonly ConcurrentDictionary<string, Lazy<Model?>> Models = new();
    private static readonly ConcurrentDictionary<string, WeakReference<Model>> Released = new();
    private static readonly ConcurrentDictionary<string, bool> Missing = new();

    /// <summary>A missing model is named in the log, and a block stands in for it: one gap ends no ride.</summary>
    public static Model Load(string name)
    {
        if (Find(name) is { } model)
            return model;
        if (Missing.TryAdd(name, true))
            Log.Error($"no model \"{name}\"");
        return Shapes.Block;
    }

    /// <summary>The model, or nothing when there is no such file.</summary>
    public static Model? Find(string name) => Models.GetOrAdd(name, static n => new Lazy<Model?>(() => Read(n))).Value;

    /// <summary>
    /// Gets models ready to be drawn, on all cores. A module awaits it in its <c>Load</c>, behind the curtain, and fills its
    /// pools afterwards: the first of a kind would hold up a frame of the ride.
    /// </summary>
    public static async Task Prepare(IEnumerable<string> names)
    {
        string[] wanted = [.. names];
        await MainThread.Run(() => Parallel.ForEach(wanted, name => Find(name)));
        if (!Gl.IsReady)
            return;
        foreach (string name in wanted)
            WorldRenderer.Prepare(Find(name));
    }

    /// <summary>
    /// From now on a model that nothing uses goes when memory is next cleared up. Who asks for one before that has it kept again.
    /// </summary>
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

    /// <summary>All models of a folder, by name; coarse copies come with theirs.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        Directory.EnumerateFiles(Path.Combine(Resources.Root, "Models", folder), "*.glb").Select(file => $"{folder}/{Path.GetFileNameWithoutExtension(file)}")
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
