/*
 * Wraps a framebuffer with its colour and optional depth storage. With one sample these are
 * textures that shaders can read. With more they are renderbuffers, which ResolveInto has to copy
 * into a target of the first sort before they can be read. Bind or BindFlat selects the target and
 * sets the viewport to its size.
 */
namespace Engine.Drawing;

/// <summary>
/// A picture that is drawn into: a texture, or a buffer with several samples per pixel that has to be converted to a texture.
/// </summary>
internal sealed unsafe class Target
{
    /// <summary>
    /// OpenGL names; _depth and _flat stay 0 where the constructor doesn't make them.
    /// </summary>
    private readonly uint _buffer, _color, _depth, _flat;
    private readonly bool _isTexture;

    public Target(int width, int height, uint format, int samples = 1, bool depth = false)
    {
        (Width, Height, _isTexture) = (width, height, samples <= 1);
        _buffer = Gl.New(Gl.GenFramebuffers);
        Gl.BindFramebuffer(Gl.Framebuffer, _buffer);
        if (samples > 1)
        {
            // With several samples a depth buffer is made regardless of the "depth" argument.
            _color = Buffer(format, Gl.Color0);
            _depth = Buffer(Gl.Depth24, Gl.DepthAttachment);
        }
        else
        {
            _color = Texture(format, format == Gl.R11G11B10F ? Gl.Rgb : Gl.Rgba, Gl.Linear);
            Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.Color0, Gl.Texture2D, _color, 0);
            if (depth)
            {
                _depth = Texture(Gl.Depth24, Gl.DepthComponent, Gl.Nearest);
                Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.DepthAttachment, Gl.Texture2D, _depth, 0);
            }
        }
        // Checked while _buffer is still bound, before the second framebuffer takes its place.
        if (Gl.CheckFramebufferStatus(Gl.Framebuffer) is var status and not Gl.Complete)
            throw new InvalidOperationException($"cannot draw into {width} x {height}: {status:x}");
        // A second framebuffer shares the colour texture but has no depth. Reading a texture that
        // is attached to the framebuffer being drawn into is undefined, so passes that read Depth
        // need this one.
        if (_isTexture && depth)
        {
            _flat = Gl.New(Gl.GenFramebuffers);
            Gl.BindFramebuffer(Gl.Framebuffer, _flat);
            Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.Color0, Gl.Texture2D, _color, 0);
        }

        uint Buffer(uint inside, uint place)
        {
            uint id = Gl.New(Gl.GenRenderbuffers);
            Gl.BindRenderbuffer(Gl.Renderbuffer, id);
            Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, inside, width, height);
            Gl.FramebufferRenderbuffer(Gl.Framebuffer, place, Gl.Renderbuffer, id);
            return id;
        }

        uint Texture(uint inside, uint kind, int filter)
        {
            uint id = Gl.New(Gl.GenTextures);
            Gl.BindTexture(Gl.Texture2D, id);
            // No pixels are passed, but OpenGL still demands a kind and type that fit the format,
            // such as DepthComponent for Depth24.
            uint type = inside == Gl.Depth24 ? Gl.UnsignedInt : inside == Gl.R11G11B10F ? Gl.Float : Gl.UnsignedByte;
            Gl.TexImage2D(Gl.Texture2D, 0, (int)inside, width, height, 0, kind, type, null);
            Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, filter);
            Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, filter);
            Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
            Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
            return id;
        }
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>
    /// A texture name only with one sample; otherwise it names a renderbuffer and can't be bound as
    /// a texture.
    /// </summary>
    public uint Color => _color;

    public uint Depth => _depth;

    public void Bind()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, _buffer);
        Gl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Draws into this without its depth buffer, so that shaders can read that.</summary>
    public void BindFlat()
    {
        // Only for targets with one sample and depth. For others _flat is 0, which OpenGL takes as
        // the window.
        Gl.BindFramebuffer(Gl.Framebuffer, _flat);
        Gl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Averages the samples of each pixel into another target of the same size.</summary>
    public void ResolveInto(Target other)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, _buffer);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, other._buffer);
        // Copying from several samples to one is what combines them; OpenGL requires equal areas
        // for it.
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, Gl.ColorBit, Gl.Nearest);
        // Depth may only be copied with Nearest, and both formats must match, as Depth24 does
        // here. If the other target has no depth, OpenGL skips this. Afterwards the other target
        // remains bound for drawing.
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, Gl.DepthBit, Gl.Nearest);
    }

    public void Release()
    {
        Gl.Delete(Gl.DeleteFramebuffers, _buffer);
        Gl.Delete(Gl.DeleteFramebuffers, _flat);
        // Textures and renderbuffers have separate names, so the delete function must match how
        // the constructor made them. OpenGL ignores the name 0.
        Gl.Delete(_isTexture ? Gl.DeleteTextures : Gl.DeleteRenderbuffers, _color);
        Gl.Delete(_isTexture ? Gl.DeleteTextures : Gl.DeleteRenderbuffers, _depth);
    }
}
