using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A button that opens the shop at one offer.</summary>
public sealed class LobbyOfferPanelItem : Component
{
    [FromContext] private readonly LobbyLifecycleModule _lobbyLifecycleModule = null!;

    public CapButton Button { get; set; } = null!;

    /// <summary>The pictures of the offers, by the number in an offer's id.</summary>
    public IReadOnlyList<Sprite?> Icons { get; set; } = [];

    public ShopConfig Config { get; private set; } = null!;

    public void Setup(IClientContext context, ShopConfig config)
    {
        context.Fill(this);
        Config = config;
        if (config.IconIndex >= 0 && config.IconIndex < Icons.Count)
            Button.IconSprite = Icons[config.IconIndex];
    }

    protected override void OnCreated() => Button.Clicked = () => _lobbyLifecycleModule.SwitchToShop(Config);
}
