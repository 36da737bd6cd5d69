/*
 * Runs the chest window from its arguments to the last reward. OnShow puts the chest and title in
 * their hidden state and starts AnimateWindow, which waits 0.2 s, lets the chest open, brings in
 * the title and hands over to AnimateBase. OnRewardShowed adds the shine to a reward's card.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed class ChestWindowArgs(
    ChestBoxWidget.Color color, IReadOnlyList<EquipmentItem>? equipment, IReadOnlyDictionary<InventoryItemId, int>? items)
    : RewardArgs(Source.Chest, equipment, items)
{
    public ChestBoxWidget.Color Color { get; } = color;
}

/// <summary>Opens a chest and shows what was in it.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class ChestWindow : RewardsWindowBase
{
    private ChestBoxWidget _chest = null!;
    private Plate _title = null!;
    private bool _invokeTutorialEvent;

    protected override int DisplayLimit => 6;

    /// <summary>Reports to the analytics when the player closes this window next; for the tutorial.</summary>
    public void InvokeTutorialEvent() => _invokeTutorialEvent = true;

    protected override void OnShow(IWindowArgs? args)
    {
        StayInFront<ChestWindow>();
        // The window must be opened with ChestWindowArgs; the colour has no default.
        var arguments = (ChestWindowArgs)args!;
        CancellationToken token = Reset();
        Setup(arguments);
        _chest.Setup(arguments.Color);
        AudioEvent.Play(AudioType.UIRewardChestAppear);
        _title.Scale = 0;
        AnimateWindow(token).Forget();
    }

    protected override void OnRewardShowed(int index, UIObject target) => Shine(target);

    protected override void OnClose()
    {
        if (_invokeTutorialEvent)
            new AnalyticsEvent.TutorialChestCompletedBack().Launch();
        // Cleared so that one request gives one report at most.
        _invokeTutorialEvent = false;
    }

    private async Task AnimateWindow(CancellationToken token)
    {
        await Wait.RealSeconds(0.2f, token);
        await _chest.Show(token);
        // Not awaited: the title still grows while AnimateBase already starts.
        _title.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Real().ToTask(token).Forget();
        await AnimateBase(token);
    }
}
