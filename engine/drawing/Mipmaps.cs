namespace Engine.Drawing;

/// <summary>
/// Creates the smaller copies of a picture (mipmaps) that are used when it is drawn small. This is done while loading, because it
/// would take too long in a frame on machines without a graphics card.
/// </summary>
internal static unsafe class Mipmaps
{
    private const uint EverySecond = 0x00FF00FF;

    /// <summary>Fine enough to keep the darkest colours apart.</summary>
    private const int LinearSteps = 1 << 14;

    private static readonly ushort[] ToLinear =
        [.. Enumerable.Range(0, 256).Select(value => (ushort)(LinearColor.From(value / 255f) * (LinearSteps - 1) + 0.5f))];

    private static readonly byte[] FromLinear = Invert();

    /// <summary>Creates all sizes of a picture.</summary>
    /// <param name="pixels">Four bytes a pixel.</param>
    /// <param name="isColor">Whether the pixels are sRGB colours, which have to be averaged by their brightness.</param>
    /// <returns>The sizes, beginning with the original.</returns>
    public static byte[][] Make(byte[] pixels, int width, int height, bool isColor)
    {
        var levels = new List<byte[]> { pixels };
        while (width > 1 || height > 1)
        {
            levels.Add(pixels = Halve(pixels, width, height, isColor));
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        }
        return [.. levels];
    }

    /// <summary>Creates a texture on the graphics card.</summary>
    /// <param name="edge">The OpenGL mode for what lies beyond the edges, such as repeating.</param>
    public static uint Upload(byte[][] levels, int width, int height, uint format, int edge)
    {
        uint texture = Gl.New(Gl.GenTextures);
        Gl.BindTexture(Gl.Texture2D, texture);
        for (int level = 0; level < levels.Length; level++)
        {
            fixed (byte* pixels = levels[level])
            {
                int levelWidth = Math.Max(1, width >> level), levelHeight = Math.Max(1, height >> level);
                Gl.TexImage2D(Gl.Texture2D, level, (int)format, levelWidth, levelHeight, 0, Gl.Rgba, Gl.UnsignedByte, pixels);
            }
        }
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.LinearMipmapLinear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, edge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, edge);
        return texture;
    }

    private static byte[] Halve(byte[] pixels, int width, int height, bool isColor)
    {
        int halfWidth = Math.Max(1, width / 2), halfHeight = Math.Max(1, height / 2);
        int right = width > 1 ? 1 : 0, below = height > 1 ? width : 0;
        var half = new byte[halfWidth * halfHeight * 4];
        fixed (byte* from = pixels, to = half)
        {
            for (int y = 0; y < halfHeight; y++)
            {
                uint* source = (uint*)from + y * 2 * width, target = (uint*)to + y * halfWidth;
                for (int x = 0; x < halfWidth; x++, source += 2)
                    target[x] = isColor ? MixLight(source[0], source[right], source[below], source[below + right])
                        : Mix(source[0], source[right], source[below], source[below + right]);
            }
        }
        return half;
    }

    /// <summary>Averages two pixels. Two of the four channels are calculated at once, because there is a free byte between them.</summary>
    private static uint Mix(uint a, uint b, uint c, uint d)
    {
        uint even = (a & EverySecond) + (b & EverySecond) + (c & EverySecond) + (d & EverySecond) + 0x00020002;
        uint odd = (a >> 8 & EverySecond) + (b >> 8 & EverySecond) + (c >> 8 & EverySecond) + (d >> 8 & EverySecond) + 0x00020002;
        return even >> 2 & EverySecond | (odd >> 2 & EverySecond) << 8;
    }

    private static uint MixLight(uint a, uint b, uint c, uint d)
    {
        uint mixed = Mix(a, b, c, d) & 0xFF000000;
        for (int shift = 0; shift < 24; shift += 8)
        {
            int light = ToLinear[a >> shift & 255] + ToLinear[b >> shift & 255] + ToLinear[c >> shift & 255] + ToLinear[d >> shift & 255];
            mixed |= (uint)FromLinear[light / 4] << shift;
        }
        return mixed;
    }

    private static byte[] Invert()
    {
        var values = new byte[LinearSteps];
        for (int light = 0, value = 0; light < LinearSteps; light++)
        {
            while (value < 255 && ToLinear[value + 1] - light <= light - ToLinear[value])
                value++;
            values[light] = (byte)value;
        }
        return values;
    }
}
