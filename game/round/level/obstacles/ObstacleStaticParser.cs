using Core.Util;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>
/// Reads a sector's obstacle mask: one letter for each lane, where the letters of a code stand for one obstacle. Codes are tried
/// in random order, so that "XX" is sometimes one wide wall and sometimes two narrow ones.
/// </summary>
public static class ObstacleStaticParser
{
    private const int MaxMatches = 50;
    private const char Empty = '-';

    public static string[] SortedStaticObstacles() =>
        [.. Enum.GetValues<ObstacleStaticId>().Select(id => id.GetJsonProperty()).Order().Reverse()];

    public static void ShuffleArray(string[] array)
    {
        for (int k = array.Length; k >= 2; k--)
        {
            int other = Chance.Range(0, k);
            (array[k - 1], array[other]) = (array[other], array[k - 1]);
        }
    }

    /// <summary>For each lane the code that begins there and a template for it. Shuffles the given codes.</summary>
    public static (string?[] codes, NamedTemplate?[] templates) ParseStaticCode(string id, int lines, string[]? sortedCodes)
    {
        if (sortedCodes is not { Length: > 0 })
            sortedCodes = SortedStaticObstacles();
        lines = Math.Max(1, lines);
        var codes = new string?[lines];
        var templates = new NamedTemplate?[lines];
        for (int match = 0; match < MaxMatches; match++)
        {
            ShuffleArray(sortedCodes);
            if (FindMatch(id, sortedCodes) is not var (index, code, template))
                break;
            id = id.Remove(index, code.Length).Insert(index, new string(Empty, code.Length));
            if (index < lines)
                (codes[index], templates[index]) = (code, template);
        }
        return (codes, templates);
    }

    private static (int index, string code, NamedTemplate template)? FindMatch(string mask, string[] codes)
    {
        foreach (string code in codes)
        {
            int index = mask.IndexOf(code, StringComparison.Ordinal);
            if (index >= 0 && RoundObstaclesRegistry.Instance.GetStaticObstacle(code) is { } template)
                return (index, code, template);
        }
        return null;
    }
}
