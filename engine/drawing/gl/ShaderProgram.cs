/*
 * Builds a program from two shader files and gives access to its uniforms. The constructor
 * compiles both, links them and ties the uniform block "World" to binding point 0; a missing file
 * or a compile or link error throws. Afterwards call Use before Set, because the uniform calls act
 * on the program in use.
 */
using System.Numerics;
using System.Text;

namespace Engine.Drawing;

/// <summary>
/// A vertex and a fragment shader from resources/Shaders. The numbers of <see cref="Shading"/> and the shared file "world.glsl" are
/// put in front of each.
/// </summary>
internal sealed unsafe class ShaderProgram
{
    private readonly Dictionary<string, int> _places = [];
    private readonly uint _program;

    /// <summary>
    /// The text in "between" reaches only the fragment shader, after the shared text, while
    /// "defines" goes into both. Passing "shared" replaces world.glsl.
    /// </summary>
    public ShaderProgram(string vertex, string fragment, string defines = "", string between = "", string? shared = null)
    {
        shared ??= Resources.ReadText("Shaders/world.glsl")!;
        uint first = Compile(Gl.VertexShader, vertex + ".vert", shared, defines);
        uint second = Compile(Gl.FragmentShader, fragment + ".frag", shared + between, defines);
        _program = Gl.CreateProgram();
        Gl.AttachShader(_program, first);
        Gl.AttachShader(_program, second);
        Gl.LinkProgram(_program);
        int linked;
        Gl.GetProgramiv(_program, Gl.LinkStatus, &linked);
        if (linked == 0)
            throw new InvalidOperationException($"{vertex} with {fragment}: {Read(Gl.GetProgramInfoLog, _program)}");
        // The linked program no longer needs them; OpenGL keeps attached shaders until the program
        // itself goes.
        Gl.DeleteShader(first);
        Gl.DeleteShader(second);
        fixed (byte* name = "World\0"u8)
        {
            // The largest uint is OpenGL's answer for a block that the program doesn't have, which
            // is allowed here.
            uint block = Gl.GetUniformBlockIndex(_program, name);
            if (block != uint.MaxValue)
                Gl.UniformBlockBinding(_program, block, 0);
        }
    }

    public void Use() => Gl.UseProgram(_program);

    public int Find(string name)
    {
        if (!_places.TryGetValue(name, out int place))
        {
            fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
                place = Gl.GetUniformLocation(_program, text);
            // A name the program doesn't use gives -1, which is stored too, so it is asked for
            // only once. OpenGL ignores values set at -1.
            _places[name] = place;
        }
        return place;
    }

    public void Set(string name, int value) => Gl.Uniform1i(Find(name), value);

    public void Set(string name, float value) => Gl.Uniform1f(Find(name), value);

    public void Set(string name, Vector2 value) => Gl.Uniform2f(Find(name), value.X, value.Y);

    public void Set(string name, Vector4 value) => Gl.Uniform4f(Find(name), value.X, value.Y, value.Z, value.W);

    public void Set(string name, in Matrix4x4 value)
    {
        // Without transposing, OpenGL reads the rows in memory as columns, which turns the row
        // vector convention of System.Numerics into the column vectors usual in GLSL.
        fixed (float* numbers = &value.M11)
            Gl.UniformMatrix4fv(Find(name), 1, 0, numbers);
    }

    private static uint Compile(uint kind, string file, string shared, string defines)
    {
        string body = Resources.ReadText("Shaders/" + file) ?? throw new FileNotFoundException($"no shader {file}");
        byte[] source = Encoding.UTF8.GetBytes($"#version 330 core\n{defines}\n{Shading.ForShaders}{shared}\n#line 1\n{body}\0");
        uint shader = Gl.CreateShader(kind);
        fixed (byte* text = source)
            Gl.ShaderSource(shader, 1, &text, null);
        Gl.CompileShader(shader);
        int compiled;
        Gl.GetShaderiv(shader, Gl.CompileStatus, &compiled);
        return compiled != 0 ? shader : throw new InvalidOperationException($"{file}: {Read(Gl.GetShaderInfoLog, shader)}");
    }

    private static string Read(delegate* unmanaged<uint, int, int*, byte*, void> log, uint of)
    {
        byte* text = stackalloc byte[4096];
        int length;
        // Messages beyond the 4096 bytes are cut off. The length returned excludes the closing
        // zero.
        log(of, 4096, &length, text);
        return Encoding.UTF8.GetString(text, length);
    }
}
