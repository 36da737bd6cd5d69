using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>The kart lights up when it is hit.</summary>
public sealed class KartAnimation : KartElement
{
    /// <summary>Enough to be felt; the player still has to see his kart.</summary>
    private const float Flash = 0.2f;

    private KartMarkup _markup = null!;

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _markup = behaviour.Markup;

    public void OnDamage() => _markup.Visual.Flash(Flash);
}
