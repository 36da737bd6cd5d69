using System.Collections.Concurrent;

namespace Engine.UI;

/// <summary>
/// A picture for the interface. Its size is known without a window; its pixels are sent to the graphics card when it is first
/// drawn.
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

    /// <summary>The texture's id on the graphics card; 0 before it is first drawn.</summary>
    internal uint Id { get; set; }

    /// <summary>The same for drawing without a graphics card; null before it is first drawn.</summary>
    internal Drawing.SampledPicture? Sampled { get; set; }

    /// <summary>Whether it can be drawn without being loaded.</summary>
    private bool IsReady => Id != 0 || Sampled != null;

    /// <summary>Whether its largest version isn't on the graphics card, because the window was too small to show it.</summary>
    internal bool IsCoarse { get; set; }

    /// <summary>Whether it was loaded from a file and can be loaded again.</summary>
    internal bool IsFile => _file != null;

    /// <summary>
    /// Loads a QOI or PNG file below "resources", whose colours must be multiplied by their alpha. If it is missing, that is
    /// logged and nothing is drawn.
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

    /// <summary>Creates a texture from red, green, blue and alpha, each 0 to 1, row by row from the bottom.</summary>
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

    /// <summary>Loads the file, on any thread. The pixels are sent to the graphics card before the texture is needed.</summary>
    public void Preload()
    {
        if (IsReady)
            return;
        Read();
        Ready.Enqueue(this);
    }

    /// <summary>After the window has become larger, loads the largest versions that were left out before.</summary>
    internal static void Refine()
    {
        foreach (Texture coarse in Files.Values.Where(texture => texture.IsCoarse))
        {
            MainThread.Offload(() =>
            {
                coarse.Read();
                Ready.Enqueue(coarse);
            }).Forget();
        }
    }

    /// <summary>The next texture that has been loaded but is not, or not completely, on the graphics card.</summary>
    internal static Texture? TakeReady(bool isCoarseEnough)
    {
        while (Ready.TryDequeue(out Texture? ready))
        {
            if (!ready.IsReady || ready.IsCoarse && !isCoarseEnough)
                return ready;
        }
        return null;
    }

    /// <summary>The picture and its smaller versions, rows from the top. Can be taken only once.</summary>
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

    private byte[][] WithMips(byte[] pixels) => Drawing.Mipmaps.Make(pixels, Width, Height, isColor: false);
}
