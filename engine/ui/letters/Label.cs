using System.Numerics;

namespace Engine.UI;

/// <summary>Shows a text, which can contain the tags "color", "size", "b" and "i". Its size is known without a window.</summary>
public class Label : Graphic, ILayoutSource
{
    /// <summary>The distance from the middle of a line down to the baseline, as a part of the letters' size.</summary>
    private const float BaselineBelowMiddle = 0.342f;

    private readonly LetterLines _lines = new();
    private string _text = "";
    private Font _font = Font.Black;
    private float _size = 48, _minSize, _maxWidth = float.PositiveInfinity, _lineHeight = 1.2f;
    private bool _wraps, _hasMarkup = true, _isBalanced;
    private float _laidOutWidth = float.NaN, _shownSize;

    public string Text
    {
        get => _text;
        set => Set(ref _text, value ?? "");
    }

    public Font Font
    {
        get => _font;
        set => Set(ref _font, value);
    }

    /// <summary>The size of the letters in canvas units.</summary>
    public float Size
    {
        get => _size;
        set => Set(ref _size, value);
    }

    /// <summary>The size down to which letters shrink if there isn't enough space; 0 for no shrinking.</summary>
    public float MinSize
    {
        get => _minSize;
        set => Set(ref _minSize, value);
    }

    /// <summary>Whether the text wraps at the width of the rectangle.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Set(ref _wraps, value);
    }

    /// <summary>The greatest width for a rectangle that fits its text; the text wraps there.</summary>
    public float MaxWidth
    {
        get => _maxWidth;
        set => Set(ref _maxWidth, value);
    }

    /// <summary>Whether a text of a few lines is wrapped into lines of like length, so that no word stands alone on the last one.</summary>
    public bool IsBalanced
    {
        get => _isBalanced;
        set => Set(ref _isBalanced, value);
    }

    /// <summary>The distance between two lines, as a multiple of the letters' size.</summary>
    public float LineHeight
    {
        get => _lineHeight;
        set => Set(ref _lineHeight, value);
    }

    /// <summary>Whether formatting tags are used. Switched off for names chosen by players.</summary>
    public bool HasMarkup
    {
        get => _hasMarkup;
        set => Set(ref _hasMarkup, value);
    }

    public Align Align { get; set; } = Align.Center;

    /// <summary>The thickness of the outline, of which the inner half is covered by the letters.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>The distance from the letters down to their shadow.</summary>
    public float Shadow { get; set; }

    /// <summary>The shadow's colour; null for that of the outline.</summary>
    public Color? ShadowColor { get; set; }

    /// <summary>Sets font, size, colour, outline and shadow.</summary>
    public LetterStyle Style
    {
        set
        {
            (Font, Size, Color) = (value.Font, value.Size, value.Color);
            (Outline, OutlineColor) = (value.Outline, value.OutlineColor);
            (Shadow, ShadowColor) = (value.Shadow, value.ShadowColor);
        }
    }

    /// <summary>The present number of lines.</summary>
    public int LineCount
    {
        get
        {
            LayOut(Rect.Width);
            return _lines.Lines.Count;
        }
    }

    /// <summary>The present width of the longest line.</summary>
    public float TextWidth
    {
        get
        {
            LayOut(Rect.Width);
            return _lines.Width;
        }
    }

    /// <summary>The position before a character, at half the height of its line.</summary>
    public Vector2 PlaceOf(int index)
    {
        LayOut(Rect.Width);
        int line = _lines.Lines.Count - 1;
        while (line > 0 && _lines.Lines[line].At > index)
            line--;
        LetterLine found = _lines.Lines[line];
        float x = found.Width;
        for (int i = found.First + found.Count - 1; i >= found.First && _lines.Letters[i].At >= index; i--)
            x = _lines.Letters[i].X;
        return StartOf(line) + new Vector2(x, BaselineBelowMiddle * _shownSize);
    }

    /// <summary>The index of the character nearest to a position.</summary>
    public int IndexAt(Vector2 place)
    {
        int best = 0;
        float least = float.MaxValue;
        for (int i = 0; i <= _text.Length; i++)
        {
            // A character on the right line is nearer than any on another line.
            Vector2 way = Vector2.Abs(PlaceOf(i) - place);
            float distance = way.X + (way.Y > _shownSize * _lineHeight / 2 ? way.Y * 1000 : 0);
            if (distance < least)
                (best, least) = (i, distance);
        }
        return best;
    }

    float ILayoutSource.GetWish(int axis)
    {
        if (axis == 0)
        {
            LayOut(float.PositiveInfinity);
            if (_lines.Width > _maxWidth)
                LayOut(_maxWidth);
            return MathF.Ceiling(_lines.Width);
        }
        LayOut(Rect.CurrentSize.X);
        return _lines.Lines.Count * _shownSize * _lineHeight;
    }

    internal override void CopyTo(UIObject thing) => thing.Add<Label>(other =>
    {
        CopyLook(other);
        other.Text = Text;
        other.Font = Font;
        other.Size = Size;
        other.MinSize = MinSize;
        other.Wraps = Wraps;
        other.MaxWidth = MaxWidth;
        other.LineHeight = LineHeight;
        other.HasMarkup = HasMarkup;
        other.IsBalanced = IsBalanced;
        (other.Align, other.Outline, other.OutlineColor) = (Align, Outline, OutlineColor);
        (other.Shadow, other.ShadowColor) = (Shadow, ShadowColor);
    });

    internal override void Draw(Painter painter)
    {
        if (_text.Length == 0)
            return;
        LayOut(Rect.Width);
        if (Outline > 0)
            DrawLetters(painter, OutlineColor, Outline / 2, 0);
        if (Shadow > 0)
            DrawLetters(painter, ShadowColor ?? OutlineColor, 0, Shadow);
        DrawLetters(painter, null, 0, 0);
    }

    /// <summary>The start of a line on its baseline.</summary>
    private Vector2 StartOf(int line)
    {
        Box box = Rect.Box;
        Vector2 align = Align.ToFraction();
        float step = _shownSize * _lineHeight, height = step * _lines.Lines.Count;
        return new Vector2(
            box.X + (box.Width - _lines.Lines[line].Width) * align.X,
            box.Y + (box.Height - height) * align.Y + height - step * (line + 0.5f) - BaselineBelowMiddle * _shownSize);
    }

    /// <param name="flat">One colour for all letters; null for their own colours.</param>
    private void DrawLetters(Painter painter, Color? flat, float grow, float below)
    {
        Span<Vector2> points = stackalloc Vector2[4], texture = stackalloc Vector2[4];
        for (int row = 0; row < _lines.Lines.Count; row++)
        {
            LetterLine line = _lines.Lines[row];
            Vector2 start = StartOf(row);
            Matrix3x2 place = painter.Place;
            if (painter.IsUpright)
            {
                // Rounds the baseline to a whole pixel, so that letters look sharp.
                float y = Vector2.Transform(start, place).Y;
                place.M32 += MathF.Round(y) - y;
            }
            start.Y -= below;
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                PlacedLetter letter = _lines.Letters[i];
                LetterCell cell = LetterAtlas.Find(letter.Font, letter.Glyph);
                if (cell.Size == Vector2.Zero)
                    continue;
                float size = letter.Look.Size;
                Color color = flat ?? (letter.Look.Color is { } own ? own with { A = own.A * Color.A } : Color);
                if (flat != null)
                    color = color with { A = color.A * Color.A };
                painter.SetPaint(Paint.Letter, color, grow / size);
                Vector2 min = start + new Vector2(letter.X, 0) + cell.Corner * size, max = min + cell.Size * size;
                if (!letter.Look.IsItalic)
                {
                    painter.Quad(null, place, min, max, cell.TextureMin, cell.TextureMax);
                    continue;
                }
                const float lean = 0.2f;
                float low = (min.Y - start.Y) * lean, high = (max.Y - start.Y) * lean;
                (points[0], points[1]) = (min + new Vector2(low, 0), new Vector2(min.X + high, max.Y));
                (points[2], points[3]) = (max + new Vector2(high, 0), new Vector2(max.X + low, min.Y));
                (texture[0], texture[1]) = (new Vector2(cell.TextureMin.X, cell.TextureMax.Y), cell.TextureMin);
                (texture[2], texture[3]) = (new Vector2(cell.TextureMax.X, cell.TextureMin.Y), cell.TextureMax);
                painter.Quad(null, place, points, texture);
            }
        }
    }

    private void LayOut(float width)
    {
        if (_laidOutWidth == width || (_laidOutWidth >= 0 && !_wraps && _minSize <= 0 && _maxWidth == float.PositiveInfinity))
            return;
        _laidOutWidth = width;
        // A small tolerance, because a rectangle made for this text must always be wide enough.
        float room = _wraps || _maxWidth < float.PositiveInfinity ? width + 0.5f : float.PositiveInfinity;
        _shownSize = _size;
        _lines.Set(_text, _font, _size, room, _hasMarkup);
        Shrink(width, room);
        if (_isBalanced && float.IsFinite(room))
            Balance();
    }

    private void Shrink(float width, float room)
    {
        if (_minSize <= 0 || _minSize >= _size || !float.IsFinite(width))
            return;
        float height = Rect.FitHeight ? float.PositiveInfinity : Rect.CurrentSize.Y;
        while (_shownSize > _minSize && (_lines.Width > width + 0.5f
            || (_wraps && _lines.Lines.Count * _shownSize * _lineHeight > height + 0.5f)))
        {
            _shownSize = Math.Max(_minSize, _shownSize - Math.Max(1, _size / 40));
            _lines.Set(_text, _font, _shownSize, room, _hasMarkup);
        }
    }

    /// <summary>Finds the least width at which the text has no more lines than now.</summary>
    private void Balance()
    {
        const int mostLines = 4, steps = 6;
        int count = _lines.Lines.Count;
        if (count is < 2 or > mostLines || _lines.HasBrokenWord)
            return;
        float tooNarrow = _lines.Width / 2, enough = _lines.Width + 0.5f;
        for (int i = 0; i < steps; i++)
        {
            float middle = (tooNarrow + enough) / 2;
            _lines.Set(_text, _font, _shownSize, middle, _hasMarkup);
            if (_lines.Lines.Count > count || _lines.HasBrokenWord)
                tooNarrow = middle;
            else
                enough = middle;
        }
        _lines.Set(_text, _font, _shownSize, enough, _hasMarkup);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _laidOutWidth = float.NaN;
        if (Object != null && (Rect.FitWidth || Rect.FitHeight))
            Layout.MarkDirty(Rect);
    }
}
