using Core;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.Round.Level;
using Game.Client.Tutorial;

namespace Game.Client.Round;

/// <summary>
/// Explains to a new player how to drive and how to choose an ability. The pause button is hidden until the tutorial's part of
/// the road ends.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundTutorialWidget : Window
{
    private const string KeyStart = "[tutorial_round_01]";
    private const string KeyRide = "[tutorial_round_02]";

    /// <summary>Seconds for which a text stays while the kart is driving.</summary>
    private const float ReadingTime = 5;

    private readonly EventObserver<SectorBehaviourChangedEvent> _sectorChangedObserver = new();
    private readonly Restartable _reading = new();
    private UIObject _teacher = null!;
    private TutorialBubbleElement _bubbleElement = null!;
    private RoundInterfaceWidget _interfaceWidget = null!;
    private bool _isRideStarted;
    private bool _isChoiceExplained;

    /// <summary>Whether the kart is still on the tutorial's part of the road.</summary>
    public bool IsHandling { get; private set; }

    /// <summary>Explains the first choice of an ability.</summary>
    /// <returns>False if that has been explained before.</returns>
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

    /// <summary>Shows a text spoken by the character who explains the game.</summary>
    /// <param name="isRiding">Whether the kart is driving: the character is then small and above the road.</param>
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
