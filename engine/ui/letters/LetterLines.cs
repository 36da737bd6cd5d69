using System.Text;

namespace Engine.UI;

/// <param name="At">Its place in the text.</param>
/// <param name="X">From the start of its line.</param>
internal readonly record struct PlacedLetter(int At, Font Font, int Glyph, float X, LetterLook Look);

/// <param name="At">Where in the text it begins.</param>
internal readonly record struct LetterLine(int At, int First, int Count, float Width);

/// <summary>Breaks a text into lines and knows where each letter stands. Used again and again without allocating.</summary>
internal sealed class LetterLines
{
    private readonly Markup _markup = new();
    private readonly List<PlacedLetter> _letters = [];
    private readonly List<LetterLine> _lines = [];

    public List<PlacedLetter> Letters => _letters;

    public List<LetterLine> Lines => _lines;

    public float Width { get; private set; }

    /// <param name="room">Lines are broken before they grow wider than this.</param>
    public void Set(string text, Font font, float size, float room, bool hasMarkup)
    {
        _letters.Clear();
        _lines.Clear();
        _markup.Begin(size);
        Width = 0;
        // Where the line begins, where it could be broken, and how wide it would be then.
        int at = 0, first = 0, next = -1, before = 0;
        float x = 0, widthAtBreak = 0;
        Font? fontBefore = null;
        for (int i = 0; i < text.Length;)
        {
            if (hasMarkup && text[i] == '<' && _markup.Read(text.AsSpan(i)) is > 0 and var tag)
            {
                i += tag;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out Rune letter, out int length);
            i += length;
            if (letter.Value == '\r')
                continue;
            if (letter.Value == '\n')
            {
                End(_letters.Count, x);
                (at, first, next, before, x) = (i, _letters.Count, -1, 0, 0);
                continue;
            }
            Font face = _markup.Look.IsBold ? Font.Black : font;
            (int glyph, float step) = face.Find(letter.Value);
            if (face == fontBefore)
                x += face.File.KerningOf(before, glyph) * _markup.Look.Size;
            (before, fontBefore) = (glyph, face);
            if (letter.Value == ' ')
                (next, widthAtBreak) = (_letters.Count, x);
            _letters.Add(new PlacedLetter(i - length, face, glyph, x, _markup.Look));
            x += step * _markup.Look.Size;
            if (x <= room || letter.Value == ' ' || _letters.Count - first < 2)
                continue;

            // Too wide: the line ends at the last space, or in the middle of a word that is longer than the room.
            int start = next >= 0 ? next + 1 : _letters.Count - 1;
            End(next >= 0 ? next : start, next >= 0 ? widthAtBreak : _letters[start].X);
            float shift = start < _letters.Count ? _letters[start].X : x;
            for (int j = start; j < _letters.Count; j++)
                _letters[j] = _letters[j] with { X = _letters[j].X - shift };
            (at, first, next, x) = (start < _letters.Count ? _letters[start].At : i, start, -1, x - shift);
        }
        End(_letters.Count, x);

        void End(int last, float width)
        {
            _lines.Add(new LetterLine(at, first, last - first, width));
            Width = Math.Max(Width, width);
        }
    }
}
