using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine.UI;
using Game.Client.Items;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>The card of a piece of equipment with its grade and level. A tap opens the item's window.</summary>
public sealed class EquipmentItemWidget : ItemWidget
{
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    private IClientContext _context = null!;
    private EquipmentConfig _config = null!;
    private Action<EquipmentItemWidget>? _customCallback;
    private bool _isKnown;
    private bool _isInteractable = true;
    private bool _isEquipmentNotification;

    public EquipmentItem Item { get; private set; } = null!;

    public bool IsMergeable { get; private set; }

    public EquipmentTypeId EquipmentType => _config.EquipmentType;

    public void Setup(IClientContext context, EquipmentItem item)
    {
        context.Fill(this);
        (_context, Item) = (context, item);
        // An item from a later version of the game can be unknown; it is then only shown.
        _isKnown = _equipmentModule.GetConfig(item) != null;
        _config = _equipmentModule.GetConfig(item)
            ?? new EquipmentConfig { EquipmentType = _equipmentModule.GetEquipmentTypeId(item.EquipmentId) };
        Card.Name = $"equipment_item_{item.ItemId}";
        Card.Slot = _config.EquipmentType.GetMemberDescription();
        ReDraw();
    }

    public void ReDraw() => SetGrade(Item.Grade);

    /// <summary>Shows the item as it would be with another grade.</summary>
    public void SetGrade(int grade)
    {
        Card.Grade = grade;
        Card.IsSuper = _config.IsSuperGrade();
        Card.Level = $"Lvl {Item.Level}";
        Card.Picture = EquipmentRegistry.GetIcon(_config.GetIconId(grade));
    }

    /// <summary>Sets what a tap does instead of opening the item's window.</summary>
    public void SetCustomInteractable(Action<EquipmentItemWidget> callback) => _customCallback = callback;

    public void SetInteractable(bool isInteractable) => _isInteractable = isInteractable;

    public void SetMaskSelected(bool value) => Card.IsChosen = value;

    public void SetMaskDisabled(bool value) => Card.IsUnusable = value;

    public void SetEquipped(bool value) => Card.IsFitted = value;

    /// <summary>Shows a red badge if the item can be merged.</summary>
    public void CheckIsMergeable()
    {
        IsMergeable = _equipmentModule.IsMergeable(Item);
        RedrawLamp();
    }

    /// <summary>Shows a green badge, which means that the item is better than the equipped one.</summary>
    public void ShowEquipmentNotification(bool show)
    {
        _isEquipmentNotification = show;
        RedrawLamp();
    }

    /// <summary>Creates another card of the same item in the same place of the screen.</summary>
    public EquipmentItemWidget Duplicate(UIObject root)
    {
        EquipmentItemWidget copy = EquipmentRegistry.CreateEquipmentWidget(Item, root, _context, Card.Width);
        copy.Card.Anchor = Anchor.Center;
        copy.Card.Rect.PlaceOn(Card.Rect);
        return copy;
    }

    /// <summary>Moves the card to the middle of its parent.</summary>
    public void ResetPosition()
    {
        Card.Anchor = Anchor.Center;
        Card.Position = default;
    }

    /// <summary>Shows a place for an item that is still needed for a merge: exactly this kind, or any of its slot and grade.</summary>
    /// <param name="grade">The needed grade; the item's own if below 0.</param>
    public void AsMergeSlot(bool isExactlyItemRequired, int grade = -1)
    {
        if (grade >= 0)
            SetGrade(grade);
        _isInteractable = false;
        SetMaskSelected(false);
        SetMaskDisabled(false);
        SetEquipped(false);
        DisableLevel();
        if (isExactlyItemRequired)
            return;
        Card.IsSuper = false;
        Card.Slot = "";
        Card.Picture = EquipmentRegistry.GetSlotIcon(EquipmentType);
    }

    public void DisableLevel() => Card.Level = "";

    protected override void OnClick()
    {
        if (_uiModule == null || !_isInteractable || !_isKnown)
            return;
        new UIAudioEvent(UIAudioType.ButtonPress).Launch();
        if (_customCallback != null)
        {
            _customCallback(this);
            return;
        }
        var window = _uiModule.Show<EquipmentItemWindow>(new EquipmentItemWindowArgs(Item));
        if (_isEquipmentNotification)
            window?.ShowEquipmentNotification();
    }

    private void RedrawLamp() => Card.Lamp = _isEquipmentNotification ? LampColor.Green : IsMergeable ? LampColor.Red : null;
}
