using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>The kart lights up when it is hit.</summary>
public sealed class KartAnimation : KartElement
{
    private const float FlashTime = 0.1f;

    private KartMarkup _markup = null!;
    private Tween? _flash;

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _markup = behaviour.Markup;

    public override void Reset()
    {
    }

    /// <summary>Starts over with each hit.</summary>
    public void OnDamage()
    {
        _flash?.Kill();
        _markup.Flash = 0;
        _flash = Tween.To(() => _markup.Flash, flash => _markup.Flash = flash, 1, FlashTime).Ease(Ease.InOutSine).Loops(2, yoyo: true).Of(_markup);
    }
}
