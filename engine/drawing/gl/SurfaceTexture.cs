using System.Collections.Concurrent;

namespace Engine.Drawing;

/// <summary>A repeating texture. It is read on any thread and sent to the graphics card when it is first drawn.</summary>
internal sealed unsafe class SurfaceTexture
{
    private static readonly ConcurrentDictionary<string, Lazy<SurfaceTexture>> Known = new();

    private readonly int _width, _height;
    private readonly byte[][] _levels;
    private readonly Lazy<SampledPicture> _sampled;
    private uint _id;

    private SurfaceTexture(int width, int height, byte[] pixels)
    {
        (_width, _height, _levels) = (width, height, Mipmaps.Make(pixels, width, height, isColor: true));
        _sampled = new(() => new SampledPicture(_levels, width, height, repeats: true));
    }

    /// <summary>A white texture, for surfaces with a plain colour.</summary>
    public static SurfaceTexture White { get; } = new(1, 1, [255, 255, 255, 255]);

    /// <summary>The same for the processor.</summary>
    public SampledPicture Sampled => _sampled.Value;

    public static SurfaceTexture Get(string name) => Known.GetOrAdd(name, static n => new Lazy<SurfaceTexture>(() => Read(n))).Value;

    public void Bind()
    {
        if (_id == 0)
            _id = Mipmaps.Upload(_levels, _width, _height, Gl.Srgb8Alpha8, Gl.Repeat);
        Gl.BindTexture(Gl.Texture2D, _id);
    }

    private static SurfaceTexture Read(string name)
    {
        string file = Resources.Locate(name, ".png") ?? throw new FileNotFoundException($"no picture \"{name}\"");
        // Without a window the pixels aren't needed.
        if (!GameWindow.IsAwaited)
            return White;
        var (width, height, pixels) = PictureFile.Read(file, isFlipped: true);
        return new SurfaceTexture(width, height, pixels);
    }
}
