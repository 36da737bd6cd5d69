/*
 * Checks a message and an email address and sends them as a report. OnShow empties the form and
 * begins a report; each change of a text runs CheckForm, which swaps the two send buttons. Submit
 * shows PendingWindow, waits for Send, then hides that window and tells the player the result.
 */
using Core.Client.Context;
using Core.Client.Services;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Lets the player write to the developers.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class UserReportWindow : Window
{
    [FromContext] private readonly UserModule _userModule = null!;
    [FromContext(IsGlobal = true)] private readonly UIModule _globalUI = null!;
    private CapButton _buttonSubmitEnabled = null!;
    private CapButton _buttonSubmitDisabled = null!;
    private TextInput _inputFieldMessage = null!;
    private TextInput _inputFieldEmail = null!;

    private bool HasMessage => !string.IsNullOrWhiteSpace(_inputFieldMessage.Text);

    private bool IsValid => HasMessage && RegexExtensions.IsValidEmail(_inputFieldEmail.Text);

    protected override void OnShow(IWindowArgs? args)
    {
        _inputFieldMessage.Text = _inputFieldEmail.Text = "";
        PlatformServices.FeedbackReports.Begin();
        CheckForm();
    }

    /// <summary>
    /// Called by the disabled button, which is active only while the form isn't valid. If there is
    /// a message, it must therefore be the email that fails.
    /// </summary>
    private void TellWhatIsMissing() =>
        Context.ShowMessageNotification(HasMessage ? "[notification_report_email]" : "[notification_report_please_fill]");

    private void CheckForm()
    {
        bool isValid = IsValid;
        _buttonSubmitEnabled.IsActive = isValid;
        _buttonSubmitDisabled.IsActive = !isValid;
    }

    private async Task Submit()
    {
        string email = _inputFieldEmail.Text;
        string summary = $"[{email}][{_userModule.LocalHash}] {_userModule.UserName}";
        string description = $"email={email}\n\r{_inputFieldMessage.Text}";
        _globalUI.Show<PendingWindow>();
        bool isSent = await Send(summary, description);
        _globalUI.DirectlyHide<PendingWindow>();
        Context.ShowMessageNotification(isSent ? "[notification_report_sent]" : "[notification_report_not_sent]");
        // After a failure the window stays open with its texts, so the player can try again.
        if (isSent)
            DirectlyHide();
        else
            Log.Error("report not sent");
    }

    /// <summary>
    /// Turns an exception into false, so that Submit goes on to hide PendingWindow, which would
    /// otherwise keep blocking touches.
    /// </summary>
    private static async Task<bool> Send(string summary, string description)
    {
        try
        {
            return await PlatformServices.FeedbackReports.Send(summary, description, static _ => { });
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }
}
