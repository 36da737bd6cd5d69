/*
 * Runs the rating dialogue as three pages of one window. Show stores the question and opens page
 * 0; pressing a star leads to page −1 or 1, and the buttons there end the dialogue. ShowState sets
 * up each page from its config, and the answers that end the dialogue go through Close, which
 * saves, reports and hides.
 */
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Analytics;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Rate;

/// <summary>
/// Asks the player for a rating in stars. After many stars he can rate the game publicly, after few he can write to the
/// developers.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class RateWindow : Window
{
    /// <summary>
    /// The least number of stars that counts as many: 4 and 5 lead to page 1, fewer to page −1.
    /// </summary>
    private const int ManyStars = 4;

    [FromContext] private readonly RateModule _rateModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private CloseKey _buttonClose = null!;
    private CapButton _buttonRate = null!;
    private CapButton _buttonContinue = null!;
    private CapButton _buttonLater = null!;
    private CapButton _buttonSupport = null!;
    private CapButton _buttonNever = null!;
    private Caption _labelMain = null!;
    private RateWindowStars _stars = null!;
    private RateScheduleConfig _configSchedule = null!;
    private RateWindowConfig _configWindow = null!;

    /// <summary>
    /// The question must be stored first, because ShowState reads the page's config from it.
    /// </summary>
    public void Show(RateScheduleConfig schedule)
    {
        _configSchedule = schedule;
        _stars.UpdateStars(schedule.DefaultStars, true);
        ShowState(0);
    }

    protected override void OnShow(IWindowArgs? args) => Show(((RateWindowArgs)args!).Config);

    /// <summary>Shows one page of the window.</summary>
    /// <param name="state">−1 after few stars, 1 after many, 0 before the rating.</param>
    private void ShowState(int state)
    {
        // RateModule opens this window only after IsValid has found the configs of all three
        // pages, so null isn't expected here.
        _configWindow = _rateModule.GetWindowStateConfig(_configSchedule, state)!;
        _buttonClose.IsActive = _configWindow.IsCloseButtonActive;
        _buttonRate.IsActive = _configWindow.IsRateUsButtonActive;
        _buttonContinue.IsActive = _configWindow.IsContinueButtonActive;
        _buttonLater.IsActive = _configWindow.IsLaterButtonActive;
        _buttonSupport.IsActive = _configWindow.IsSupportButtonActive;
        _buttonNever.IsActive = _configWindow.IsNeverShowButtonActive;
        _labelMain.Text = _localizationModule.Translate(_configWindow.MainText);
        // On page 0 the player must press a star first.
        _buttonContinue.IsOff = state == 0;
    }

    /// <summary>
    /// The stars stay clickable, so the player can change the rating and switch between the two
    /// later pages.
    /// </summary>
    private void HandleStarClick(int count)
    {
        _stars.UpdateStars(count, true);
        ShowState(count < ManyStars ? -1 : 1);
    }

    /// <summary>
    /// The answers Never, RateUs and Support also make RateModule stop asking other questions.
    /// </summary>
    private void Close(RateResultType result)
    {
        _rateModule.SaveRateResult(_configSchedule, result);
        new AnalyticsEvent.RateResult(_configSchedule, _stars.GetStarsCount(), result).Launch();
        DirectlyHide();
    }

    private void OnButtonClose()
    {
        // Taps beside the window arrive here too, even while the close button is hidden.
        if (_configWindow.IsCloseButtonActive)
            Close(RateResultType.Close);
    }

    /// <summary>Takes the chosen stars as the answer.</summary>
    private void OnButtonContinue()
    {
        // Saved without hiding the window; a later answer is saved for the same RateId through
        // Close.
        _rateModule.SaveRateResult(_configSchedule, RateResultType.Continue);
        HandleStarClick(_stars.GetStarsCount());
    }

    private void OnButtonRate()
    {
        // The answer is saved before the link is opened.
        Close(RateResultType.RateUs);
        if (Config.GooglePlay.Length > 0)
            GameServices.System.OpenLink(Config.GooglePlay);
    }

    private void OnButtonSupport()
    {
        Close(RateResultType.Support);
        UIModule.Show<UserReportWindow>();
    }
}
