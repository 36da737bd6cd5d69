/*
 * Numbers layers by their name's position in a list and keeps a bit mask of collision partners for
 * each.
 */
namespace Engine;

/// <summary>The names of the physics layers and which of them collide. Set once by the game.</summary>
internal static class PhysicsLayers
{
    private static readonly List<string> Names = ["Default"];
    /// <summary>
    /// At first only layer 0 collides, and only with itself.
    /// </summary>
    private static readonly int[] Solid = [1, .. new int[31]];

    public static int Index(string name)
    {
        int index = Names.IndexOf(name);
        if (index >= 0)
            return index;
        // Int shifts wrap at 32, so a 33rd layer would share bit 0.
        if (Names.Count == Solid.Length)
            throw new InvalidOperationException($"no room for the layer \"{name}\", there are {Solid.Length} at most");
        Names.Add(name);
        return Names.Count - 1;
    }

    public static void Set(int a, int b, bool solid)
    {
        // Both masks change, so IsSolid is symmetric: at first, Set(0, 2, true) makes Solid[0] 5
        // and Solid[2] 1.
        Solid[a] = solid ? Solid[a] | 1 << b : Solid[a] & ~(1 << b);
        Solid[b] = solid ? Solid[b] | 1 << a : Solid[b] & ~(1 << a);
    }

    public static bool IsSolid(int a, int b) => (Solid[a] & 1 << b) != 0;
}
