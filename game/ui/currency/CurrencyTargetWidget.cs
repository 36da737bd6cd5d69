using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>
/// The place where flying icons arrive: a counter, or the tool box. Arrivals are shown and heard, but not each one if many come
/// together.
/// </summary>
public sealed class CurrencyTargetWidget : Component
{
    private const double Cooldown = 0.1;
    private const int Effects = 3;

    private readonly Stopwatch _cooldown = Stopwatch.StartNew();
    private readonly List<(UIObject Spark, Restartable Running)> _effects = [];
    private int _index;

    /// <summary>The icon of the counter, which reacts to arrivals. Sparks appear behind it.</summary>
    public UIObject Icon { get; private set; } = null!;

    /// <summary>Sets the icon and adds the sparks behind it.</summary>
    public void Aim(UIObject icon)
    {
        Icon = icon;
        for (int i = 0; i < Effects; i++)
        {
            var spark = new Picture(Art.Surface("spark")) { Name = "spark", IgnoresLayout = true, IsActive = false };
            spark.SetParent(icon.Parent, keepWorldPose: false);
            spark.SiblingIndex = icon.SiblingIndex;
            _effects.Add((spark, new Restartable()));
        }
    }

    public void Invoke()
    {
        if (_cooldown.ElapsedSeconds <= Cooldown)
            return;
        _cooldown.Restart();
        AudioEvent.Play(AudioType.UICurrencyApply);
        if (_effects.Count == 0)
            return;
        (UIObject spark, Restartable running) = _effects[++_index % _effects.Count];
        Flash(spark, running.Restart(Life)).Forget();
    }

    protected override void OnDisabled()
    {
        foreach ((UIObject spark, Restartable running) in _effects)
        {
            running.Cancel();
            spark.IsActive = false;
        }
    }

    private async Task Flash(UIObject spark, CancellationToken token)
    {
        spark.IsActive = true;
        spark.Rect.PlaceOn(Icon.Rect);
        spark.Scale = 0;
        await spark.ScaleTo(1, 0.4f).Ease(Ease.OutBack).Real().ToTask(token);
        spark.IsActive = false;
    }
}
