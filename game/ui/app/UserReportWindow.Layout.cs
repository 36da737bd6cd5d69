using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class UserReportWindow
{
    protected override void Build()
    {
        var popup = new Popup("[report_window_title]") { Y = 252 };
        var message = new Field("", height: 670) { Name = "message" };
        var email = new Field("", height: 160) { Name = "email" };
        var send = new CapButton("[report_window_send]", Cap.Yellow, CapSize.Confirm) { Name = "send", Icon = "mail" };
        var fill = new CapButton("[report_window_send]", Cap.Yellow, CapSize.Confirm) { Name = "send_disabled", Icon = "mail", IsOff = true };
        popup.Content.Add([
            new Caption("[report_window_message]", Letters.Row) { Align = Align.Left },
            message,
            new Caption("[report_window_email]", Letters.Row) { Align = Align.Left },
            email,
            send,
            fill,
        ]);
        Content.Add([new Shade(), popup]);
        Object.Add<WindowRegularTweenAnimator>();
        message.Add<UserReportAnchor>(anchor => anchor.Target = message.Rect);

        (_buttonClose, _buttonSubmitEnabled, _buttonSubmitDisabled) = (popup.Close.Button, send.Button, fill.Button);
        (_inputFieldMessage, _inputFieldEmail) = (message.Input, email.Input);
    }
}
