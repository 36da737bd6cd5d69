using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Orders the spare parts. Its three buttons stand in one place; each shows the present order and leads to the next.</summary>
public sealed class LobbyEquipmentSort : Component
{
    private const int Level = 0, Quality = 1, Slot = 2;

    private LobbyEquipmentScroll? _scroll;
    private int _sortIndex = Quality;

    /// <summary>By level, quality and slot.</summary>
    public Button[] Buttons { get; set; } = [];

    /// <summary>Evaluated when it is read.</summary>
    public IEnumerable<EquipmentItemWidget> OrderedItems { get; private set; } = [];

    public void Setup(LobbyEquipmentScroll scroll)
    {
        _scroll = scroll;
        Sort(Quality);
    }

    public void SetSortBySlot() => Sort(Slot);

    public void ReDraw() => Sort(_sortIndex);

    protected override void OnCreated()
    {
        foreach (Button button in Buttons)
            button.Clicked += () => Sort((_sortIndex + 1) % Buttons.Length);
    }

    private void Sort(int index)
    {
        _sortIndex = index;
        for (int i = 0; i < Buttons.Length; i++)
            Buttons[i].Object.IsActive = i == index;
        if (_scroll == null)
            return;
        IReadOnlyList<EquipmentItemWidget> cards = _scroll.Equipments;
        OrderedItems = index switch
        {
            Level => cards.OrderByDescending(card => card.Item.Level).ThenByDescending(card => card.Item.Grade),
            Quality => cards.OrderByDescending(card => card.Item.Grade).ThenByDescending(card => card.Item.Level),
            _ => cards.OrderBy(card => card.EquipmentType).ThenByDescending(card => card.Item.Level),
        };
        _scroll.ContainerEquipments.Arrange(OrderedItems.Select(card => card.Object));
    }
}
