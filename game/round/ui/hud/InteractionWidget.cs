using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;

namespace Game.Client.Round;

/// <summary>
/// Stops the ride and lets it go on: the pause button, and the veil over a ride that waits for the player's finger. Whoever
/// only taps, and then stands there, is told once more to hold.
/// </summary>
public sealed partial class InteractionWidget : Component
{
    /// <summary>While one of these is open, nobody can drive on.</summary>
    private static readonly Type[] ModalWindows =
    [
        typeof(RoundPauseWindow), typeof(RoundRevivalWindow), typeof(RoundResultWindow), typeof(RoundCheatWindow), typeof(RoundLevelUpWindow),
        typeof(RoundLotteryWindow),
    ];

    /// <summary>A kart without a finger rolls out; after so many seconds at rest its driver seems to be lost.</summary>
    private const float Patience = 1, AtRest = 0.5f;

    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext(IsGlobal = true)] private readonly UIModule _uiGlobalModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly InputModule _inputModule = null!;
    private Image _imagePauseBackground = null!;
    private UIObject _buttonPause = null!;
    private ResumeButton _buttonResume = null!;
    private UIObject _containerPause = null!;
    private UIObject _hint = null!;
    private float _restTime;
    private bool _isPause;
    private bool _isTutorial;
    private int _resumeCounter;

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        _isTutorial = context.Get<RoundTutorialModule>()!.IsTutorial;
        ApplyBackground();
    }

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

    protected override void OnCreated()
    {
        _buttonResume.OnDown += OnButtonResume;
        _buttonPause.Get<Button>()!.Clicked += OnButtonPause;
    }

    protected override void OnUpdated()
    {
        if (_isPause)
            FollowWindows();
        else if (_liveModule.IsStarted)
            WatchDriver();
    }

    private void FollowWindows()
    {
        // A ride that is over needs no driver.
        bool isFree = _liveModule is { IsAlive: true, IsCompleted: false };
        foreach (Type window in ModalWindows)
            isFree &= !_uiModule.Manager.IsWindowOpened(window);
        _containerPause.IsActive = isFree;
        // Before a wheel of luck the hint would only flash.
        ShowHint(isFree && (_isTutorial || !_uiGlobalModule.Creator.ManualBlocker.IsActive));
    }

    private void WatchDriver()
    {
        bool isAtRest = _liveModule is { IsAlive: true, IsCompleted: false } && !_inputModule.IsPressed && _heroModule.Kart.Dynamics.Speed < AtRest;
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
        // A ride that has just ended is about to show its result.
        if (!_liveModule.IsAlive || _liveModule.IsCompleted)
            return;
        _liveModule.Pause();
        _uiModule.Show<RoundPauseWindow>();
    }
}
