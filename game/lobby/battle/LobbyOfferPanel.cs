using Core.Client.Context;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Buttons on the main tab for important offers of the shop.</summary>
public sealed class LobbyOfferPanel : Component
{
    private readonly List<LobbyOfferPanelItem> _items = [];
    private IClientContext _context = null!;

    /// <summary>Creates a button below the panel.</summary>
    public Func<UIObject, LobbyOfferPanelItem> Template { get; set; } = null!;

    public SceneObject Background { get; set; } = null!;

    public void Setup(IClientContext context)
    {
        _context = context;
        var shop = context.GetGlobal<ShopModule>();
        List<ShopConfig> offers =
            [.. shop.GetItems(ShopSectionId.Special).Concat(shop.GetItems(ShopSectionId.Progress)).Where(config => config.OnMainScreen)];
        SetupItems(offers);
        Background.IsActive = offers.Count > 0;
    }

    public void SetupItems(List<ShopConfig> configs)
    {
        foreach (LobbyOfferPanelItem item in _items.Where(item => !configs.Contains(item.Config)).ToList())
        {
            _items.Remove(item);
            item.Object.Destroy();
        }
        foreach (ShopConfig config in configs.Where(config => _items.All(item => item.Config != config)))
        {
            LobbyOfferPanelItem item = Engine.Template.Make(() => Template((UIObject)Object));
            item.Setup(_context, config);
            _items.Add(item);
        }
    }
}
