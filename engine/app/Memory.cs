namespace Engine;

public static class Memory
{
    /// <summary>
    /// Clears away what is left over, and lets what has just been loaded count as old. After a single cleaning it would still be
    /// young: the next one would look through all of it again, and hold up some frame by 40 ms.
    /// </summary>
    public static void Settle()
    {
        GC.Collect();
        GC.Collect(1);
        GC.Collect(1);
    }
}
