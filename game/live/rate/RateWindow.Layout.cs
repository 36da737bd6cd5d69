using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Rate;

public sealed partial class RateWindow
{
    protected override void Build()
    {
        var background = new Shade();
        var popup = new Popup("[rate_window_title]") { Y = 560, Spacing = 44 };
        var text = new Paper(" ", Letters.Reading with { Size = 60 }) { Height = 250, Caption = { Align = Align.Center } };
        _stars = new RateWindowStars();
        _buttonContinue = Main("[rate_window_continue]", Cap.Yellow, "continue");
        _buttonRate = Main(Config.GooglePlay.Length > 0 ? "[rate_window_rate]" : "[rate_window_done]", Cap.Yellow, "rate");
        _buttonSupport = Main("[rate_window_support]", Cap.Blue, "support");
        _buttonSupport.Icon = "headset";
        _buttonLater = new CapButton("[rate_window_later]", Cap.Steel) { Name = "later", Grow = 1 };
        _buttonNever = new CapButton("[rate_window_never]", Cap.Steel) { Name = "never", Grow = 1 };
        popup.Content.Add([
            _stars, text, _buttonContinue, _buttonRate, _buttonSupport,
            new Row { Spacing = 30, Content = { _buttonLater, _buttonNever } },
        ]);
        Content.Add([background, popup]);
        Object.Add<WindowRegularTweenAnimator>();
        _buttonBackground = background.Add<Button>();
        (_buttonClose, _labelMain) = (popup.Close.Button, text.Caption.Label);

        static CapButton Main(string text, Cap paint, string name) => new(text, paint, CapSize.Go) { Name = name };
    }
}
