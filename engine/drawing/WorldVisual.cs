namespace Engine.Drawing;

/// <summary>A component that can be seen in the world. While it is enabled, each view asks it what there is to draw.</summary>
public abstract class WorldVisual : Component
{
    private static readonly List<WorldVisual> Shown = [];

    private int _index;

    /// <summary>Submits what is to be seen this frame; the world's camera is known by now.</summary>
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
