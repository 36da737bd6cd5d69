using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>The kart lights up when it is hit.</summary>
public sealed class KartAnimation : KartElement
{
    private KartMarkup _markup = null!;

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _markup = behaviour.Markup;

    public override void Reset()
    {
    }

    public void OnDamage() => _markup.Visual.Flash();
}
