using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;

namespace Game.Client.Round;

/// <summary>Stops the ride and lets it go on: the pause button, and the veil over a ride that waits for the player's finger.</summary>
public sealed partial class InteractionWidget : Component
{
    /// <summary>While one of these is open, nobody can drive on.</summary>
    private static readonly Type[] ModalWindows =
    [
        typeof(RoundPauseWindow), typeof(RoundRevivalWindow), typeof(RoundResultWindow), typeof(RoundCheatWindow), typeof(RoundLevelUpWindow),
        typeof(RoundLotteryWindow),
    ];

    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    private Image _imagePauseBackground = null!;
    private UIObject _buttonPause = null!;
    private ResumeButton _buttonResume = null!;
    private UIObject _containerPause = null!;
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
        if (!_isPause)
            _finger.MoveTo(FingerRight, FingerTime).Ease(Ease.InOutSine).Loops(-1, yoyo: true).Real();
        _isPause = true;
        ApplyBackground();
        FollowWindows();
    }

    public void HidePause()
    {
        _isPause = false;
        Tween.KillAll(_finger);
        _finger.Position = FingerLeft;
        _containerPause.IsActive = false;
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
    }

    private void FollowWindows()
    {
        // A ride that is over needs no driver.
        bool isFree = _liveModule is { IsAlive: true, IsCompleted: false };
        foreach (Type window in ModalWindows)
            isFree &= !_uiModule.Manager.IsWindowOpened(window);
        _containerPause.IsActive = isFree;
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
