using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyHangarUnlockWindow
{
    private const float CardWidth = 474;

    protected override void Build()
    {
        CapSize size = CapSize.L with { Height = 194, Letters = Letters.Outlined(104, 14, 8), Icon = 110 };
        var price = new Price("gem", "0", size.Letters, size.Icon);
        var buy = new CapButton("", Cap.Green, size) { Name = "buy", Width = 612, Content = { price } };
        var description = new Paper(" ", Letters.Reading with { Size = 60 }) { Caption = { Align = Align.Center } };
        // Narrow enough that the last line has more than one word.
        description.Padding = description.Padding with { Left = 130, Right = 130 };
        _container = new UIObject("vehicle") { Size = new(CardWidth) };
        Content.Add([
            new Shade(),
            new Popup("[lobby_hangar_unlock_window_title]", 1128) { Align = Align.Center, Content = { Centred(_container), description, Centred(buy) } },
        ]);
        Object.Add<WindowRegularTweenAnimator>();
        _labelDescription = description.Caption.Label;
        _buttonBuy = buy.Add<BuyButton>(button => button.Label = price);
    }

    private static Row Centred(UIObject thing) => new() { Content = { thing } };
}
