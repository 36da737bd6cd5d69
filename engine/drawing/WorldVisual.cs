namespace Engine.Drawing;

/// <summary>Base of components that are visible in the world. While one is enabled, it is asked in each frame what to draw.</summary>
public abstract class WorldVisual : Component
{
    private static readonly List<WorldVisual> Shown = [];

    private int _index;

    /// <summary>Adds what is visible in this frame. The camera's position is already known.</summary>
    protected internal abstract void Draw(World3D world);

    protected internal override void OnEnabled()
    {
        _index = Shown.Count;
        Shown.Add(this);
    }

    protected internal override void OnDisabled()
    {
        Shown[_index] = Shown[^1];
        Shown[_index]._index = _index;
        Shown.RemoveAt(Shown.Count - 1);
    }

    internal static void DrawAll(World3D world)
    {
        foreach (WorldVisual visual in Shown)
        {
            try
            {
                visual.Draw(world);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
