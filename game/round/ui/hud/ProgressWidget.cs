using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>How far the ride has come, on a bar whose arrows run as fast as the kart.</summary>
public sealed class ProgressWidget : Component
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    private readonly List<Image> _arrows = [];

    /// <summary>The bar, 0 to 1.</summary>
    public Slider Progress { get; set; } = null!;

    /// <summary>Its children are the arrows.</summary>
    public UIObject Arrows { get; set; } = null!;

    // Canvas units a second.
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
