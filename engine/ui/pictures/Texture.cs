using System.Collections.Concurrent;

namespace Engine.UI;

/// <summary>
/// A picture for the interface: colours as painters mix them, multiplied by their alpha. Its size is known without a
/// window; its pixels reach the graphics card when it is first drawn.
/// </summary>
public sealed class Texture
{
    private static readonly ConcurrentDictionary<string, Texture> Files = new();
    private static readonly ConcurrentQueue<Texture> Ready = new();

    private readonly string? _file;
    private readonly object _gate = new();
    private byte[][]? _levels;

    private Texture(int width, int height, string? file, byte[]? pixels)
    {
        (Width, Height, _file) = (width, height, file);
        if (pixels != null)
            _levels = WithMips(pixels);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Its number on the graphics card, 0 before it is first drawn.</summary>
    internal uint Id { get; set; }

    /// <summary>The graphics card only has its smaller copies, because the window was too small to show the finest.</summary>
    internal bool IsCoarse { get; set; }

    /// <summary>It comes from a file, so it can be read again.</summary>
    internal bool IsFile => _file != null;

    /// <summary>
    /// A QOI or PNG file below "resources", with colours already multiplied by alpha. A missing one is named in the log and leaves its
    /// place empty.
    /// </summary>
    public static Texture Load(string path) => Files.GetOrAdd(path, static path =>
    {
        if (Resources.Locate(path, "", ".qoi", ".png") is not { } file)
        {
            Log.Error($"there is no picture \"{path}\"");
            return FromColors(1, 1, [0, 0, 0, 0]);
        }
        (int width, int height) = Drawing.PictureFile.SizeOf(file);
        return new Texture(width, height, file, null);
    });

    /// <summary>Red, green, blue and alpha from 0 to 1, row after row from the bottom.</summary>
    public static Texture FromColors(int width, int height, ReadOnlySpan<float> values)
    {
        if (values.Length != width * height * 4)
            throw new ArgumentException($"{width} × {height} pixels need {width * height * 4} values, not {values.Length}");
        var pixels = new byte[values.Length];
        for (int y = 0; y < height; y++)
        {
            ReadOnlySpan<float> row = values.Slice((height - 1 - y) * width * 4, width * 4);
            for (int i = 0; i < row.Length; i += 4)
            {
                float alpha = Maths.Clamp01(row[i + 3]);
                int to = y * width * 4 + i;
                for (int part = 0; part < 3; part++)
                    pixels[to + part] = (byte)(Maths.Clamp01(row[i + part]) * alpha * 255 + 0.5f);
                pixels[to + 3] = (byte)(alpha * 255 + 0.5f);
            }
        }
        return new Texture(width, height, null, pixels);
    }

    /// <summary>Reads the file now, on any thread, and brings it to the graphics card in a frame before it is needed.</summary>
    public void Preload()
    {
        if (Id != 0)
            return;
        Read();
        Ready.Enqueue(this);
    }

    /// <summary>Reads coarse textures again after the window has grown. Until then they are drawn as they are.</summary>
    internal static void Refine()
    {
        foreach (Texture coarse in Files.Values.Where(texture => texture.IsCoarse))
        {
            MainThread.Run(() =>
            {
                coarse.Read();
                Ready.Enqueue(coarse);
            }).Forget();
        }
    }

    /// <summary>The next texture that has been read and is still missing on the graphics card, or only there as a coarse copy.</summary>
    internal static Texture? TakeReady(bool isCoarseEnough)
    {
        while (Ready.TryDequeue(out Texture? ready))
        {
            if (ready.Id == 0 || ready.IsCoarse && !isCoarseEnough)
                return ready;
        }
        return null;
    }

    /// <summary>The picture and its smaller copies, rows from the top. Kept until somebody takes them to the graphics card.</summary>
    internal byte[][] TakeLevels()
    {
        byte[][] levels = Read();
        if (_file != null)
            _levels = null;
        return levels;
    }

    private byte[][] Read()
    {
        lock (_gate)
        {
            return _levels ??= WithMips(Drawing.PictureFile.Read(_file!).Pixels);
        }
    }

    private byte[][] WithMips(byte[] pixels) => Drawing.Mips.Make(pixels, Width, Height, isColour: false);
}
