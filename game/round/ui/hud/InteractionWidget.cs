using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;

namespace Game.Client.Round;

/// <summary>
/// The pause button, and the screen over a ride that waits for the player's finger. A player who only taps instead of holding is
/// reminded once.
/// </summary>
public sealed partial class InteractionWidget : Component
{
    /// <summary>Windows that stop the ride while they are open.</summary>
    private static readonly Type[] ModalWindows =
    [
        typeof(RoundPauseWindow), typeof(RoundRevivalWindow), typeof(RoundResultWindow),
        typeof(RoundCheatWindow), typeof(RoundLevelUpWindow), typeof(RoundLotteryWindow),
    ];

    /// <summary>
    /// The reminder to hold the finger appears when the kart has stood still for this many seconds, and the speed that counts as
    /// standing.
    /// </summary>
    private const float Patience = 1, AtRest = 0.5f;

    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext(IsGlobal = true)] private readonly UIModule _uiGlobalModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly InputModule _inputModule = null!;
    [FromContext] private readonly RoundTutorialModule _roundTutorialModule = null!;
    private Image _imagePauseBackground = null!;
    private UIObject _buttonPause = null!;
    private UIObject _containerPause = null!;
    private UIObject _hint = null!;
    private float _restTime;
    private bool _isPause;
    private bool _isTutorial;
    private int _resumeCounter;

    public void ShowPause()
    {
        _isPause = true;
        ApplyBackground();
        FollowWindows();
    }

    public void HidePause()
    {
        _isPause = false;
        _restTime = 0;
        _containerPause.IsActive = false;
        ShowHint(false);
    }

    public void ShowPauseButton() => _buttonPause.IsActive = true;

    public void HidePauseButton() => _buttonPause.IsActive = false;

    /// <summary>Darkens the ride as before the first one of all, until the player drives on.</summary>
    public void ToggleTutorial()
    {
        _isTutorial = true;
        ApplyBackground();
    }

    /// <summary>For a button that repairs the kart.</summary>
    public void OnButtonRestart() => _liveModule.ReviveHero();

    protected override void OnUpdated()
    {
        if (_isPause)
            FollowWindows();
        else if (_liveModule.IsStarted)
            WatchDriver();
    }

    private void FollowWindows()
    {
        // When the ride is over, there is nothing to steer.
        bool isFree = _liveModule is { IsAlive: true, IsCompleted: false };
        foreach (Type window in ModalWindows)
            isFree &= !_uiModule.Manager.IsWindowOpened(window);
        _containerPause.IsActive = isFree;
        // No reminder if the wheel of fortune is about to open: it would only be visible for a moment.
        ShowHint(isFree && (_isTutorial || !_uiGlobalModule.Creator.ManualBlocker.IsActive));
    }

    private void WatchDriver()
    {
        bool isAtRest = _liveModule is { IsAlive: true, IsCompleted: false }
            && !_inputModule.IsPressed && _heroModule.Kart.Dynamics.Speed < AtRest;
        _restTime = isAtRest ? _restTime + Time.Delta : 0;
        ShowHint(_restTime > Patience);
    }

    private void ShowHint(bool isShown)
    {
        if (_hint.IsActive == isShown)
            return;
        _hint.IsActive = isShown;
        Tween.KillAll(_finger);
        _finger.Position = FingerLeft;
        if (isShown)
            _finger.MoveTo(FingerRight, FingerTime).Ease(Ease.InOutSine).Loops(-1, yoyo: true).Real();
    }

    private void ApplyBackground() => _imagePauseBackground.Alpha = _isTutorial ? TutorialAlpha : NormalAlpha;

    private void OnButtonResume()
    {
        if (_resumeCounter++ == 0)
            new AnalyticsEvent.RoundJoystickUse().Launch();
        _isTutorial = false;
        _liveModule.Resume();
    }

    private void OnButtonPause()
    {
        // The ride has just ended and is about to show its result.
        if (!_liveModule.IsAlive || _liveModule.IsCompleted)
            return;
        _liveModule.Pause();
        _uiModule.Show<RoundPauseWindow>();
    }
}
