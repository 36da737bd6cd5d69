using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Tools;

/// <summary>Finds objects whose position is so far off that it must be a mistake.</summary>
public sealed class SceneTool : Component
{
    private const float Limit = 10000;

    /// <summary>Logs such objects.</summary>
    /// <returns>How many there are.</returns>
    public int CheckAABB() => Check(isFixing: false);

    /// <summary>Logs such objects and sets the coordinate that is too large to 0.</summary>
    public int CheckFixAABB() => Check(isFixing: true);

    private static int Check(bool isFixing)
    {
        int lost = 0;
        var transforms = new List<SceneObject>();
        foreach (Scene scene in Scenes.Loaded)
        {
            foreach (SceneObject root in scene.Roots)
                Collect(root, transforms);
        }
        foreach (SceneObject thing in transforms)
        {
            Vector3 place = thing.Transform.Position, mended = place;
            mended.Y = Mend("y", thing, place.Y);
            mended.X = Mend("x", thing, place.X);
            mended.Z = Mend("z", thing, place.Z);
            if (mended == place)
                continue;
            lost++;
            if (isFixing)
                thing.Transform.Position = mended;
        }
        return lost;
    }

    private static float Mend(string axis, SceneObject thing, float value)
    {
        if (Math.Abs(value) <= Limit)
            return value;
        Log.Error($"incorrect {axis} of object = '{thing.Name}'; {axis} = {value}");
        return 0;
    }

    private static void Collect(SceneObject thing, List<SceneObject> found)
    {
        if (!thing.IsActive)
            return;
        found.Add(thing);
        foreach (SceneObject child in thing.Children)
            Collect(child, found);
    }
}
