using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>Loads the scenes of sectors and keeps those not in use, so that nothing has to be loaded while driving.</summary>
public sealed class SectorSpawner(IClientContext context)
{
    private readonly Dictionary<string, float> _sceneLengths = [];
    private readonly List<(string sceneName, SectorBehaviour behaviour)> _pool = [];
    private readonly List<Scene> _scenes = [];

    public IReadOnlyDictionary<string, float> SceneLengths => _sceneLengths;

    /// <summary>Loads as many instances of each scene as a ride can need at once.</summary>
    public async Task Preload(List<string> distinctScenes, Dictionary<string, int> maxSequence)
    {
        foreach (string name in distinctScenes)
        {
            for (int count = maxSequence.GetValueOrDefault(name, 1); count > 0; count--)
            {
                if (await Spawn(name) is not { } behaviour)
                    break;
                _sceneLengths[name] = behaviour.Path.Length;
                Release(behaviour).Forget();
            }
        }
    }

    /// <summary>A sector of this scene, disabled; null when there is no such scene.</summary>
    public async Task<SectorBehaviour?> Create(string sceneName)
    {
        int index = _pool.FindIndex(entry => entry.sceneName == sceneName);
        if (index < 0)
            return await Spawn(sceneName);
        SectorBehaviour behaviour = _pool[index].behaviour;
        _pool.RemoveAt(index);
        return behaviour.Exists() ? behaviour : await Spawn(sceneName);
    }

    public async Task<SectorBehaviour?> Spawn(string sceneName)
    {
        if (!Scenes.IsKnown(sceneName))
        {
            Log.Error($"no scene {sceneName}");
            return null;
        }
        try
        {
            Scene scene = await Scenes.Load(sceneName);
            _scenes.Add(scene);
            await Wait.NextFrame();
            return SetupSector(scene);
        }
        catch (Exception error)
        {
            // A damaged scene is skipped like a missing one.
            Log.Exception(error);
            return null;
        }
    }

    /// <summary>Removes unused objects from the scene and sets its sector up.</summary>
    public SectorBehaviour? SetupSector(Scene scene)
    {
        SectorBehaviour? behaviour = null;
        var roots = new List<Transform>();
        foreach (SceneObject root in scene.Roots.ToList())
        {
            if (!root.IsActive || root.Name.Contains("env") && !root.Children.Any(child => child.IsActive))
            {
                root.Destroy();
                continue;
            }
            behaviour = root.Get<SectorBehaviour>() ?? behaviour;
            roots.Add(root.Transform);
        }
        if (behaviour == null)
            Log.Error($"no sector behaviour on scene = {scene.Name}");
        behaviour?.Setup(context, scene, roots);
        return behaviour;
    }

    public async Task Release(SectorBehaviour behaviour)
    {
        await behaviour.Disable();
        _pool.Add((behaviour.SceneName, behaviour));
    }

    /// <summary>Unloads all sectors, those too that are just being taken off the road.</summary>
    public async Task Unload()
    {
        _pool.Clear();
        for (int i = _scenes.Count - 1; i >= 0; i--)
        {
            try
            {
                await Scenes.Unload(_scenes[i]);
            }
            catch (Exception error)
            {
                Log.Warning($"failed to unload scene {_scenes[i].Name}: {error.Message}");
            }
        }
        _scenes.Clear();
    }

    public float GetSceneLength(string sceneName)
    {
        if (!_sceneLengths.TryGetValue(sceneName, out float length))
            Log.Error($"no scene {sceneName}");
        return length;
    }
}
