/*
 * Holds pixels in native memory, where the processor writes them through Pixels, and copies them
 * to the screen with Show. Show uploads them to a texture and blits that through a framebuffer, so
 * no shader or quad is needed.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Drawing;

/// <summary>A picture that the processor draws anew for each frame.</summary>
internal sealed unsafe class StreamedPicture
{
    private readonly uint _texture = Gl.New(Gl.GenTextures), _buffer = Gl.New(Gl.GenFramebuffers);
    /// <summary>
    /// Outside the garbage collector's reach, so the address stays fixed. Spans from Pixels must
    /// not be used after Release.
    /// </summary>
    private readonly int* _pixels;

    public StreamedPicture(int width, int height)
    {
        (Width, Height) = (width, height);
        _pixels = (int*)NativeMemory.AllocZeroed((nuint)(width * height), sizeof(int));
        Gl.BindTexture(Gl.Texture2D, _texture);
        Gl.TexImage2D(Gl.Texture2D, 0, (int)Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, null);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, _buffer);
        Gl.FramebufferTexture2D(Gl.ReadFramebuffer, Gl.Color0, Gl.Texture2D, _texture, 0);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.BindTexture(Gl.Texture2D, 0);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>From the lowest row on: red, green, blue, and a byte without a meaning.</summary>
    public Span<int> Pixels => new(_pixels, Width * Height);

    /// <summary>Copies the picture into the window.</summary>
    public void Show(int x, int y)
    {
        // Raylib collects its drawing; sending it now keeps what was drawn earlier beneath the
        // picture.
        Rlgl.DrawRenderBatchActive();
        Gl.BindTexture(Gl.Texture2D, _texture);
        Gl.TexSubImage2D(Gl.Texture2D, 0, 0, 0, Width, Height, Gl.Rgba, Gl.UnsignedByte, _pixels);
        Gl.BindTexture(Gl.Texture2D, 0);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, _buffer);
        // Goes into the current draw framebuffer, with y counted from the bottom. Both areas have
        // the same size, so nothing is scaled.
        Gl.BlitFramebuffer(0, 0, Width, Height, x, y, x + Width, y + Height, Gl.ColorBit, Gl.Nearest);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
    }

    public void Release()
    {
        Gl.Delete(Gl.DeleteFramebuffers, _buffer);
        Gl.Delete(Gl.DeleteTextures, _texture);
        NativeMemory.Free(_pixels);
    }
}
