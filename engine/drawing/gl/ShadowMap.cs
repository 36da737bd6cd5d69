/*
 * Owns a square depth texture and the framebuffer that draws into it. Bind directs drawing there,
 * and Texture is then read by shaders that test for shadow.
 */
namespace Engine.Drawing;

/// <summary>A texture that contains, for each point of the ground, the height of the highest object between it and the sun.</summary>
internal sealed unsafe class ShadowMap
{
    private readonly uint _buffer = Gl.New(Gl.GenFramebuffers);

    public ShadowMap(int size)
    {
        Size = size;
        Texture = Gl.New(Gl.GenTextures);
        Gl.BindTexture(Gl.Texture2D, Texture);
        Gl.TexImage2D(Gl.Texture2D, 0, (int)Gl.Depth24, size, size, 0, Gl.DepthComponent, Gl.UnsignedInt, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        // A lookup with a shadow sampler now returns the result of comparing a given depth with
        // the stored one, 1 if it is less or equal, instead of the depth itself.
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareMode, Gl.CompareToTexture);
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareFunc, (int)Gl.LessOrEqual);
        Gl.BindFramebuffer(Gl.Framebuffer, _buffer);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.DepthAttachment, Gl.Texture2D, Texture, 0);
        // There is no colour attachment, so drawing and reading colours are switched off;
        // otherwise the framebuffer could count as incomplete.
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
    }

    public int Size { get; }

    public uint Texture { get; }

    public void Bind()
    {
        // The viewport changes too, so whoever draws elsewhere next has to set both again.
        Gl.BindFramebuffer(Gl.Framebuffer, _buffer);
        Gl.Viewport(0, 0, Size, Size);
    }

    public void Release()
    {
        Gl.Delete(Gl.DeleteFramebuffers, _buffer);
        Gl.Delete(Gl.DeleteTextures, Texture);
    }
}
