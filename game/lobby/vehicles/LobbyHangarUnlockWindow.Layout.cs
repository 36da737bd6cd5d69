/*
 * Builds the popup's controls once and leaves three of them in fields, so it has to run before
 * OnShow, which fills them with the vehicle's card, name and price. The buy button reports back
 * through OnBought or SwitchToShop.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyHangarUnlockWindow
{
    /// <summary>
    /// OnShow passes the same width to the card it creates, so the card and its container stay
    /// equally wide.
    /// </summary>
    private const float CardWidth = 474;

    protected override void Build()
    {
        CapSize size = CapSize.L with { Height = 194, Letters = Letters.Outlined(104, 14, 8), Icon = 110 };
        _buttonBuy = new BuyButton(Context, Source.VehicleUnlock, new Price("gem", "0", size.Letters, size.Icon), size)
        {
            Name = "buy", Width = 612, Bought = OnBought, TooDear = SwitchToShop,
        };
        _description = new Paper(" ", Letters.Reading with { Size = 60 }) { Caption = { Align = Align.Center } };
        // Narrow enough that the last line has more than one word.
        _description.Padding = _description.Padding with { Left = 130, Right = 130 };
        _container = new UIObject("vehicle") { Size = new(CardWidth) };
        Content.Add([
            new Shade(),
            new Popup("[lobby_hangar_unlock_window_title]", 1128)
            {
                Align = Align.Center, Content = { Centred(_container), _description, Centred(_buttonBuy) },
            },
        ]);
    }

    private static Row Centred(UIObject thing) => new() { Content = { thing } };
}
