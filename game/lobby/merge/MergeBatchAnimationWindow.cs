/*
 * Presents the outcome of many merges at once. OnShow removes the cards of the previous showing,
 * works out which new items still exist, sets the title and creates a card for each, then starts
 * Animate. Animate hides the cards and reveals them one after another, until it is done or
 * OnDisabled cancels it.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed record MergeBatchAnimationWindowArgs(IReadOnlyList<MergeResult> Results) : IWindowArgs;

/// <summary>Shows all new items after the player has pressed "merge all".</summary>
[Window(WindowItemType.Widget)]
public sealed partial class MergeBatchAnimationWindow : Window
{
    private readonly Restartable _presentation = new();
    private readonly List<EquipmentItemWidget> _cards = [];
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private Frame _frame = null!;
    private UIObject _container = null!;
    private StarBurst _stars = null!;
    private WidgetAnimated _title = null!;

    protected override void OnDisabled() => _presentation.Cancel();

    protected override void OnShow(IWindowArgs? args)
    {
        IReadOnlyList<MergeResult> results = ((MergeBatchAnimationWindowArgs)args!).Results;
        // The cards must be destroyed before the list is cleared, as the list is what leads to
        // them here.
        _cards.ForEach(card => card.Object.Destroy());
        _cards.Clear();
        // Leave out new items that were used up by later merges.
        IEnumerable<EquipmentItem> used = results.SelectMany(merge => merge.Secondaries.Append(merge.Primary));
        // If A, B and C make D, and D, E and F then make G, the results are D and G. D is also
        // among the used items, so only G is left.
        EquipmentItem[] made = [.. results.Select(merge => merge.Result).Except(used)];
        _frame.Title = _localizationModule.Translate(made.Length switch
        {
            0 => "[notification_no_items_to_merge]",
            1 => "[merge_all_window_part]",
            _ => "[merge_all_window_parts]",
        }, made.Length);
        foreach (EquipmentItem item in made.OrderByDescending(item => item.Grade).ThenByDescending(item => item.Level))
            _cards.Add(EquipmentRegistry.CreateEquipmentWidget(item, _container, Context, CardWidth));
        Animate(_presentation.Restart(Life)).Forget();
    }

    private async Task Animate(CancellationToken token)
    {
        // All cards are made invisible before the first await, so none is seen ahead of its turn.
        foreach (EquipmentItemWidget card in _cards)
        {
            card.SetInteractable(false);
            card.Card.Scale = 0;
        }
        // The title starts before the check for cards, so it also appears when there are none;
        // sound and stars are then left out.
        Task title = _title.Show(token);
        if (_cards.Count == 0)
            return;
        AudioEvent.Play(AudioType.LobbyMerge);
        _stars.Play();
        await title;
        foreach (EquipmentItemWidget card in _cards)
        {
            AudioEvent.Play(AudioType.UIRewardButton);
            card.Card.Scale = 1.5f;
            card.Card.ScaleTo(1, 0.15f).Ease(Ease.OutSine).Real().ToTask(token).Forget();
            // A card shrinks for 0.15 seconds but the next starts after 0.06, so up to three move
            // at once. With ten cards the last starts after 0.54 seconds.
            await Wait.RealSeconds(0.06f, token);
        }
    }
}
