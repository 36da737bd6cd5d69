namespace Engine;

/// <summary>Collects garbage at moments when a delay isn't noticed.</summary>
public static class Memory
{
    /// <summary>
    /// Collects all garbage now and moves what remains to the oldest generation. Otherwise the next collections would examine
    /// everything that was just loaded, and delay a frame by up to 40 ms.
    /// </summary>
    public static void Settle()
    {
        GC.Collect();
        GC.Collect(1);
        GC.Collect(1);
    }
}
