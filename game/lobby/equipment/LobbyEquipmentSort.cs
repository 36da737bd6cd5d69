using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>
/// Chooses the order of the equipment list. Of three buttons in one place only that of the present order is visible; pressing it
/// changes to the next order.
/// </summary>
public sealed class LobbyEquipmentSort : UIObject
{
    private const int Level = 0, Quality = 1, Slot = 2;

    private readonly CapButton[] _buttons;
    private int _sortIndex = Quality;

    public LobbyEquipmentSort() : base("sort")
    {
        Size = new(402, 112);
        Content.Add(_buttons = [Order("level"), Order("grade"), Order("slot")]);
    }

    /// <summary>The player has chosen another order.</summary>
    public event Action? Changed;

    public void Reset() => Choose(Quality);

    public void SetSortBySlot() => Choose(Slot);

    public IEnumerable<EquipmentItem> Sort(IEnumerable<EquipmentItem> items, EquipmentModule equipment) => _sortIndex switch
    {
        Level => items.OrderByDescending(item => item.Level).ThenByDescending(item => item.Grade),
        Quality => items.OrderByDescending(item => item.Grade).ThenByDescending(item => item.Level),
        _ => items.OrderBy(item => equipment.GetEquipmentTypeId(item.EquipmentId)).ThenByDescending(item => item.Level),
    };

    private CapButton Order(string by)
    {
        CapSize size = CapSize.S with { Height = 112, Padding = 30 };
        return new CapButton($"[lobby_equipment_widget_sort_{by}]", Cap.Blue, size)
        {
            Name = $"sort_{by}", Icon = "sort", Width = 402, Clicked = () => Choose((_sortIndex + 1) % _buttons.Length),
        };
    }

    private void Choose(int index)
    {
        _sortIndex = index;
        for (int i = 0; i < _buttons.Length; i++)
            _buttons[i].IsActive = i == index;
        Changed?.Invoke();
    }
}
