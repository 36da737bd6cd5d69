/*
 * Shows a run of items as cards side by side and keeps the cards for the next run. Setup takes
 * cards from _all in order, makes new ones only when those run out, and hides what is left over.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A row of the equipment list. When it leaves the screen, it is reused for other items.</summary>
public sealed class EquipmentListRow : ListCell
{
    private const float Spacing = 25;

    private readonly List<EquipmentItemWidget> _all = [];

    /// <summary>The cards that show an item.</summary>
    public List<EquipmentItemWidget> Cards { get; } = [];

    public void Setup(
        IClientContext context, IEnumerable<EquipmentItem> items, Action<EquipmentItemWidget>? dress, Action<EquipmentItemWidget>? pressed)
    {
        Cards.Clear();
        foreach (EquipmentItem item in items)
        {
            EquipmentItemWidget card = GetCard(context, item, pressed);
            Cards.Add(card);
            dress?.Invoke(card);
        }
        // With five cards made and three items, cards 0 to 2 are shown and 3 and 4 hidden.
        for (int i = 0; i < _all.Count; i++)
            _all[i].Object.IsActive = i < Cards.Count;
    }

    private EquipmentItemWidget GetCard(IClientContext context, EquipmentItem item, Action<EquipmentItemWidget>? pressed)
    {
        // Cards.Count is the index of the next free card, so Setup must add each card before
        // asking for another.
        if (Cards.Count < _all.Count)
        {
            EquipmentItemWidget card = _all[Cards.Count];
            card.Setup(context, item);
            return card;
        }
        EquipmentItemWidget made = EquipmentRegistry.CreateEquipmentWidget(item, (UIObject)Object, context, EquipmentList.CardWidth);
        made.Card.Anchor = Anchor.TopLeft;
        // 252 + 25 gives 277 units per card, so the third stands 554 to the right of the first.
        made.Card.Position = new(Theme.ScreenEdge + _all.Count * (EquipmentList.CardWidth + Spacing), -EquipmentList.Air);
        if (pressed != null)
            made.SetCustomInteractable(pressed);
        _all.Add(made);
        return made;
    }
}
