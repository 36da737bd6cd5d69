using Engine;

namespace Core.Util;

/// <summary>A pool, as its objects use it.</summary>
public interface IPool
{
    SceneObject Create();

    void Release(SceneObject sceneObject);
}
