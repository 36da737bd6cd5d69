using Core;
using Core.Client.UI;
using Game.Client.Analytics;
using Game.Client.Round.Level;
using Game.Client.Tutorial;

namespace Game.Client.Round;

/// <summary>Tells a new player how to drive, until the road of the first lesson ends. Until then there is no pause.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundTutorialWidget : Window
{
    private const string KeyStart = "[tutorial_round_01]";
    private const string KeyRide = "[tutorial_round_02]";

    private readonly EventObserver<SectorBehaviourChangedEvent> _sectorChangedObserver = new();
    private TutorialBubbleElement _bubbleElement = null!;
    private RoundInterfaceWidget _interfaceWidget = null!;
    private bool _isRideStarted;

    /// <summary>She is still explaining.</summary>
    public bool IsHandling { get; private set; }

    protected override void OnCreated() => _bubbleElement.Hide(false);

    protected override void OnShow(IWindowArgs? args)
    {
        _interfaceWidget = UIModule.GetWindow<RoundInterfaceWidget>()!;
        _interfaceWidget.OnResume += OnResume;
        _interfaceWidget.HidePauseButton();
        _isRideStarted = false;
        IsHandling = true;
        _bubbleElement.Setup(Context.GetGlobalContext());
        Say(KeyStart);
    }

    protected override void OnEnabled() => _sectorChangedObserver.Subscribe(OnSectorChanged);

    protected override void OnDisabled() => _sectorChangedObserver.Unsubscribe();

    private void Say(string key) => _bubbleElement.Show(key, null, TutorialHintPosition.Default);

    private void OnResume()
    {
        if (_isRideStarted)
            return;
        _isRideStarted = true;
        _bubbleElement.Hide(false);
        Say(KeyRide);
        new AnalyticsEvent.TutorialRoundRideStared().Launch();
    }

    private void OnSectorChanged(SectorBehaviourChangedEvent e)
    {
        if (!IsHandling || e.Behaviour.Config.IsTutorial)
            return;
        IsHandling = false;
        _interfaceWidget.ShowPauseButton();
        _bubbleElement.Hide(true);
        new AnalyticsEvent.TutorialRoundSectorCompleted().Launch();
    }
}
