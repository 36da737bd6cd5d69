using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class DocumentWindow
{
    protected override void Build()
    {
        var text = new Paper(" ", Letters.Reading with { Size = 56 }) { Padding = new(56, 60) };
        var popup = new Popup(" ") { Y = 100, Content = { text } };
        Content.Add([new Shade(), popup]);
        Object.Add<WindowRegularTweenAnimator>();
        (_popup, _buttonClose, _labelText) = (popup, popup.Close.Button, text.Caption.Label);
    }
}
