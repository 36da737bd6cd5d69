/*
 * Gives direct access to OpenGL through function pointers that Raylib has already looked up.
 * IsReady must be read first: once a window exists, it runs Load, which fills the pointers by
 * reflection and finds out whether drawing is done in software. Before that the pointers are null,
 * and calling one would crash the process. The calls act on the context of the current thread and
 * don't check for errors.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Drawing;

/// <summary>The functions of OpenGL 3.3, called directly, because the window library doesn't offer all that are needed.</summary>
internal static unsafe class Gl
{
    public const uint ArrayBuffer = 0x8892, ElementBuffer = 0x8893, UniformBuffer = 0x8A11, TextureBuffer = 0x8C2A;
    public const uint CopyRead = 0x8F36, CopyWrite = 0x8F37;
    public const uint Stream = 0x88E0, Static = 0x88E4;
    public const uint Byte = 0x1400, UnsignedByte = 0x1401, UnsignedShort = 0x1403, UnsignedInt = 0x1405, Float = 0x1406;
    public const uint Triangles = 4;
    public const uint Texture2D = 0x0DE1, Texture0 = 0x84C0;
    public const uint Rgb = 0x1907, Rgba = 0x1908, Rgba8 = 0x8058, Red = 0x1903, R8 = 0x8229;
    public const uint Srgb8Alpha8 = 0x8C43, Rgba32F = 0x8814, R11G11B10F = 0x8C3A;
    public const uint Depth24 = 0x81A6, DepthComponent = 0x1902;
    /// <summary>
    /// These select a texture parameter. The values below are int, because TexParameteri takes them
    /// as such.
    /// </summary>
    public const uint MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, CompareMode = 0x884C, CompareFunc = 0x884D;
    public const int Nearest = 0x2600, Linear = 0x2601, LinearMipmapLinear = 0x2703;
    public const int Repeat = 0x2901, ClampToEdge = 0x812F, CompareToTexture = 0x884E;
    public const uint Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, Renderbuffer = 0x8D41;
    public const uint Color0 = 0x8CE0, DepthAttachment = 0x8D00, Complete = 0x8CD5;
    public const uint ColorBit = 0x4000, DepthBit = 0x100;
    public const uint CullFace = 0x0B44, DepthTest = 0x0B71, Blend = 0x0BE2, ScissorTest = 0x0C11;
    public const uint FramebufferSrgb = 0x8DB9, DepthClamp = 0x864F;
    public const uint Front = 0x0404, Back = 0x0405, LessOrEqual = 0x0203;
    public const uint One = 1, SourceAlpha = 0x0302, OneLessSourceAlpha = 0x0303;
    public const uint VertexShader = 0x8B31, FragmentShader = 0x8B30, CompileStatus = 0x8B81, LinkStatus = 0x8B82;
    public const uint DrawFramebufferBinding = 0x8CA6, Renderer = 0x1F01;
    public const uint TimeElapsed = 0x88BF, QueryResult = 0x8866, QueryResultAvailable = 0x8867;

#pragma warning disable CS0649 // Filled by name in Load.
    /// <summary>
    /// The name of each field is part of the lookup: Enable is filled from glad_glEnable. Renaming
    /// one, or adding one that Raylib doesn't export, makes Load throw. The signature must match
    /// the C function exactly, since nothing checks it.
    /// </summary>
    public static delegate* unmanaged<uint, void> Enable, Disable, ActiveTexture, DepthFunc, CullFaceMode,
        UseProgram, LinkProgram, CompileShader, DeleteShader,
        BindVertexArray, EnableVertexAttribArray, EndQuery, DrawBuffer, ReadBuffer;
    /// <summary>
    /// OpenGL's booleans are single bytes, so 1 and 0 are passed instead of bool.
    /// </summary>
    public static delegate* unmanaged<byte, void> DepthMask;
    public static delegate* unmanaged<uint, uint, void> BindBuffer, BindTexture, BindFramebuffer, BindRenderbuffer,
        BlendFunc, AttachShader, BeginQuery;
    public static delegate* unmanaged<int, uint*, void> GenBuffers, GenTextures, GenFramebuffers,
        GenRenderbuffers, GenVertexArrays, GenQueries,
        DeleteBuffers, DeleteTextures, DeleteFramebuffers, DeleteRenderbuffers, DeleteVertexArrays;
    /// <summary>
    /// Sizes and offsets of buffers are as wide as a pointer, hence nint.
    /// </summary>
    public static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    public static delegate* unmanaged<uint, nint, nint, void*, void> BufferSubData;
    public static delegate* unmanaged<uint, uint, nint, nint, nint, void> CopyBufferSubData;
    public static delegate* unmanaged<uint, uint, uint, void> BindBufferBase, TexBuffer, UniformBlockBinding;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage2D;
    public static delegate* unmanaged<uint, uint, int, void> TexParameteri;
    public static delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer;
    public static delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D;
    public static delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample;
    public static delegate* unmanaged<uint, uint> CheckFramebufferStatus, CreateShader;
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer;
    public static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor;
    public static delegate* unmanaged<uint, void> Clear;
    public static delegate* unmanaged<uint, int, uint, byte, int, nint, void> VertexAttribPointer;
    /// <summary>
    /// The fourth argument is a byte offset into the bound element buffer, not an address, so it is
    /// a number here.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, nint, int, int, void> DrawElementsInstancedBaseVertex;
    public static delegate* unmanaged<uint, int, uint, nint, void> DrawElements;
    public static delegate* unmanaged<uint, int, int, void> DrawArrays;
    public static delegate* unmanaged<void> Finish, Flush;
    public static delegate* unmanaged<uint, byte*> GetString;
    public static delegate* unmanaged<uint> CreateProgram;
    public static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<uint, uint, int*, void> GetShaderiv, GetProgramiv;
    public static delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog, GetProgramInfoLog;
    public static delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    public static delegate* unmanaged<uint, byte*, uint> GetUniformBlockIndex;
    public static delegate* unmanaged<int, int, void> Uniform1i;
    public static delegate* unmanaged<int, int, int, void> Uniform2i;
    public static delegate* unmanaged<int, float, void> Uniform1f;
    public static delegate* unmanaged<int, float, float, void> Uniform2f;
    public static delegate* unmanaged<int, float, float, float, float, void> Uniform4f;
    public static delegate* unmanaged<int, int, byte, float*, void> UniformMatrix4fv;
    public static delegate* unmanaged<uint, int*, void> GetIntegerv;
    public static delegate* unmanaged<uint, uint, uint*, void> GetQueryObjectuiv;
#pragma warning restore CS0649

    /// <summary>
    /// Parts of renderer names, compared without regard to case, that stand for drawing by the
    /// processor.
    /// </summary>
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swiftshader", "swrast", "basic render"];

    /// <summary>
    /// Set as the last step of Load. If loading throws, it stays false and the next look at IsReady
    /// tries again.
    /// </summary>
    private static bool _isLoaded;

    /// <summary>Whether OpenGL can be used. False without a window; nothing is then drawn.</summary>
    public static bool IsReady
    {
        get
        {
            // Raylib looks up its functions while it opens the window, so loading any earlier
            // would copy null pointers. After the first success the window isn't checked again.
            if (!_isLoaded && Raylib.IsWindowReady())
                Load();
            return _isLoaded;
        }
    }

    /// <summary>Whether the processor does the drawing, because there is no graphics card.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>
    /// Makes a single object with one of the Gen functions, such as GenBuffers. The pointer is read
    /// when the argument is passed, so Load must have run by then.
    /// </summary>
    public static uint New(delegate* unmanaged<int, uint*, void> make)
    {
        uint id;
        make(1, &id);
        return id;
    }

    public static void Delete(delegate* unmanaged<int, uint*, void> delete, uint id)
    {
        // OpenGL uses 0 for no object, so an id that was never created can be passed.
        if (id != 0)
            delete(1, &id);
    }

    private static void Load()
    {
        // Resolved by the rules of the Raylib assembly, so this finds the same library that it
        // uses itself.
        nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
        foreach (FieldInfo field in typeof(Gl).GetFields(BindingFlags.Static | BindingFlags.Public))
        {
            // The constants are public static fields too and are skipped here. Some runtimes
            // report function pointers as nint in reflection, so that type is accepted as well.
            if (!field.FieldType.IsFunctionPointer && field.FieldType != typeof(nint))
                continue;
            // The constant CullFace already takes that name, so the function's field is called
            // CullFaceMode and is translated back.
            string name = field.Name == nameof(CullFaceMode) ? "CullFace" : field.Name;
            // The export is a variable that holds the function's address, not the function itself,
            // so it is read once more.
            nint pointer = *(nint*)NativeLibrary.GetExport(library, "glad_gl" + name);
            field.SetValue(null, pointer);
        }
        // Works only after the loop, which has filled GetString. If no name comes back, the empty
        // text matches nothing and a graphics card is assumed.
        string renderer = Marshal.PtrToStringUTF8((nint)GetString(Renderer)) ?? "";
        IsSoftware = SoftwareRenderers.Any(name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));
        _isLoaded = true;
    }
}
