/*
 * Turns an image's rectangle into textured quads and hands them to the Painter. The constructor
 * reads the painter's place, scale and upright state, and Draw may add a shine that SetPaint would
 * clear, so SetPlace has to come before construction and SetPaint before Draw. Draw stores the
 * limits of a partial fill, picks the sprite's art, and emits one stretched piece, up to nine
 * sliced regions or a radial fan. Piece trims quads to those limits; the fan goes straight to the
 * painter, because its triangles already end at the fill amount.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Divides a sprite into quads. Edges of upright ones are rounded to whole pixels.</summary>
internal ref struct SpriteDrawing
{
    private readonly Painter _painter;
    private readonly Image _image;
    private readonly Sprite? _sprite;
    private readonly Matrix3x2 _place;
    private readonly Vector2 _min, _max;

    /// <summary>Converts canvas units to the units of this drawing.</summary>
    private readonly float _scale;

    private Texture? _texture;
    private Vector2 _shownMin, _shownMax;

    public SpriteDrawing(Painter painter, Image image, Box box)
    {
        (_painter, _image, _sprite) = (painter, image, image.IsPlain ? null : image.Sprite);
        (_min, _max) = (box.Min, box.Max);
        (_place, _scale) = (painter.Place, 1);
        if (painter.IsUpright)
        {
            // From here the unit of this drawing is a pixel. Both corners have to be converted
            // before the place becomes the identity, which keeps the painter from transforming
            // them twice.
            _min = Vector2.Round(Vector2.Transform(_min, _place));
            _max = Vector2.Round(Vector2.Transform(_max, _place));
            _scale = painter.Scale;
            _place = Matrix3x2.Identity;
        }
        (_shownMin, _shownMax) = (new Vector2(float.NegativeInfinity), new Vector2(float.PositiveInfinity));
    }

    public void Draw()
    {
        // Rounding can leave nothing of a thin upright rectangle: edges at 10.1 and 10.4 both
        // become 10, and it is skipped.
        if (_max.X <= _min.X || _max.Y <= _min.Y || _image.Fill != FillMode.None && _image.Amount <= 0)
            return;
        // The box is in this drawing's units, because the painter measures the shine on points
        // before it transforms them.
        if (_image.ShinePlace is > 0 and < 1)
            _painter.SetShine(new Box(_min, _max - _min), _image.ShinePlace, _image.ShineWidth);

        float amount = _image.Amount;
        Vector2 size = _max - _min;
        // At a full amount the limits stay infinite and trim nothing. From left to right, an
        // amount of 0.25 with a left edge at 10 and a width of 200 puts the right limit at 60.
        switch (amount < 1 ? _image.Fill : FillMode.None)
        {
            case FillMode.LeftToRight: _shownMax.X = _min.X + size.X * amount; break;
            case FillMode.RightToLeft: _shownMin.X = _max.X - size.X * amount; break;
            case FillMode.BottomToTop: _shownMax.Y = _min.Y + size.Y * amount; break;
            case FillMode.TopToBottom: _shownMin.Y = _max.Y - size.Y * amount; break;
        }

        if (_sprite == null)
        {
            Piece(_min, _max, Vector2.Zero, Vector2.One);
            return;
        }
        SpriteArt art = _sprite.ArtFor(Math.Max(size.X, size.Y) / _scale);
        _texture = art.Texture;
        if (_image.Fill == FillMode.Radial && amount < 1)
            DrawRadial(art, amount);
        else if (_sprite.IsSliced || _sprite.TilesAcross || _sprite.TilesUp)
            DrawSliced(art);
        else
        {
            // The sprite is stretched as a whole, including what extends beyond the rectangle.
            Vector2 stretch = size / _sprite.Size;
            Edges beyond = _sprite.Out;
            Piece(_min - new Vector2(beyond.Left, beyond.Bottom) * stretch, _max + new Vector2(beyond.Right, beyond.Top) * stretch,
                art.At.Min, art.At.Max);
        }
    }

    private void DrawSliced(in SpriteArt art)
    {
        // The size goes back to canvas units to be comparable with the slices; texels is the
        // number of texture pixels per canvas unit.
        Vector2 size = (_max - _min) / _scale, texels = art.At.Size / _sprite!.CanvasSize;
        Edges slice = _sprite.Slice, beyond = _sprite.Out;
        float corner = _sprite.ScalesWithHeight ? size.Y / _sprite.Size.Y
            : _image.Radius > 0 && _sprite.Radius > 0 ? _image.Radius / _sprite.Radius
            : 1;
        // If the corners don't fit, all of them are made smaller, so that they stay round.
        corner = Math.Min(corner, Math.Min(
            size.X / Math.Max(1, slice.Width - beyond.Width), size.Y / Math.Max(1, slice.Height - beyond.Height)));

        // Converts slice lengths to this drawing's units. What extends beyond the rectangle takes
        // no room inside it, so slices of 40 with 10 beyond need 30; in a width of 15 the corners
        // shrink to half and the middle vanishes.
        float unit = corner * _scale;
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        Cut(x, u, _min.X - beyond.Left * unit, _max.X + beyond.Right * unit, slice.Left * unit, slice.Right * unit,
            art.At.X, art.At.Right, slice.Left * texels.X, slice.Right * texels.X, _sprite.TilesAcross);
        // The texture's rows are counted from the top.
        Cut(y, v, _min.Y - beyond.Bottom * unit, _max.Y + beyond.Top * unit, slice.Bottom * unit, slice.Top * unit,
            art.At.Top, art.At.Y, slice.Bottom * texels.Y, slice.Top * texels.Y, _sprite.TilesUp);

        // The middle's length in the texture, converted at the same scale as the corners, is the
        // natural length of one repeat.
        int across = Repeats(_sprite.TilesAcross, x[2] - x[1], Math.Abs(u[2] - u[1]) / texels.X * unit);
        int up = Repeats(_sprite.TilesUp, y[2] - y[1], Math.Abs(v[2] - v[1]) / texels.Y * unit);
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                if (row == 1 && column == 1 && _sprite.IsHollow)
                    continue;
                // Only the middle column repeats across and only the middle row repeats upwards,
                // so corners are drawn once and sides repeat along their length.
                int columns = column == 1 ? across : 1, rows = row == 1 ? up : 1;
                var step = new Vector2((x[column + 1] - x[column]) / columns, (y[row + 1] - y[row]) / rows);
                if (step.X <= 0 || step.Y <= 0)
                    continue;
                for (int i = 0; i < rows; i++)
                {
                    for (int j = 0; j < columns; j++)
                    {
                        Vector2 min = new Vector2(x[column], y[row]) + step * new Vector2(j, i);
                        // v falls from the bottom line to the top one, so the upper line supplies
                        // the texture's minimum.
                        Piece(min, min + step, new Vector2(u[column], v[row + 1]), new Vector2(u[column + 1], v[row]));
                    }
                }
            }
        }
    }

    /// <summary>Calculates the four lines that divide one axis, and their positions in the texture.</summary>
    private readonly void Cut(Span<float> at, Span<float> texture, float start, float end, float near, float far,
        float from, float to, float nearTexels, float farTexels, bool tiles)
    {
        // The direction in the texture: 1 across, but -1 upwards, where the position falls from
        // the bottom line to the top.
        float way = Math.Sign(to - from);
        at[0] = start;
        at[1] = start + near;
        at[2] = end - far;
        at[3] = end;
        texture[0] = from;
        texture[1] = from + way * nearTexels;
        texture[2] = to - way * farTexels;
        texture[3] = to;
        // In pixels of the window for both kinds of drawing: the two scales cancel out for upright
        // ones, and _scale is 1 for the others.
        float pixels = (at[2] - at[1]) / _scale * _painter.Scale;
        if (pixels < 1)
        {
            // Both inner lines meet halfway, so the corners touch and DrawSliced skips the empty
            // middle.
            at[1] = at[2] = (at[1] + at[2]) / 2;
            return;
        }
        // If the middle is much smaller than in the picture, only a part of it is used; otherwise its edges would look blurred.
        float whole = Math.Abs(texture[2] - texture[1]), shown = pixels / _painter.PixelsPerUnit;
        if (tiles || shown >= whole)
            return;
        // Takes the same amount from both ends: with 60 texels and 20 shown, each line moves in by
        // 20. Tiles have returned already, since they repeat the whole middle.
        texture[1] += way * (whole - shown) / 2;
        texture[2] -= way * (whole - shown) / 2;
    }

    /// <summary>
    /// Rounds to whole repeats, which are then stretched to fit: a length of 250 with art of 60
    /// gives 4 repeats of 62.5. At least 1, because the result is a divisor.
    /// </summary>
    private static int Repeats(bool tiles, float length, float art) =>
        tiles && art > 0 ? Math.Clamp((int)MathF.Round(length / art), 1, 500) : 1;

    private readonly void DrawRadial(in SpriteArt art, float amount)
    {
        Vector2 middle = (_min + _max) / 2, half = (_max - _min) / 2;
        Vector2 textureMiddle = art.At.Center, textureHalf = art.At.Size / 2;
        Span<Vector2> points = stackalloc Vector2[4], texture = stackalloc Vector2[4];
        // In eighths of a turn, because each ends at a corner or at the middle of a side.
        for (int eighth = 0; eighth < 8 && eighth / 8f < amount; eighth++)
        {
            // An amount of 0.3 gives two whole eighths and a third that stops at 0.3.
            Vector2 a = OnSquare(eighth / 8f), b = OnSquare(Math.Min(amount, (eighth + 1) / 8f));
            (points[0], points[1]) = (middle, middle + a * half);
            points[2] = points[3] = middle + b * half;
            (texture[0], texture[1]) = (textureMiddle, textureMiddle + a * textureHalf * new Vector2(1, -1));
            texture[2] = texture[3] = textureMiddle + b * textureHalf * new Vector2(1, -1);
            for (int i = 0; i < 4; i++)
                texture[i] /= new Vector2(art.Texture.Width, art.Texture.Height);
            _painter.Quad(art.Texture, _place, points, texture);
        }
    }

    /// <summary>The point on a square's edge in a direction: clockwise from the top, with 1 for a full turn.</summary>
    private static Vector2 OnSquare(float turn)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.Tau);
        // Dividing by the larger part puts that part on the edge: an eighth of a turn gives the
        // corner (1, 1). The divisor can't be 0, as sine and cosine never vanish together.
        return new Vector2(sin, cos) / Math.Max(Math.Abs(sin), Math.Abs(cos));
    }

    /// <summary>Adds one quad, limited to the visible part of a partly filled picture. Texture positions are in pixels.</summary>
    private readonly void Piece(Vector2 min, Vector2 max, Vector2 textureMin, Vector2 textureMax)
    {
        Vector2 low = Vector2.Max(min, _shownMin), high = Vector2.Min(max, _shownMax);
        if (low.X >= high.X || low.Y >= high.Y)
            return;
        if (low != min || high != max)
        {
            Vector2 from = (low - min) / (max - min), to = (high - min) / (max - min), texels = textureMax - textureMin;
            // The maximum comes first because it needs the unchanged minimum. Y is flipped: if
            // only the lower half is shown, the texture's rows from the middle to the bottom
            // remain.
            textureMax = textureMin + texels * new Vector2(to.X, 1 - from.Y);
            textureMin += texels * new Vector2(from.X, 1 - to.Y);
        }
        // Without a texture the positions already run from 0 to 1.
        Vector2 whole = _texture == null ? Vector2.One : new Vector2(_texture.Width, _texture.Height);
        _painter.Quad(_texture, _place, low, high, textureMin / whole, textureMax / whole);
    }
}
