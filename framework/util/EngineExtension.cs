using Engine;

namespace Core.Util;

public static class EngineExtension
{
    /// <summary>Missing or destroyed.</summary>
    public static bool IsNull(this ILiving? thing) => !thing.Exists();

    /// <summary>The first direct child that has one gives it; the object itself and deeper ones are not searched.</summary>
    public static T? GetComponentInChildren<T>(this SceneObject sceneObject) where T : class
    {
        foreach (SceneObject child in sceneObject.Children)
        {
            if (child.Get<T>() is { } found)
                return found;
        }
        return null;
    }
}
