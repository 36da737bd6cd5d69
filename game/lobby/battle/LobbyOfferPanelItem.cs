using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>One offer; a press leads to it.</summary>
public sealed class LobbyOfferPanelItem : Component
{
    [FromContext] private readonly LobbyLifecycleModule _lobbyLifecycleModule = null!;

    public CapButton Button { get; set; } = null!;

    /// <summary>By the offers' own numbers.</summary>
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
