using Engine;

namespace Game.Client;

/// <summary>Draws an index at random, where a higher weight makes it more likely.</summary>
public static class WeightTool
{
    /// <summary>A random index, where larger weights are more likely; -1 if there is none to choose.</summary>
    public static int GetRandomWeightedIndex(IReadOnlyList<int>? weights)
    {
        if (weights == null || weights.Count == 0)
            return -1;
        int sum = 0;
        for (int i = 0; i < weights.Count; i++)
            sum += weights[i];
        int drawn = Chance.Range(0, sum), passed = 0;
        for (int i = 0; i < weights.Count; i++)
        {
            passed += weights[i];
            if (passed > drawn)
                return i;
        }
        Log.Error("weighted index :: no index");
        return -1;
    }
}
