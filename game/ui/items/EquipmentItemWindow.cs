/*
 * Fills the equipment window for one item and carries out what its buttons ask for. OnShow stores
 * the item and its config, which all later steps read, and ReDraw then refreshes card, bonuses and
 * price. While the window is open, OnUpdated compares the owned amounts with those last drawn and
 * redraws only the price. Equip and TakeOff hand the item to the equipment module and hide the
 * window, whereas LevelUp keeps it open, redraws it and plays an effect.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Items;
using Game.Client.Tutorial;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed record EquipmentItemWindowArgs(EquipmentItem EquipmentItem) : IWindowArgs;

/// <summary>
/// The window of a piece of equipment: its description, bonuses and price for the next level. Here it can be equipped, removed
/// and levelled up.
/// </summary>
[Window(WindowItemType.Popup)]
public sealed partial class EquipmentItemWindow : Window
{
    /// <summary>
    /// Number of rows that Build creates. Bonuses beyond it are not shown.
    /// </summary>
    private const int MaxBonus = 10;

    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private readonly Restartable _effect = new();
    private readonly List<EquipmentItemBonusWidget> _bonusWidgets = [];
    private EquipmentItem _item = null!;
    private EquipmentConfig _config = null!;
    private EquipmentItemWidget? _widget;
    /// <summary>
    /// The amounts at the last drawing of the price, which OnUpdated compares with the current
    /// ones.
    /// </summary>
    private (int Coins, int Designs) _owned;

    /// <summary>Public because the tutorial points at it.</summary>
    public ExtendedButton ButtonEquip => _buttonEquip.Button;

    private int Coins => _inventoryModule.GetItem(InventoryItemId.CurrencyCoins);

    /// <summary>
    /// Designs are counted by equipment type, so _config must be set before this is read.
    /// </summary>
    private int Designs => _inventoryModule.GetItem(_config.EquipmentType);

    /// <summary>Shows that the item is better than the equipped one.</summary>
    public void ShowEquipmentNotification() => _equipNotification.IsActive = true;

    protected override void OnShow(IWindowArgs? args)
    {
        // The window can't be shown without its arguments: null or another type throws here.
        _item = ((EquipmentItemWindowArgs)args!).EquipmentItem;
        // A config is required from here on. The item's card doesn't open this window for an item
        // without one.
        _config = _equipmentModule.GetConfig(_item)!;
        // Clears the lamp left from an earlier item. The card switches it on again after its call
        // to Show, if needed.
        _equipNotification.IsActive = false;
        ReDraw();
    }

    /// <summary>
    /// Stops a running effect, so that no sparks or enlarged captions are left when the window is
    /// shown again.
    /// </summary>
    protected override void OnDisabled() => ResetEffects();

    /// <summary>Coins and designs of a reward can arrive when this window is already open.</summary>
    protected override void OnUpdated()
    {
        if ((Coins, Designs) != _owned)
            ReDrawPrice();
    }

    private void ReDraw()
    {
        ResetEffects();
        ReDrawItem();
        ReDrawBonuses();
        ReDrawPrice();
        // There are no buttons for an item that the player doesn't own.
        _interaction.IsActive = _item.ItemId >= 0;
    }

    private void ReDrawItem()
    {
        bool isFitted = _equipmentModule.IsEquipmentInSlot(_item);
        _buttonEquip.IsActive = !isFitted;
        _buttonTakeOff.IsActive = isFitted;

        // The card is made anew at each redraw, so the old one has to go first or they would pile
        // up in the anchor. At the first redraw there is none.
        _widget?.Object.Destroy();
        _widget = EquipmentRegistry.CreateEquipmentWidget(_item, _itemAnchor, Context, CardWidth);
        // Otherwise a tap on the card would ask for this same window again.
        _widget.SetInteractable(false);

        _popup.Title = _localizationModule.Translate($"[{_item.EquipmentId}]");
        _description.Text = _localizationModule.Translate($"[{_item.EquipmentId}_description]");
        _grade.Text = _localizationModule.Translate(EquipmentRegistry.GetGradeDescription(_item.Grade));
        _grade.Color = EquipmentRegistry.GetGradeImageColor(_item.Grade);

        EquipmentSummary summary = _equipmentModule.GetSummary(_item);
        // Only one value is shown, and attack wins: attack 35 with health 10 shows 35, while
        // attack 0 with health 120 shows 120 and the health icon.
        bool isAttack = summary.Attack > 0;
        _stat.Text = $"{(isAttack ? summary.Attack : summary.Health)}";
        _statIcon.Sprite = Art.Icon(isAttack ? "attack" : "health");

        int maxLevel = _equipmentModule.GetMaxLevel(_item);
        _level.Text = _localizationModule.Translate("[equipment_item_window_level]", $"{_item.Level}", $"{maxLevel}");
        // With a maximum of 10, level 9 still shows the price, and level 10 shows the note about
        // the maximum instead.
        _price.IsActive = _item.Level < maxLevel;
        _maxLevel.IsActive = !_price.IsActive;
    }

    private void ReDrawBonuses()
    {
        var bonuses = _config.GetBonuses().Take(MaxBonus).ToList();
        for (int i = 0; i < _bonusWidgets.Count; i++)
        {
            // With 3 bonuses, rows 0 to 2 are on and rows 3 to 9 are off.
            _bonusWidgets[i].Object.IsActive = i < bonuses.Count;
            if (i < bonuses.Count)
                _bonusWidgets[i].Setup(Context, bonuses[i].Id, (int)bonuses[i].Grade, _item.Grade);
        }
    }

    private void ReDrawPrice()
    {
        // Without this, OnUpdated would see a difference and redraw the price at every update.
        _owned = (Coins, Designs);
        int coins = _equipmentModule.GetPriceCoins(_item), designs = _equipmentModule.GetPriceDesigns(_item);
        _priceCoins.Text = Price(Coins >= coins, TextTools.ConvertToScores(Coins), TextTools.ConvertToScores(coins));
        _priceDesigns.Text = Price(Designs >= designs, $"{Designs}", $"{designs}");
        _buttonLevelUp.IsOff = _buttonLevelMax.IsOff = Coins < coins || Designs < designs;
        _designIcon.Sprite = InventoryRegistry.GetItemIcon(_inventoryModule.GetDesignItem(_config.EquipmentType));

        // Colours only the owned amount: 3 designs at a price of 5 give a 3 in the TooDear colour,
        // followed by a plain /5.
        static string Price(bool isEnough, string owned, string price) =>
            $"<color=#{(isEnough ? Theme.Gain : Theme.TooDear).ToHex()}>{owned}</color>/{price}";
    }

    private void Equip()
    {
        if (_config.EquipmentType == EquipmentTypeId.EquipmentWeapon)
            new TutorialWeaponEquippedEvent().Launch();
        AudioEvent.Play(AudioType.LobbyEquipmentOn);
        _equipmentModule.GearOnEquipment(_item);
        DirectlyHide();
    }

    private void TakeOff()
    {
        _equipmentModule.GearOutEquipment(_item);
        AudioEvent.Play(AudioType.LobbyEquipmentOff);
        DirectlyHide();
    }

    /// <summary>
    /// Coins are checked first, so a player who lacks both gets only the message about coins.
    /// </summary>
    private void LevelUp(bool isMax)
    {
        // Check again, because the player's coins may have changed since the price was drawn.
        if (Coins < _equipmentModule.GetPriceCoins(_item))
        {
            Context.ShowMessageNotification("[notification_not_enough_coins]");
            return;
        }
        if (Designs < _equipmentModule.GetPriceDesigns(_item))
        {
            Context.ShowMessageNotification("[notification_not_enough_designs]");
            return;
        }
        AudioEvent.Play(AudioType.LobbyItemNewLevel);
        _equipmentModule.LevelUp(_item, isMax);
        ReDraw();
        // Must follow ReDraw, which resets the effects and would cancel this one at once.
        PlayEffect(_effect.Restart(Life)).Forget();
    }

    /// <summary>
    /// The card reacts first, the two values 0.15 seconds later. Their punches take 0.3 seconds, so
    /// they are over long before the reset at the end.
    /// </summary>
    private async Task PlayEffect(CancellationToken token)
    {
        _effectItem.Show();
        Punch(_itemAnchor, 1.15f, token).Forget();
        await Wait.Seconds(0.15f, token);
        _effectStats.Show();
        _effectLevel.Show();
        Punch(_stat, 1.5f, token).Forget();
        Punch(_level, 1.3f, token).Forget();
        await Wait.Seconds(1.5f, token);
        ResetEffects();
    }

    /// <summary>
    /// Ends at scale 1 whatever the scale was before, so it suits only elements that rest at 1. If
    /// it is cancelled halfway, ResetEffects restores the scale.
    /// </summary>
    private static async Task Punch(UIObject target, float scale, CancellationToken token)
    {
        await target.ScaleTo(scale, 0.15f).Ease(Ease.OutSine).ToTask(token);
        await target.ScaleTo(1, 0.15f).Ease(Ease.InSine).ToTask(token);
    }

    private void ResetEffects()
    {
        // Cancelled first, so that a punch still running can't change the scales after they are
        // set back below.
        _effect.Cancel();
        foreach (CanvasParticles effect in new[] { _effectItem, _effectStats, _effectLevel })
            effect.Hide();
        foreach (UIObject punched in new UIObject[] { _itemAnchor, _stat, _level })
            punched.Scale = 1;
    }
}
