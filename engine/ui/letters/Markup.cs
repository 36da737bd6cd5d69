using System.Globalization;

namespace Engine.UI;

/// <summary>The look of letters at one place of a text with tags.</summary>
internal record struct LetterLook(Color? Color, float Size, bool IsBold, bool IsItalic);

/// <summary>
/// Reads the tags "color", "size", "b" and "i". A tag without an end applies to the rest of the text. Anything else is shown as
/// text.
/// </summary>
internal sealed class Markup
{
    private readonly List<(char Tag, LetterLook Before)> _open = [];
    private float _baseSize;

    public LetterLook Look { get; private set; }

    public void Begin(float size)
    {
        _open.Clear();
        _baseSize = size;
        Look = new LetterLook(null, size, false, false);
    }

    /// <summary>If the text starts with a tag, applies it and returns its length; otherwise 0.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        int end = text.IndexOf('>');
        if (text[0] != '<' || end < 2)
            return 0;
        ReadOnlySpan<char> tag = text[1..end];
        if (tag[0] == '/')
            return Close(tag[1..]) ? end + 1 : 0;
        LetterLook before = Look;
        if (tag is "b")
            Look = Look with { IsBold = true };
        else if (tag is "i")
            Look = Look with { IsItalic = true };
        else if (tag.StartsWith("color=") && ReadColor(tag[6..]) is { } color)
            Look = Look with { Color = color };
        else if (tag.StartsWith("size=") && ReadSize(tag[5..]) is { } size)
            Look = Look with { Size = size };
        else
            return 0;
        _open.Add((tag[0], before));
        return end + 1;
    }

    private bool Close(ReadOnlySpan<char> name)
    {
        if (name is not ("b" or "i" or "color" or "size"))
            return false;
        for (int i = _open.Count - 1; i >= 0; i--)
        {
            if (_open[i].Tag != name[0])
                continue;
            LetterLook before = _open[i].Before;
            Look = name[0] switch
            {
                'b' => Look with { IsBold = before.IsBold },
                'i' => Look with { IsItalic = before.IsItalic },
                'c' => Look with { Color = before.Color },
                _ => Look with { Size = before.Size },
            };
            _open.RemoveAt(i);
            break;
        }
        return true;
    }

    private static Color? ReadColor(ReadOnlySpan<char> value)
    {
        value = value.Trim('"').TrimStart('#');
        return value.Length is 6 or 8 && uint.TryParse(value, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint number)
            ? Color.FromNumber(value.Length == 6 ? number << 8 | 0xff : number)
            : null;
    }

    /// <summary>Reads a size: in canvas units, or with "%" as a part of the label's.</summary>
    private float? ReadSize(ReadOnlySpan<char> value)
    {
        bool isPart = value.EndsWith("%");
        return float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out float size) && size is > 0 and < 2000
            ? isPart ? _baseSize * size / 100 : size
            : null;
    }
}
