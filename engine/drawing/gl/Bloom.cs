/*
 * Extracts the bright parts of a picture into a small target, then blurs them into three levels,
 * each half as high as the one before. Draw must run before Bind, which offers the levels to the
 * final shader on units 1 to 3. The caller turns off blending and the depth test, and passes the
 * function that fills the bound target.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>Adds a glow around very bright parts of the picture. It looks the same at any resolution.</summary>
internal sealed unsafe class Bloom
{
    private static readonly float[] Spread = [0.9f, 1.4f, 2.2f];

    private readonly ShaderProgram _bright = new("screen", "bright"), _blur = new("screen", "blur");
    private readonly Target?[] _levels = new Target?[3], _helpers = new Target?[3];

    public void Draw(Target picture, float limit, Action fill)
    {
        Gl.ActiveTexture(Gl.Texture0);
        // The heights are 300, 150 and 75 whatever the size of the picture, so the glow covers the
        // same share of it.
        for (int i = 0, height = 300; i < 3; i++, height /= 2)
        {
            int width = Math.Max(1, height * picture.Width / picture.Height);
            // Heights are fixed, so only the width can change: a picture of 1920 by 1080 gives
            // 533. A missing level compares as null and is created.
            if (_levels[i]?.Width != width)
            {
                _levels[i]?.Release();
                _helpers[i]?.Release();
                _levels[i] = new Target(width, height, Gl.R11G11B10F);
                _helpers[i] = new Target(width, height, Gl.R11G11B10F);
            }
        }

        _levels[0]!.Bind();
        _bright.Use();
        _bright.Set("picture", 0);
        _bright.Set("limit", limit);
        _bright.Set("step_size", new Vector2(0.25f / _levels[0]!.Width, 0.25f / _levels[0]!.Height));
        Gl.BindTexture(Gl.Texture2D, picture.Color);
        fill();

        _blur.Use();
        _blur.Set("picture", 0);
        for (int i = 0; i < 3; i++)
        {
            // Level 0 is blurred in place, and the others start from the finer level before them.
            // The helper takes the horizontal pass, because a target can't be read while it is
            // written.
            Target level = _levels[i]!, helper = _helpers[i]!, source = _levels[Math.Max(0, i - 1)]!;
            _blur.Set("spread", Spread[i]);
            Pass(source, helper, new Vector2(1f / level.Width, 0));
            Pass(helper, level, new Vector2(0, 1f / level.Height));
        }

        void Pass(Target from, Target to, Vector2 way)
        {
            to.Bind();
            _blur.Set("way", way);
            Gl.BindTexture(Gl.Texture2D, from.Color);
            fill();
        }
    }

    public void Bind(ShaderProgram shader)
    {
        shader.Set("bloom_fine", 1);
        shader.Set("bloom_middle", 2);
        shader.Set("bloom_wide", 3);
        for (uint i = 0; i < 3; i++)
        {
            Gl.ActiveTexture(Gl.Texture0 + 1 + i);
            Gl.BindTexture(Gl.Texture2D, _levels[i]!.Color);
        }
    }

    public void Release()
    {
        for (int i = 0; i < 3; i++)
        {
            _levels[i]?.Release();
            _helpers[i]?.Release();
            _levels[i] = _helpers[i] = null;
        }
    }
}
