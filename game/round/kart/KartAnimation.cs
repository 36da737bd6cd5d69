using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>Lights the kart up when it is hit.</summary>
public sealed class KartAnimation : KartElement
{
    /// <summary>The strength of the flash: visible, but the player can still see the kart.</summary>
    private const float Flash = 0.2f;

    private KartMarkup _markup = null!;

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _markup = behaviour.Markup;

    public void OnDamage() => _markup.Visual.Flash(Flash);
}
