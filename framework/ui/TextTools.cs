using System.Globalization;

namespace Core.Client.UI;

/// <summary>Shortens large numbers and removes formatting tags from texts.</summary>
public static class TextTools
{
    private static readonly string[] TagsWithoutValue = ["b", "i", "u", "s", "sup", "sub", "allcaps", "smallcaps", "uppercase"];

    private static readonly string[] TagsWithValue =
    [
        "color", "align", "size", "cspace", "font", "indent", "line-height", "line-indent", "link", "margin", "margin-left",
        "margin-right", "mark", "mspace", "noparse", "nobr", "page", "pos", "space", "sprite index", "sprite name", "sprite",
        "style", "voffset", "width",
    ];

    /// <summary>
    /// A large number in short form, such as 12.3K or 1.2M. Always rounded down, so that players don't see more than they have.
    /// </summary>
    public static string ConvertToScores(int score) => score switch
    {
        < 10_000 => score.ToString(CultureInfo.InvariantCulture),
        < 1_000_000 => $"{score / 1000}.{score % 1000 / 100}K",
        _ => $"{score / 1_000_000}.{score % 1_000_000 / 100_000}M",
    };

    /// <summary>Removes all formatting tags from a text.</summary>
    public static string RemoveRichText(string input)
    {
        foreach (string tag in TagsWithValue)
            input = RemoveRichTextDynamicTag(input, tag);
        foreach (string tag in TagsWithoutValue)
            input = RemoveRichTextTag(input, tag, isStart: true);
        return input;
    }

    public static string RemoveRichTextTag(string input, string tag, bool isStart)
    {
        if (isStart)
            input = input.Replace($"<{tag}>", "");
        return input.Replace($"</{tag}>", "");
    }

    /// <summary>
    /// Removes all tags of a kind that contains a value, such as a colour. An unfinished tag at the end of the text stays.
    /// </summary>
    public static string RemoveRichTextDynamicTag(string input, string tag)
    {
        for (int start; (start = input.IndexOf($"<{tag}=", StringComparison.Ordinal)) >= 0;)
        {
            int end = input.IndexOf('>', start);
            if (end < 0)
                break;
            input = input.Remove(start, end - start + 1);
        }
        return RemoveRichTextTag(input, tag, isStart: false);
    }
}
