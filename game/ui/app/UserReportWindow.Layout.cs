/*
 * Builds the report form: two text fields and two send buttons, of which CheckForm keeps one
 * active at a time. The enabled button starts Submit; the other calls TellWhatIsMissing, so that a
 * press on an incomplete form still gets an answer.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class UserReportWindow
{
    protected override void Build()
    {
        Field message = new("", height: 670) { Name = "message" }, email = new("", height: 160) { Name = "email" };
        // The anchor needs its target before its OnCreated runs, which takes the field's height as
        // the largest it may have.
        message.Add<UserReportAnchor>(anchor => anchor.Target = message.Rect);
        (_inputFieldMessage, _inputFieldEmail) = (message.Input, email.Input);
        // CheckForm uses both send buttons, so the texts mustn't change before these are created
        // below.
        _inputFieldMessage.Changed += _ => CheckForm();
        _inputFieldEmail.Changed += _ => CheckForm();
        Content.Add([
            new Shade(),
            new Popup("[report_window_title]")
            {
                Y = 252,
                Content =
                {
                    new Caption("[report_window_message]", Letters.Row) { Align = Align.Left },
                    message,
                    new Caption("[report_window_email]", Letters.Row) { Align = Align.Left },
                    email,
                    (_buttonSubmitEnabled = new CapButton("[report_window_send]", Cap.Yellow, CapSize.Confirm)
                    {
                        Name = "send", Icon = "mail", Clicked = () => Submit().Forget(),
                    }),
                    (_buttonSubmitDisabled = new CapButton("[report_window_send]", Cap.Yellow, CapSize.Confirm)
                    {
                        Name = "send_disabled", Icon = "mail", IsOff = true, Clicked = TellWhatIsMissing,
                    }),
                },
            },
        ]);
    }
}
