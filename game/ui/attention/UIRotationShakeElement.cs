using Core.Client.UI;
using Engine;

namespace Game.Client.UI;

/// <summary>Swings an element to and fro like a bell, then lets it rest.</summary>
public sealed class UIRotationShakeElement : AttentionElement
{
    public UIRotationShakeElement() => Sleep = 1.5f;

    public Ease Ease { get; set; } = Ease.InOutSine;

    public float Angle { get; set; } = 10;

    public float Time { get; set; } = 0.1f;

    /// <summary>How often it swings before each rest.</summary>
    public int Count { get; set; } = 3;

    /// <summary>Whether the element is larger while it swings.</summary>
    public bool IsScale { get; set; }

    public override void Stop()
    {
        base.Stop();
        if (IsScale)
            Thing.Scale = 1;
    }

    protected override async Task Move(CancellationToken token)
    {
        for (int i = 0; i < Count; i++)
        {
            Grow(1.2f);
            await Turn(-Angle);
            await Turn(Angle);
        }
        Grow(1);
        await Turn(0);

        Task Turn(float angle) => Thing.TurnTo(angle, Time).Ease(Ease).Real().ToTask(token);

        void Grow(float scale)
        {
            if (IsScale)
                Thing.ScaleTo(scale, 0.2f).Ease(Ease.OutBack).Real();
        }
    }
}
