using Core;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.Round.Level;
using Game.Client.Tutorial;

namespace Game.Client.Round;

/// <summary>
/// Tells a new player how to drive and how to choose, and is out of the picture as soon as that is said. Until the road of the
/// first lesson ends there is no pause.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundTutorialWidget : Window
{
    private const string KeyStart = "[tutorial_round_01]";
    private const string KeyRide = "[tutorial_round_02]";

    /// <summary>Seconds to read what she says while the kart is under way.</summary>
    private const float ReadingTime = 5;

    private readonly EventObserver<SectorBehaviourChangedEvent> _sectorChangedObserver = new();
    private readonly Restartable _reading = new();
    private UIObject _teacher = null!;
    private TutorialBubbleElement _bubbleElement = null!;
    private RoundInterfaceWidget _interfaceWidget = null!;
    private bool _isRideStarted;
    private bool _isChoiceExplained;

    /// <summary>The lesson's road goes on.</summary>
    public bool IsHandling { get; private set; }

    /// <summary>Says what the first choice is for.</summary>
    /// <returns>False when nobody needs to hear it any more.</returns>
    public bool ExplainChoice()
    {
        if (!IsHandling || _isChoiceExplained)
            return false;
        _isChoiceExplained = true;
        _reading.Cancel();
        Say(KeyRide, isRiding: false);
        return true;
    }

    public void StepAside() => _bubbleElement.Hide(true);

    protected override void OnCreated() => _bubbleElement.Hide(false);

    protected override void OnShow(IWindowArgs? args)
    {
        _interfaceWidget = UIModule.GetWindow<RoundInterfaceWidget>()!;
        _interfaceWidget.OnResume += OnResume;
        _interfaceWidget.HidePauseButton();
        _isRideStarted = _isChoiceExplained = false;
        IsHandling = true;
        _bubbleElement.Setup(Context.GetGlobalContext());
        Say(KeyStart, isRiding: false);
    }

    protected override void OnEnabled() => _sectorChangedObserver.Subscribe(OnSectorChanged);

    protected override void OnDisabled() => _sectorChangedObserver.Unsubscribe();

    /// <param name="isRiding">She floats in the sky, small enough to leave the road to the first enemies.</param>
    private void Say(string key, bool isRiding)
    {
        (_teacher.Y, _teacher.Scale) = isRiding ? (HeightRiding, ScaleRiding) : (Height, 1);
        _bubbleElement.Hide(false);
        _bubbleElement.Show(key, null, TutorialHintPosition.Default);
    }

    private void OnResume()
    {
        if (_isRideStarted)
            return;
        _isRideStarted = true;
        Say(KeyRide, isRiding: true);
        LeaveAfterReading(_reading.Restart(Life)).Forget();
        new AnalyticsEvent.TutorialRoundRideStared().Launch();
    }

    private async Task LeaveAfterReading(CancellationToken token)
    {
        await Wait.Seconds(ReadingTime, token);
        StepAside();
    }

    private void OnSectorChanged(SectorBehaviourChangedEvent e)
    {
        if (!IsHandling || e.Behaviour.Config.IsTutorial)
            return;
        IsHandling = false;
        _interfaceWidget.ShowPauseButton();
        StepAside();
        new AnalyticsEvent.TutorialRoundSectorCompleted().Launch();
    }
}
