namespace Core.Util;

public static class ListExtensions
{
    public static bool Contains<T>(this List<T> list, Predicate<T> predicate) => list.FindIndex(predicate) >= 0;

    /// <summary>Removes the first matching element; false if there is none.</summary>
    public static bool RemoveFirst<T>(this List<T> list, Predicate<T> predicate)
    {
        int index = list.FindIndex(predicate);
        if (index >= 0)
            list.RemoveAt(index);
        return index >= 0;
    }

    /// <summary>Removes an element in constant time by putting the last one into its place. This changes the order.</summary>
    public static void FastRemoveAtIndex<T>(this List<T> list, int index)
    {
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    /// <summary>Removes this very object, not an equal one. This changes the order.</summary>
    public static bool FastRemoveFirst<T>(this List<T> list, T element) where T : class
    {
        int index = list.FindIndex(other => ReferenceEquals(other, element));
        if (index >= 0)
            list.FastRemoveAtIndex(index);
        return index >= 0;
    }
}
