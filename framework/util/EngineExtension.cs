using Engine;

namespace Core.Util;

/// <summary>Finds components and checks whether objects still exist.</summary>
public static class EngineExtension
{
    /// <summary>Whether an object is null or has been destroyed.</summary>
    public static bool IsNull(this ILiving? thing) => !thing.Exists();

    /// <summary>The component of the first direct child that has one. The object itself and deeper children aren't searched.</summary>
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
