using System.Numerics;

namespace Engine.UI;

/// <summary>
/// A texture with all used letters, stored as distances from their edges, so that they are sharp at any size. Common letters are
/// calculated once and saved in the data folder; others when they are first needed.
/// </summary>
internal static class LetterAtlas
{
    public const int Side = 2048;
    public const float TexelsPerEm = 96, Inside = 0.05f, Outside = 0.15f;

    private const float Margin = 0.16f;
    private const int FileVersion = 2;
    private const string FileName = "letters.cache";

    /// <summary>The letters of English texts, which are calculated in advance.</summary>
    private static readonly int[] Common = [.. Enumerable.Range(33, 94), .. "·×–—‘’“”…•°"];

    private static readonly Dictionary<(Font, int), LetterCell> Cells = [];
    private static readonly Lazy<bool> CommonOnes = new(Prepare);
    private static int _x, _y, _shelf;

    /// <summary>Rises with each new letter, so that the copy on the graphics card can be updated.</summary>
    public static int Version { get; private set; }

    /// <summary>They stay at the same place in memory.</summary>
    public static byte[] Texels { get; } = GC.AllocateArray<byte>(Side * Side, pinned: true);

    public static LetterCell Find(Font font, int glyph)
    {
        Preload();
        if (Cells.TryGetValue((font, glyph), out LetterCell cell))
            return cell;
        Add(font, glyph, Draw(font, glyph));
        return Cells[(font, glyph)];
    }

    /// <summary>Loads or calculates the common letters. Can be called on any thread.</summary>
    public static void Preload() => _ = CommonOnes.Value;

    private static bool Prepare()
    {
        Array.Fill(Texels, byte.MaxValue);
        (Font Font, int Glyph)[] wanted = [.. from font in Font.Shipped from letter in Common
            let glyph = font.File.GlyphOf(letter) where glyph != 0 select (font, glyph)];
        wanted = [.. wanted.Distinct()];
        string path = DataFolder.File(FileName);
        long stamp = HashCode(wanted);
        var drawings = new Drawing[wanted.Length];
        if (!Read(path, stamp, drawings))
        {
            Parallel.For(0, wanted.Length, i => drawings[i] = Draw(wanted[i].Font, wanted[i].Glyph));
            Write(path, stamp, drawings);
        }
        // The highest letters first, because that wastes the least space.
        foreach (int i in Enumerable.Range(0, wanted.Length).OrderByDescending(i => drawings[i].Height))
            Add(wanted[i].Font, wanted[i].Glyph, drawings[i]);
        return true;
    }

    private static long HashCode((Font Font, int Glyph)[] wanted)
    {
        long hash = FileVersion;
        foreach ((Font font, int glyph) in wanted)
            hash = hash * 1_000_003 + glyph * 31 + font.File.Length;
        return hash;
    }

    private static Drawing Draw(Font font, int glyph)
    {
        List<Vector2[]> outline = font.File.OutlineOf(glyph);
        if (outline.Count == 0)
            return default;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector2 point in outline.SelectMany(line => line))
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        min -= new Vector2(Margin);
        Vector2 size = (max + new Vector2(Margin) - min) * TexelsPerEm;
        int width = (int)MathF.Ceiling(size.X), height = (int)MathF.Ceiling(size.Y);
        return new Drawing(width, height, min, LetterShape.Draw(outline, min, width, height, TexelsPerEm, Inside, Outside));
    }

    private static void Add(Font font, int glyph, Drawing drawing)
    {
        if (_x + drawing.Width > Side)
            (_x, _y, _shelf) = (0, _y + _shelf, 0);
        if (drawing.Width == 0 || _y + drawing.Height > Side)
        {
            if (drawing.Width > 0)
                Log.Warning("there is no room for more letters");
            Cells[(font, glyph)] = default;
            return;
        }
        for (int row = 0; row < drawing.Height; row++)
            drawing.Texels.AsSpan(row * drawing.Width, drawing.Width).CopyTo(Texels.AsSpan((_y + row) * Side + _x));
        var size = new Vector2(drawing.Width, drawing.Height);
        Vector2 corner = new(_x, _y);
        Cells[(font, glyph)] = new LetterCell(drawing.Corner, size / TexelsPerEm, corner / Side, (corner + size) / Side);
        _x += drawing.Width;
        _shelf = Math.Max(_shelf, drawing.Height);
        Version++;
    }

    private static bool Read(string path, long stamp, Drawing[] drawings)
    {
        try
        {
            if (!File.Exists(path))
                return false;
            using var reader = new BinaryReader(File.OpenRead(path));
            if (reader.ReadInt64() != stamp)
                return false;
            for (int i = 0; i < drawings.Length; i++)
            {
                (int width, int height) = (reader.ReadInt16(), reader.ReadInt16());
                var corner = new Vector2(reader.ReadSingle(), reader.ReadSingle());
                byte[] texels = reader.ReadBytes(width * height);
                if (texels.Length != width * height)
                    return false;
                drawings[i] = new Drawing(width, height, corner, texels);
            }
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static void Write(string path, long stamp, Drawing[] drawings)
    {
        try
        {
            string temporary = path + ".new";
            using (var writer = new BinaryWriter(File.Create(temporary)))
            {
                writer.Write(stamp);
                foreach (Drawing drawing in drawings)
                {
                    writer.Write((short)drawing.Width);
                    writer.Write((short)drawing.Height);
                    writer.Write(drawing.Corner.X);
                    writer.Write(drawing.Corner.Y);
                    writer.Write(drawing.Texels ?? []);
                }
            }
            File.Move(temporary, path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without this file the letters are just calculated again next time.
            Log.Warning($"the letters could not be kept: {error.Message}");
        }
    }

    /// <summary>The calculated pixels of one letter.</summary>
    private readonly record struct Drawing(int Width, int Height, Vector2 Corner, byte[] Texels);
}

/// <summary>
/// The rectangle of a letter: relative to its start on the baseline, as multiples of the letters' size, and in the texture from 0
/// to 1.
/// </summary>
internal readonly record struct LetterCell(Vector2 Corner, Vector2 Size, Vector2 TextureMin, Vector2 TextureMax);
