using System.Text;

namespace Engine.UI;

/// <param name="At">The index of its character in the text.</param>
/// <param name="X">The distance from the start of its line.</param>
internal readonly record struct PlacedLetter(int At, Font Font, int Glyph, float X, LetterLook Look);

/// <param name="At">The index in the text at which it begins.</param>
internal readonly record struct LetterLine(int At, int First, int Count, float Width);

/// <summary>Wraps a text and calculates the position of each letter. The object is reused without allocating memory.</summary>
internal sealed class LetterLines
{
    private readonly Markup _markup = new();
    private readonly List<PlacedLetter> _letters = [];
    private readonly List<LetterLine> _lines = [];

    public List<PlacedLetter> Letters => _letters;

    public List<LetterLine> Lines => _lines;

    public float Width { get; private set; }

    /// <summary>Whether a word was too long for a line and continues on the next one.</summary>
    public bool HasBrokenWord { get; private set; }

    /// <param name="room">The greatest width of a line.</param>
    public void Set(string text, Font font, float size, float room, bool hasMarkup)
    {
        _letters.Clear();
        _lines.Clear();
        _markup.Begin(size);
        (Width, HasBrokenWord) = (0, false);
        // Where the line begins, where it could be wrapped, and its width up to there.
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
                at = i;
                first = _letters.Count;
                next = -1;
                before = 0;
                x = 0;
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

            // The line is too wide: wrap it at the last space, or within a word that is longer than a line.
            HasBrokenWord |= next < 0;
            int start = next >= 0 ? next + 1 : _letters.Count - 1;
            End(next >= 0 ? next : start, next >= 0 ? widthAtBreak : _letters[start].X);
            float shift = start < _letters.Count ? _letters[start].X : x;
            for (int j = start; j < _letters.Count; j++)
                _letters[j] = _letters[j] with { X = _letters[j].X - shift };
            at = start < _letters.Count ? _letters[start].At : i;
            first = start;
            next = -1;
            x -= shift;
        }
        End(_letters.Count, x);

        void End(int last, float width)
        {
            _lines.Add(new LetterLine(at, first, last - first, width));
            Width = Math.Max(Width, width);
        }
    }
}
