using Engine;

namespace Core.Client;

/// <summary>A component that should exist only once in the loaded scenes.</summary>
public abstract class HostSingleton<T> : Component where T : HostSingleton<T>
{
    private static T? _instance;

    public static T? Instance => _instance.Exists() ? _instance : _instance = Scenes.Find<T>();

    protected override void OnDestroyed() => _instance = null;
}
