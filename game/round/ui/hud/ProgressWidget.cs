using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>A bar for the ride's progress. The arrows on it move as fast as the kart.</summary>
public sealed class ProgressWidget : Component
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    private readonly List<Image> _arrows = [];

    /// <summary>The bar, from 0 to 1.</summary>
    public Slider Progress { get; set; } = null!;

    /// <summary>The parent of the arrows.</summary>
    public UIObject Arrows { get; set; } = null!;

    // The speed of the arrows in screen units per second.
    public float ArrowSpeedMin { get; set; } = 10;

    public float ArrowSpeedMax { get; set; } = 100;

    public float ArrowAlphaMin { get; set; } = 0.5f;

    public void Setup(IClientContext context) => context.Fill(this);

    protected override void OnCreated() => Arrows.GetInChildren(_arrows, includeInactive: true);

    protected override void OnUpdated()
    {
        Progress.Value = _levelModule.Progress.Progress;
        float width = Arrows.Width;
        float step = Time.Delta * Maths.Lerp(ArrowSpeedMin, ArrowSpeedMax, Maths.Clamp01(_heroModule.Kart.Dynamics.SpeedRatio));
        foreach (Image arrow in _arrows)
        {
            var thing = (UIObject)arrow.Object;
            thing.X = thing.X + step > width ? thing.X + step - width : thing.X + step;
            arrow.Alpha = Maths.Lerp(ArrowAlphaMin, 1, Maths.Clamp01(thing.X / width));
        }
    }
}
