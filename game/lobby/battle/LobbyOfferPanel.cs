/*
 * Keeps a row of shop buttons in step with the offers marked for the main screen. ReDraw compares
 * the current offers with the buttons it has, removes the outdated and adds the missing ones.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>Buttons on the main tab that open the shop at its important offers.</summary>
public sealed class LobbyOfferPanel : Row
{
    /// <summary>
    /// An entry and its button in Content must come and go together, because ReDraw takes the keys
    /// as the list of what is shown.
    /// </summary>
    private readonly Dictionary<ShopConfig, IconButton> _buttons = [];
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    [FromContext] private readonly ShopModule _shopModule = null!;

    public LobbyOfferPanel(IClientContext context)
    {
        context.Fill(this);
        (Name, Spacing, Padding) = ("offers", 42, Art.Surface("tray")?.Pad ?? default);
        Content.Add(new Surface("tray"));
    }

    public void ReDraw()
    {
        List<ShopConfig> offers =
            [.. _shopModule.GetItems(ShopSectionId.Special)
                .Concat(_shopModule.GetItems(ShopSectionId.Progress))
                .Where(offer => offer.OnMainScreen)];
        // ToArray makes a copy first, because the loop removes entries from the dictionary it
        // reads.
        foreach (ShopConfig old in _buttons.Keys.Except(offers).ToArray())
        {
            _buttons[old].Destroy();
            _buttons.Remove(old);
        }
        foreach (ShopConfig offer in offers.Except(_buttons.Keys).ToArray())
            Content.Add(_buttons[offer] = MakeButton(offer));
        // Without offers the whole row is hidden, so no empty tray remains.
        IsActive = offers.Count > 0;
    }

    private IconButton MakeButton(ShopConfig offer) =>
        new(ShopSpecialItemWidget.GetIcon(offer), Cap.Sunset, CapSize.Side with { Height = 222, Icon = 172 })
        {
            Name = "offer", Clicked = () => _lifecycleModule.SwitchToShop(offer),
        };
}
