using Engine;

namespace Core.Util;

/// <summary>A pool as a pooled object sees it.</summary>
public interface IPool
{
    SceneObject Create();

    void Release(SceneObject sceneObject);
}
