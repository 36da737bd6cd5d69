/*
 * Brings the interface to the screen in two stages on each call of Draw. Collect settles the
 * layout and lets CanvasTraversal fill the shared Painter with vertices, runs and masks; then
 * either ShowSoftware paints the runs row by row, or Show sends them to OpenGL between Begin and
 * HandBack. The graphics objects are made on first use and kept in static fields, so all of this
 * relies on a ready graphics context. Textures are uploaded along the way, and _isSmall, which
 * Collect sets beforehand, decides whether their largest version is left out.
 */
using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.UI;

/// <summary>Draws all canvases in front of the world, at the window's full resolution.</summary>
internal static unsafe class CanvasRenderer
{
    /// <summary>The part of its original size below which the largest version of a picture isn't needed.</summary>
    private const float Half = 0.5f;

    private static readonly Painter Painter = new();
    private static readonly Lazy<SoftwareCanvas> Software = new(() => new SoftwareCanvas(Painter));
    private static readonly Action<PaintedRows> DrawRows = rows => Software.Value.Draw(rows);
    private static readonly Lazy<ShaderProgram> Shader = new(() => new ShaderProgram("canvas", "canvas", shared: ""));
    private static uint _array, _vertices, _indices, _letters;
    /// <summary>
    /// The number of quads the index buffer has room for, and the version of the letter atlas that
    /// was last sent to the card.
    /// </summary>
    private static int _indexed, _lettersVersion;
    private static bool _isSmall;

    public static void Draw()
    {
        if (!Gl.IsReady)
            return;
        Collect();
        if (Painter.Count > 0)
            GameWindow.IsEmpty = false;
        var (x, y, width, height) = Screen.Viewport;
        // Measures y from the opposite edge of the window, since OpenGL counts from the bottom. In
        // a window 1080 high, a viewport at 100 with a height of 800 moves to 180.
        y = Screen.Window.Height - y - height;
        if (DrawingMode.IsSoftware)
            ShowSoftware(x, y, width, height);
        else if (Painter.Count > 0)
            Show(x, y, width, height);
    }

    private static void Collect()
    {
        bool wasSmall = _isSmall;
        _isSmall = Screen.PixelsPerUnit <= Half;
        // Textures uploaded while the window was small may lack their largest version, so growing
        // past the limit asks for it again. This has to follow the update of _isSmall, which
        // Upload reads.
        if (wasSmall && !_isSmall)
            Texture.Refine();
        // Takes at most one waiting texture per call, which spreads the uploads over several
        // frames.
        if (Texture.TakeReady(_isSmall) is { } ready)
            Upload(ready);
        Layout.Settle();
        Painter.Begin(Screen.PixelsPerUnit);
        CanvasTraversal.Draw(Painter);
    }

    private static void ShowSoftware(int x, int y, int width, int height)
    {
        // Textures need their sampled form before any row is painted, so this pass comes before
        // Show.
        foreach (UIRun run in Painter.Runs)
        {
            if (run.Texture is { Sampled: null })
                Upload(run.Texture);
        }
        Software.Value.Begin(width, height);
        SoftwareScreen.Show(x, y, width, height, DrawRows);
    }

    private static void Show(int x, int y, int width, int height)
    {
        Begin(x, y, width, height);
        // No mask has the index -1, so the first run sets its mask in any case. Later runs set it
        // when the index changes.
        int mask = -1;
        foreach (UIRun run in Painter.Runs)
        {
            if (run.Mask != mask)
                SetMask(Painter.Masks[mask = run.Mask], x, y, width, height);
            if (run.Texture != null)
                Bind(run.Texture);
            // Run.First and Run.Count are in quads, with six indices each, but the offset is in
            // bytes: a run that starts at quad 10 begins at byte 10 * 6 * 4 = 240.
            Gl.DrawElements(Gl.Triangles, run.Count * 6, Gl.UnsignedInt, run.First * 6 * sizeof(uint));
        }
        HandBack();
    }

    private static void Begin(int x, int y, int width, int height)
    {
        if (_array == 0)
            Prepare();
        Gl.Viewport(x, y, width, height);
        Gl.Enable(Gl.ScissorTest);
        Gl.Disable(Gl.CullFace);
        Gl.Disable(Gl.DepthTest);
        Gl.Enable(Gl.Blend);
        // Source colours are added unscaled, so they must already be multiplied by their alpha.
        Gl.BlendFunc(Gl.One, Gl.OneLessSourceAlpha);

        Gl.ActiveTexture(Gl.Texture0 + 1);
        Gl.BindTexture(Gl.Texture2D, _letters);
        // The atlas is sent again when its version has changed. It has a single level, so the
        // filter must be set to one without mipmaps; with the default one the texture would be
        // incomplete.
        if (_lettersVersion != LetterAtlas.Version)
        {
            _lettersVersion = LetterAtlas.Version;
            fixed (byte* texels = LetterAtlas.Texels)
                Gl.TexImage2D(Gl.Texture2D, 0, (int)Gl.R8, LetterAtlas.Side, LetterAtlas.Side, 0, Gl.Red, Gl.UnsignedByte, texels);
            Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);
            Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        }
        // Bind works on the active unit, so unit 0 must be chosen again or pictures would replace
        // the letters on unit 1.
        Gl.ActiveTexture(Gl.Texture0);

        ShaderProgram shader = Shader.Value;
        shader.Use();
        shader.Set("screen", new Vector2(width, height));
        shader.Set("picture", 0);
        shader.Set("letters", 1);
        shader.Set("letter_sheet", new Vector2(LetterAtlas.Side, LetterAtlas.TexelsPerEm));
        shader.Set("letter_range", new Vector2(LetterAtlas.Inside + LetterAtlas.Outside, LetterAtlas.Inside));

        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        fixed (UIVertex* data = Painter.Vertices)
            Gl.BufferData(Gl.ArrayBuffer, Painter.Count * sizeof(UIVertex), data, Gl.Stream);
        // Four vertices make a quad. The indices are the same for any content, so they are rebuilt
        // when there are more quads than before, not on each call.
        if (_indexed < Painter.Count / 4)
            AddIndices(Painter.Count / 4);
    }

    private static void Prepare()
    {
        _array = Gl.New(Gl.GenVertexArrays);
        _vertices = Gl.New(Gl.GenBuffers);
        _indices = Gl.New(Gl.GenBuffers);
        _letters = Gl.New(Gl.GenTextures);
        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        // Sizes and offsets must match the memory layout of UIVertex: two floats at 0, two at 8,
        // four bytes at 16, which are scaled to 0 to 1, and four floats at 20.
        Gl.VertexAttribPointer(0, 2, Gl.Float, 0, sizeof(UIVertex), 0);
        Gl.VertexAttribPointer(1, 2, Gl.Float, 0, sizeof(UIVertex), 8);
        Gl.VertexAttribPointer(2, 4, Gl.UnsignedByte, 1, sizeof(UIVertex), 16);
        Gl.VertexAttribPointer(3, 4, Gl.Float, 0, sizeof(UIVertex), 20);
        for (uint i = 0; i < 4; i++)
            Gl.EnableVertexAttribArray(i);
    }

    /// <summary>Adds two triangles for each quad.</summary>
    private static void AddIndices(int quads)
    {
        // Rounding up to a power of two keeps rebuilding rare: 1500 quads make room for 2048, and
        // fewer than 1024 still get 1024.
        _indexed = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(1024, quads));
        var indices = new uint[_indexed * 6];
        for (uint i = 0, at = 0; i < _indexed; i++)
        {
            // Both triangles share the corners 0 and 2. Quad 1 gets 4, 5, 6 and 4, 6, 7.
            foreach (uint corner in (ReadOnlySpan<uint>)[0, 1, 2, 0, 2, 3])
                indices[at++] = i * 4 + corner;
        }
        // The vertex array remembers this binding, so _array must be bound here, as Begin has
        // done.
        Gl.BindBuffer(Gl.ElementBuffer, _indices);
        fixed (uint* data = indices)
            Gl.BufferData(Gl.ElementBuffer, indices.Length * sizeof(uint), data, Gl.Static);
    }

    private static void SetMask(in MaskShape mask, int x, int y, int width, int height)
    {
        // A pixel is inside if its middle is.
        int left = Edge(mask.Clip.X, width), right = Edge(mask.Clip.Right, width);
        int bottom = Edge(mask.Clip.Y, height), top = Edge(mask.Clip.Top, height);
        Gl.Scissor(x + left, y + bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
        Matrix3x2 m = mask.ToShape;
        // Each vector holds one column of the matrix, so a dot product with (x, y, 1) gives one
        // coordinate in the shape; the last part is half its size.
        Shader.Value.Set("shape_x", new Vector4(m.M11, m.M21, m.M31, mask.Half.X));
        Shader.Value.Set("shape_y", new Vector4(m.M12, m.M22, m.M32, mask.Half.Y));
        Shader.Value.Set("shape", new Vector2(mask.Radius, mask.Side switch { ShapeSide.Inside => 1, ShapeSide.Outside => -1, _ => 0 }));

        // For 10.5 this gives 10, as the middle of pixel 10 lies right on the edge; for 10.6 it
        // gives 11. Used for both ends, it lets neighbouring areas meet without sharing a pixel.
        static int Edge(float place, int room) => (int)Math.Clamp(MathF.Ceiling(place - 0.5f), 0, room);
    }

    private static void Bind(Texture texture)
    {
        if (texture.Id == 0)
            Upload(texture);
        Gl.BindTexture(Gl.Texture2D, texture.Id);
    }

    /// <summary>Sends a texture to the graphics card, without its largest version if the window is too small to show it.</summary>
    private static void Upload(Texture texture)
    {
        byte[][] levels = texture.TakeLevels();
        texture.IsCoarse = _isSmall && texture.IsFile && levels.Length > 1;
        // Leaving out the first level halves both sides, but never below 1: a picture of 1024 by
        // 512 starts at 512 by 256.
        int first = texture.IsCoarse ? 1 : 0, width = Math.Max(1, texture.Width >> first), height = Math.Max(1, texture.Height >> first);
        if (DrawingMode.IsSoftware)
        {
            texture.Sampled?.Dispose();
            texture.Sampled = new SampledPicture(levels.AsSpan(first), width, height, repeats: false);
            return;
        }
        if (texture.Id != 0)
            Gl.Delete(Gl.DeleteTextures, texture.Id);
        texture.Id = Mipmaps.Upload(levels[first..], width, height, Gl.Rgba8, Gl.ClampToEdge);
    }

    /// <summary>Resets the graphics state to what the window library expects.</summary>
    private static void HandBack()
    {
        Gl.BindVertexArray(0);
        Gl.BindBuffer(Gl.ArrayBuffer, 0);
        // Unit 1 is cleared before unit 0, so that unit 0 stays the active one.
        Gl.ActiveTexture(Gl.Texture0 + 1);
        Gl.BindTexture(Gl.Texture2D, 0);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, 0);
        Gl.UseProgram(0);
        Gl.Disable(Gl.ScissorTest);
        Gl.Enable(Gl.CullFace);
        Gl.BlendFunc(Gl.SourceAlpha, Gl.OneLessSourceAlpha);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }
}
