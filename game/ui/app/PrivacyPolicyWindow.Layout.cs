using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class PrivacyPolicyWindow
{
    protected override void Build()
    {
        var accept = new CapButton("[privacy_window_accept]", Cap.Yellow, CapSize.Confirm) { Name = "accept" };
        CapButton privacy = Link("privacy", "[privacy_window_privacy]"), terms = Link("doc", "[privacy_window_terms]");
        var frame = new Frame("[privacy_window_title]", 92) { Y = -180, Name = "window", Width = 1200, CatchesTouches = true };
        frame.Content.Add([
            new UIObject("shield") { Height = 290, Content = { new Picture("privacy", 300) } },
            new Paper("[privacy_window_description]", Letters.Reading with { Size = 60 }) { Caption = { Align = Align.Center }, Padding = new(64, 84) },
            new Row { Spacing = 36, Content = { privacy, terms } },
            accept,
        ]);
        Content.Add([new Shade(), frame]);
        Object.Add<WindowRegularTweenAnimator>();
        (_buttonAccept, _buttonPrivacyLink, _buttonTermsLink) = (accept.Button, privacy.Button, terms.Button);
    }

    private static CapButton Link(string icon, string text) => new(text, Cap.Blue, CapSize.S with { Height = 156, Letters = Letters.Outlined(60, 8, 4), Icon = 92 }) { Icon = icon, Width = 510 };
}
