/*
 * Shows a card for each reward, or a text if there are none. The row and the text are created
 * once; Show replaces the cards and switches the text.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>Shows the rewards of a patrol.</summary>
public sealed class PatrolRewards : UIObject
{
    private const float CardWidth = 246;

    private readonly Row _cards = new() { Name = "rewards", Spacing = 36 };

    private readonly Caption _empty = new("[patrol_window_empty]", Letters.Row) { Color = Theme.QuietText };

    public PatrolRewards() : base("loot")
    {
        Height = 372;
        Content.Add([new Surface("recess", 44), _empty, _cards]);
    }

    public void Show(IClientContext context, IReadOnlyDictionary<InventoryItemId, int> rewards)
    {
        _cards.Content.Clear();
        foreach ((InventoryItemId item, int count) in rewards)
        {
            // Counts of zero or less get no card.
            if (count > 0)
                InventoryRegistry.CreateInventoryItemWidget(item, count, _cards, context, CardWidth);
        }
        // Also true for an empty dictionary. Counts of 0 and 5 hide the text.
        _empty.IsActive = rewards.Values.All(count => count <= 0);
    }
}
