/*
 * Plays one finger, touch 1, on a fresh canvas: each step sets the input and then runs frames, so
 * that the engine notices it. Press has to come before Move, which starts from where the finger
 * is.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Tests.Engine;

namespace Tests.UI;

/// <summary>Base of tests that put interface elements onto a canvas and touch them.</summary>
public abstract class UITest : EngineTest
{
    protected UITest() => Root = Canvas.Make("canvas");

    protected UIObject Root { get; }

    protected void Press(RectTransform rect)
    {
        Input.SetTouch(1, rect.ScreenCenter);
        Frames();
    }

    protected void Move(Vector2 to, int frames = 10)
    {
        Vector2 from = Input.Touches[0].Position;
        // Counting from 1 makes the last step land exactly on the target.
        for (int i = 1; i <= frames; i++)
        {
            Input.SetTouch(1, Vector2.Lerp(from, to, i / (float)frames));
            Frames();
        }
    }

    protected void Release()
    {
        Input.EndTouch(1);
        Frames();
    }

    protected void Tap(RectTransform rect)
    {
        Press(rect);
        Release();
    }
}
