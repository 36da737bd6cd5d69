using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>
/// Chooses the order of the equipment list. Of three buttons in one place only that of the present order is visible; pressing it
/// changes to the next order.
/// </summary>
public sealed class LobbyEquipmentSort : Component
{
    private const int Level = 0, Quality = 1, Slot = 2;

    private int _sortIndex = Quality;

    /// <summary>The player has chosen another order.</summary>
    public event Action? Changed;

    /// <summary>The buttons for sorting by level, grade and slot.</summary>
    public Button[] Buttons { get; set; } = [];

    public void Reset() => Choose(Quality);

    public void SetSortBySlot() => Choose(Slot);

    public IEnumerable<EquipmentItem> Sort(IEnumerable<EquipmentItem> items, EquipmentModule equipment) => _sortIndex switch
    {
        Level => items.OrderByDescending(item => item.Level).ThenByDescending(item => item.Grade),
        Quality => items.OrderByDescending(item => item.Grade).ThenByDescending(item => item.Level),
        _ => items.OrderBy(item => equipment.GetEquipmentTypeId(item.EquipmentId)).ThenByDescending(item => item.Level),
    };

    protected override void OnCreated()
    {
        foreach (Button button in Buttons)
            button.Clicked += () => Choose((_sortIndex + 1) % Buttons.Length);
    }

    private void Choose(int index)
    {
        _sortIndex = index;
        for (int i = 0; i < Buttons.Length; i++)
            Buttons[i].Object.IsActive = i == index;
        Changed?.Invoke();
    }
}
