/*
 * Draws each frame's duration as one of 120 bars made in advance, which are reused as a ring. The
 * newest bar moves from left to right and then starts again at the left, overwriting the oldest,
 * so no objects are made while it runs.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Game.Client;

/// <summary>Shows developers the frame times of the last seconds at the lower edge of the screen.</summary>
public sealed class PerformanceGraph : Component
{
    private const int Count = 120;
    private const float UnitsPerMillisecond = 5;

    /// <summary>Longer frames have no higher bars, which would cover the buttons.</summary>
    private const float MaxMilliseconds = 40;

    private readonly List<Image> _bars = [];
    private int _next;

    public static void Make(Scene scene)
    {
        UIObject canvas = Canvas.Make("performance_graph", scene, order: 32000, isGlobal: true);
        // Touches pass through to the buttons beneath.
        canvas.Add<CanvasGroup>(group => (group.Alpha, group.CatchesTouches) = (0.6f, false));
        canvas.Add<PerformanceGraph>();
    }

    protected override void OnCreated()
    {
        Object.KeepForever();
        for (int i = 0; i < Count; i++)
        {
            var bar = new UIObject("bar", Object) { Anchor = Anchor.BottomLeft, X = i * 4, Size = new Vector2(3, 0) };
            _bars.Add(bar.Add<Image>(image => image.IsPlain = true));
        }
    }

    protected override void OnUpdated()
    {
        // Unscaled time keeps slow motion or a pause from distorting the bars. A frame of 16 ms
        // gives a green bar 80 units high; one of 50 ms is orange and cut to 40 ms, thus 200
        // units.
        float milliseconds = Time.UnscaledDelta * 1000;
        Image bar = _bars[_next];
        _next = (_next + 1) % Count;
        bar.Color = milliseconds > 20 ? Color.Hex("ea4719") : Color.Hex("a5ee63");
        bar.Rect.SizeDelta = new Vector2(3, Math.Min(milliseconds, MaxMilliseconds) * UnitsPerMillisecond);
    }
}
