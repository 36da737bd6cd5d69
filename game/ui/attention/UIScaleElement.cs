using Core.Client.UI;
using Engine;

namespace Game.Client.UI;

/// <summary>Lets an element grow and shrink like a heartbeat. When stopped it keeps its present size.</summary>
public sealed class UIScaleElement : AttentionElement
{
    public Ease Ease { get; set; } = Ease.InOutSine;

    public float Time { get; set; } = 0.5f;

    public float ScaleA { get; set; } = 1.1f;

    public float ScaleB { get; set; } = 0.9f;

    protected override async Task Move(CancellationToken token)
    {
        await Thing.ScaleTo(ScaleA, Time).Ease(Ease).Real().ToTask(token);
        await Thing.ScaleTo(ScaleB, Time).Ease(Ease).Real().ToTask(token);
    }
}
