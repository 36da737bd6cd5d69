using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Floats = System.Runtime.Intrinsics.Vector256<float>;

namespace Engine.Drawing;

/// <summary>Some rows of a picture while one core draws them. They are small enough for its own fast memory.</summary>
internal sealed unsafe class PaintedRows
{
    public const int Most = 8;

    /// <summary>1 / the smallest distance in metres at which something is drawn.</summary>
    private const float Nearest = 1 / 0.5f;

    /// <summary>The smallest number above 0 with which processors calculate fast.</summary>
    private const float Smallest = 1.2e-38f;

    private float[] _memory = [];
    private float* _red, _green, _blue, _near;
    private int _width, _height, _first, _end, _stride;

    public int First => _first;

    public int End => _end;

    /// <summary>Begins with empty rows.</summary>
    public void Begin(int width, int height, int first, int end)
    {
        _width = width;
        _height = height;
        _first = first;
        _end = end;
        _stride = (width + 2 * Pixels.Count - 1) / Pixels.Count * Pixels.Count;
        int plane = _stride * Most;
        if (_memory.Length < plane * 4)
            _memory = GC.AllocateUninitializedArray<float>(plane * 4, pinned: true);
        _near = (float*)Unsafe.AsPointer(ref _memory[0]);
        _red = _near + plane;
        _green = _red + plane;
        _blue = _green + plane;
        new Span<float>(_near, plane).Clear();
    }

    /// <summary>Draws the part of a triangle that lies in these rows. Its corners must run to the left around it.</summary>
    /// <param name="a">A corner in pixels from the middle of the picture, times its distance, which is the last number.</param>
    /// <param name="box">What of the picture to look at.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw<T>(Vector4 a, Vector4 b, Vector4 c, in PixelBox box, in T shader) where T : struct, IShader
    {
        // For each side a function that is 0 on it and grows inwards. Neighbours get exactly the opposite, so that no gap remains.
        Vector3 ofA = Side(b, c), ofB = Side(c, a), ofC = Side(a, b), all = ofA + ofB + ofC;
        float turn = a.X * ofA.X + a.Y * ofA.Y + a.W * ofA.Z;
        if (!(turn > 0))
            return;
        // Without this, the compiler would copy the shader for each group of pixels.
        ref T code = ref Unsafe.AsRef(in shader);
        Floats leastA = Least(ofA), leastB = Least(ofB), leastC = Least(ofC), toNear = Vector256.Create(1 / turn);
        float middle = _width / 2f - 0.5f;
        Floats last = Vector256.Create(box.Right - middle);
        for (int row = Math.Max(box.Low, _first), end = Math.Min(box.High + 1, _end); row < end; row++)
        {
            float y = row + 0.5f - _height / 2f;
            float startA = ofA.Y * y + ofA.Z, startB = ofB.Y * y + ofB.Z, startC = ofC.Y * y + ofC.Z;
            float left = box.Left, right = box.Right;
            if (box.Right - box.Left >= 2 * Pixels.Count)
            {
                Narrow(ofA.X, startA, middle, ref left, ref right);
                Narrow(ofB.X, startB, middle, ref left, ref right);
                Narrow(ofC.X, startC, middle, ref left, ref right);
            }
            int at = (row - _first) * _stride;
            for (int column = (int)left; column <= right; column += Pixels.Count)
            {
                Floats x = Vector256.Create(column - middle) + Pixels.Steps;
                Floats inA = x * ofA.X + Vector256.Create(startA);
                Floats inB = x * ofB.X + Vector256.Create(startB);
                Floats inC = x * ofC.X + Vector256.Create(startC);
                Floats isInside = Vector256.GreaterThanOrEqual(inA, leastA) & Vector256.GreaterThanOrEqual(inB, leastB)
                    & Vector256.GreaterThanOrEqual(inC, leastC) & Vector256.LessThanOrEqual(x, last);
                if (isInside.ExtractMostSignificantBits() == 0)
                    continue;
                Floats sum = inA + inB + inC, near = sum * toNear, behind = Vector256.Load(_near + at + column);
                isInside &= Vector256.LessThan(near, Vector256.Create(Nearest));
                if (!T.IsSoft)
                    isInside &= Vector256.GreaterThan(near, behind);
                if (isInside.ExtractMostSignificantBits() == 0)
                    continue;
                Floats share = Floats.One / sum;
                Shades shades = code.At(new Pixels(inA * share, inB * share, inC * share, near, behind, share, ofB, ofC, all));
                if (T.IsSolid)
                {
                    Vector256.ConditionalSelect(isInside, near, behind).Store(_near + at + column);
                    Put(_red + at + column, shades.Color.X, isInside);
                    Put(_green + at + column, shades.Color.Y, isInside);
                    Put(_blue + at + column, shades.Color.Z, isInside);
                }
                else
                {
                    Floats rest = Floats.One - shades.Cover;
                    Lay(_red + at + column, shades.Color.X, rest, isInside);
                    Lay(_green + at + column, shades.Color.Y, rest, isInside);
                    Lay(_blue + at + column, shades.Color.Z, rest, isInside);
                }
            }
        }
    }

    /// <summary>Fills what is still empty with the sky.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void DrawSky(in SkyShader sky)
    {
        for (int row = _first; row < _end; row++)
        {
            int at = (row - _first) * _stride;
            for (int column = 0; column < _width; column += Pixels.Count, at += Pixels.Count)
            {
                Floats isEmpty = Vector256.Equals(Vector256.Load(_near + at), Floats.Zero);
                if (isEmpty.ExtractMostSignificantBits() == 0)
                    continue;
                Floats x = (Vector256.Create(column + 0.5f) + Pixels.Steps) * (2f / _width) - Floats.One;
                Trio color = sky.At(x, (row + 0.5f) * 2 / _height - 1);
                Put(_red + at, color.X, isEmpty);
                Put(_green + at, color.Y, isEmpty);
                Put(_blue + at, color.Z, isEmpty);
            }
        }
    }

    /// <summary>Fills all rows with one colour.</summary>
    public void Fill(Vector3 color)
    {
        new Span<float>(_red, _stride * Most).Fill(color.X);
        new Span<float>(_green, _stride * Most).Fill(color.Y);
        new Span<float>(_blue, _stride * Most).Fill(color.Z);
    }

    /// <summary>The distance between the three colours of a pixel.</summary>
    public int ToNextColor => _stride * Most;

    /// <summary>The red part of a row.</summary>
    public float* Row(int row) => _red + (row - _first) * _stride;

    /// <summary>Hands over the finished rows.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void CopyTo(DevelopedPicture picture)
    {
        for (int row = _first; row < _end; row++)
        {
            int at = (row - _first) * _stride;
            for (int column = 0; column < _width; column += Pixels.Count, at += Pixels.Count)
                picture.Put(column, row, new Trio(Vector256.Load(_red + at), Vector256.Load(_green + at), Vector256.Load(_blue + at)));
        }
    }

    /// <summary>Writes the finished rows as four bytes a pixel.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void CopyTo(Span<int> picture)
    {
        for (int row = _first; row < _end; row++)
        {
            for (int column = 0; column < _width; column += Pixels.Count)
            {
                // The last group may overlap the one before, but must not reach the next row.
                int first = Math.Min(column, _width - Pixels.Count);
                float* at = Row(row) + first;
                (Byte(at) | Byte(at + ToNextColor) << 8 | Byte(at + 2 * ToNextColor) << 16).CopyTo(picture[(row * _width + first)..]);
            }
        }
    }

    internal static Vector3 Side(Vector4 a, Vector4 b) => new(a.Y * b.W - b.Y * a.W, a.W * b.X - b.W * a.X, a.X * b.Y - b.X * a.Y);

    /// <summary>What a side's function must reach. Of two neighbours only one gets the pixels that lie exactly between them.</summary>
    private static Floats Least(Vector3 side) => Vector256.Create(side.X > 0 || side.X == 0 && side.Y > 0 ? 0 : Smallest);

    /// <summary>Leaves out columns of a row that lie outside one side of the triangle.</summary>
    private static void Narrow(float slope, float start, float middle, ref float left, ref float right)
    {
        float edge = middle - start / slope;
        if (slope > 0)
            left = Math.Max(left, MathF.Floor(edge));
        else if (slope < 0)
            right = Math.Min(right, edge + 1);
    }

    private static Vector256<int> Byte(float* value) =>
        Vector256.ConvertToInt32Native(Pixels.Clamp01(Vector256.Load(value)) * 255 + Vector256.Create(0.5f));

    private static void Put(float* place, Floats value, Floats where) =>
        Vector256.ConditionalSelect(where, value, Vector256.Load(place)).Store(place);

    private static void Lay(float* place, Floats value, Floats rest, Floats where)
    {
        Floats old = Vector256.Load(place);
        Vector256.ConditionalSelect(where, Vector256.MinNative(value + old * rest, Floats.One), old).Store(place);
    }
}
