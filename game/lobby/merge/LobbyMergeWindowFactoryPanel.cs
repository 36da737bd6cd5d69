using System.Numerics;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Items;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A row of places for the cards of chosen items, which fly in from the list. Empty places show what is still needed.</summary>
public sealed class LobbyMergeWindowFactoryPanel : Panel
{
    private const float MoveTime = 0.3f, HiddenDistance = 1000, MissingAlpha = 0.4f;

    private readonly Restartable _sliding = new();
    private readonly List<UIObject> _plugs = [];
    private readonly EquipmentItemWidget?[] _widgets;
    private readonly UIObject _cards;
    private readonly Vector2 _defaultPosition;
    private IClientContext _context = null!;
    private Action<EquipmentItemWidget>? _callback;

    /// <param name="cards">The parent of the cards, which is in front of all panels.</param>
    /// <param name="at">The panel's middle, measured from the top of the screen.</param>
    /// <param name="width">The width of one place.</param>
    /// <param name="distance">The distance between two places.</param>
    public LobbyMergeWindowFactoryPanel(
        string name, UIObject cards, Vector2 at, float width, int count = 1, float distance = 0, float rim = 26) : base("dock")
    {
        _cards = cards;
        _widgets = new EquipmentItemWidget?[count];
        _defaultPosition = new(at.X, -at.Y);
        Name = name;
        Anchor = Anchor.Top.By(0.5f, 0.5f);
        Position = _defaultPosition;
        Padding = new Edges(rim, rim, rim, rim + 8);
        Slots =
        [
            .. Enumerable.Range(0, count).Select(_ =>
                new UIObject("slot") { Size = new(width), Content = { new Surface("round", width * 0.17f) { Color = Theme.Recess } } }),
        ];
        Content.Add(new Row { Spacing = count > 1 ? distance - width : 0, Content = { Slots } });
    }

    public IReadOnlyList<UIObject> Slots { get; }

    public int OccupiedSots => _widgets.Count(widget => widget != null);

    public bool IsFull => OccupiedSots == Slots.Count;

    /// <summary>Removes all cards.</summary>
    /// <param name="callback">Called when a card in the panel is tapped.</param>
    public void Setup(IClientContext context, Action<EquipmentItemWidget> callback)
    {
        (_context, _callback) = (context, callback);
        foreach (EquipmentItemWidget? widget in _widgets)
            widget?.Object.Destroy();
        Array.Clear(_widgets);
    }

    /// <summary>Shows the panel with a hint in each place for what is needed.</summary>
    public async Task Show(EquipmentItem root)
    {
        (_, int grade, bool isSameEquipment) = EquipmentConstConfig.ItemsRequiredForMerge(root);
        foreach (UIObject slot in Slots)
        {
            EquipmentItemWidget plug = EquipmentRegistry.CreateEquipmentWidget(root, slot, _context, slot.Width);
            plug.AsMergeSlot(isSameEquipment, grade);
            plug.Object.Add<CanvasGroup>(group => group.Alpha = MissingAlpha);
            _plugs.Add(plug.Card);
        }
        await this.MoveTo(_defaultPosition, MoveTime).Ease(Ease.InOutSine).ToTask(_sliding.Restart(default));
    }

    public void Hide()
    {
        _sliding.Cancel();
        Position = _defaultPosition + new Vector2(HiddenDistance, 0);
        foreach (UIObject plug in _plugs)
            plug.Destroy();
        _plugs.Clear();
    }

    /// <summary>Adds an item without animation.</summary>
    public void Add(EquipmentItem item)
    {
        if (FreeSlotIndex() is var free and >= 0)
            _widgets[free] = EquipmentRegistry.CreateEquipmentWidget(item, Slots[free], _context, Slots[free].Width);
    }

    /// <summary>Adds an item: a copy of its card flies into the first empty place.</summary>
    public async Task Add(EquipmentItemWidget card)
    {
        if (FreeSlotIndex() is not (var free and >= 0))
            return;
        UIObject slot = Slots[free];
        EquipmentItemWidget copy = EquipmentRegistry.CreateEquipmentWidget(card.Item, _cards, _context, slot.Width);
        copy.SetCustomInteractable(pressed => _callback?.Invoke(pressed));
        copy.Card.Rect.PlaceOn(card.Card.Rect);
        copy.Card.Scale = card.Card.Width / slot.Width;
        _widgets[free] = copy;
        copy.Card.ScaleTo(1, MoveTime).Ease(Ease.InOutSine).ToTask(copy.Life).Forget();
        await copy.Card.MoveToScreen(PlaceOf(slot), MoveTime).Ease(Ease.InOutSine).ToTask(copy.Life);
    }

    public void Remove(EquipmentItem item)
    {
        int index = IndexOf(item);
        if (index < 0)
            return;
        _widgets[index]!.Object.Destroy();
        _widgets[index] = null;
    }

    /// <summary>Acts as if the item's card in this panel had been tapped. False if there is none.</summary>
    public bool OvercastClick(EquipmentItem item)
    {
        int index = IndexOf(item);
        if (index < 0)
            return false;
        _callback?.Invoke(_widgets[index]!);
        return true;
    }

    public EquipmentItemWidget? GetFirstWidget() => _widgets.FirstOrDefault(widget => widget != null);

    public List<EquipmentItem> GetEquipments() => [.. _widgets.OfType<EquipmentItemWidget>().Select(widget => widget.Item)];

    /// <summary>Where a place will be when the panel's opening animation is over.</summary>
    private Vector2 PlaceOf(UIObject slot) =>
        slot.Rect.ScreenCenter + (_defaultPosition - Position) * Rect.Parent!.WorldScale.X;

    private int FreeSlotIndex() => Array.IndexOf(_widgets, null);

    private int IndexOf(EquipmentItem item) => Array.FindIndex(_widgets, widget => widget?.Item == item);
}
