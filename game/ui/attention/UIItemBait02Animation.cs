using Core.Client.UI;
using Engine;

namespace Game.Client.UI;

/// <summary>Lets an element grow and tremble to attract attention, then shrink back.</summary>
public sealed class UIItemBait02Animation : AttentionElement
{
    public Ease Ease { get; set; } = Ease.InOutSine;

    /// <summary>The scales of the animation, and the seconds to reach each.</summary>
    public (float Scale, float Time)[] Steps { get; set; } = [(1.2f, 0.2f), (1.05f, 0.12f), (1.1f, 0.1f), (1, 0.2f), (0.9f, 1)];

    public override void Stop()
    {
        base.Stop();
        Thing.Scale = 1;
    }

    protected override async Task Move(CancellationToken token)
    {
        for (int i = 0; i < Steps.Length; i++)
            await Thing.ScaleTo(Steps[i].Scale, Steps[i].Time).Ease(i is 0 or 2 ? Ease.OutBack : Ease).Real().ToTask(token);
    }
}
