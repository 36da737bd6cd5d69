/*
 * Builds the element tree of the equipment window and keeps the parts that change later in fields.
 * Build calls Item, Facts and Interaction, each of which sets its fields while it creates its
 * section. Texts, sprites and visibility are mostly left open here, and the redraw methods fill
 * them in for the shown item. They and ResetEffects use these fields without null checks, so Build
 * has to come first.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class EquipmentItemWindow
{
    /// <summary>
    /// Used for the square anchor and again for the card that ReDrawItem puts into it, so both keep
    /// the same width.
    /// </summary>
    private const float CardWidth = 440;

    private Popup _popup = null!;
    private UIObject _itemAnchor = null!;
    private GradeStrip _grade = null!;
    private Caption _stat = null!;
    private Picture _statIcon = null!;
    private Caption _level = null!;
    private Caption _description = null!;
    private Column _interaction = null!;
    private UIObject _price = null!;
    private UIObject _maxLevel = null!;
    private Caption _priceCoins = null!;
    private Caption _priceDesigns = null!;
    private Picture _designIcon = null!;
    private CapButton _buttonEquip = null!;
    private CapButton _buttonTakeOff = null!;
    private CapButton _buttonLevelUp = null!;
    private CapButton _buttonLevelMax = null!;
    private Lamp _equipNotification = null!;
    private CanvasParticles _effectItem = null!;
    private CanvasParticles _effectStats = null!;
    private CanvasParticles _effectLevel = null!;

    protected override void Build()
    {
        var bonuses = new Column { Name = "bonuses", Spacing = 3, StretchesAcross = true };
        // All rows are made once. ReDrawBonuses later matches row i with bonus i and hides the
        // rest, so the order in _bonusWidgets must be that of the column.
        for (int i = 0; i < MaxBonus; i++)
        {
            var row = new UIObject($"bonus_{i}") { Height = 103 };
            _bonusWidgets.Add(row.Add<EquipmentItemBonusWidget>(widget => widget.Build()));
            bonuses.Content.Add(row);
        }
        // The blank title is replaced by ReDrawItem. The calls in this initializer also assign the
        // fields for the card, the facts and the buttons.
        _popup = new Popup(" ", 1376)
        {
            Content = { new Row { Spacing = 32, StretchesAcross = true, Content = { Item(), Facts() } }, bonuses, Interaction() },
        };
        Content.Add([new Shade(), _popup]);
    }

    private UIObject Item()
    {
        _itemAnchor = new UIObject("item") { Size = new Vector2(CardWidth) };
        _effectItem = Sparks(_itemAnchor, 26, 700);
        return _itemAnchor;
    }

    /// <summary>
    /// The locals stat and level are the recessed boxes, while _stat and _level are the captions
    /// inside. Sparks fill the boxes, but a level-up enlarges only the captions.
    /// </summary>
    private Column Facts()
    {
        _grade = new GradeStrip { Height = 115 };
        _stat = new Caption("", Letters.Counter with { Size = 86 }) { X = 42 };
        _statIcon = new Picture("attack", 156) { Anchor = Anchor.Left, X = -4 };
        _level = new Caption("", Letters.Counter with { Size = 52 });
        _description = new Caption("", Letters.Reading with { Size = 48 }) { Align = Align.Left, Wraps = true };
        UIObject stat = Recess(_statIcon, _stat), level = Recess(_level);
        _effectStats = Sparks(stat, 14, 400);
        _effectLevel = Sparks(level, 14, 400);
        return new Column
        {
            // Fills the width beside the card, so that the description wraps there.
            Name = "facts", Width = 0, Grow = 1, Spacing = 20, StretchesAcross = true,
            Content =
            {
                _grade,
                new Row { Spacing = 24, Content = { stat, level } },
                new Panel("paper") { Grow = 1, StretchesAcross = true, Align = Align.Left, Content = { _description } },
            },
        };
    }

    /// <summary>
    /// The surface is added first and so becomes child 0, which the sibling index in Sparks counts
    /// on.
    /// </summary>
    private static UIObject Recess(params UIObject[] content) =>
        new("recess") { Height = 132, Grow = 1, Content = { new Surface("counter"), content } };

    /// <summary>
    /// Holds two pairs of alternatives: _price or _maxLevel, and _buttonEquip or _buttonTakeOff.
    /// ReDrawItem shows one of each pair, and ReDraw hides the whole column for an item with a
    /// negative id.
    /// </summary>
    private Column Interaction()
    {
        CapSize half = CapSize.Pay with { Height = 192 }, whole = CapSize.L with { Letters = Letters.Hero };
        _priceCoins = new Caption("", Letters.Counter with { Size = 70 }) { Name = "price_coins" };
        _priceDesigns = new Caption("", Letters.Counter with { Size = 70 }) { Name = "price_designs" };
        _designIcon = new Picture("design_weapon", 112);
        // Both level buttons lead to the same LevelUp method and differ only in the flag that it
        // passes on to the equipment module.
        _buttonLevelUp = new CapButton("[equipment_item_window_level_up]", Cap.Green, half)
        {
            Name = "level_up", Icon = "up", Grow = 1, Clicked = () => LevelUp(isMax: false),
        };
        _buttonLevelMax = new CapButton("[equipment_item_window_level_max]", Cap.Green, half)
        {
            Name = "level_max", Grow = 1, Clicked = () => LevelUp(isMax: true),
        };
        _price = new Panel("tray")
        {
            Name = "price", Spacing = 34, StretchesAcross = true,
            Content =
            {
                new Row { Spacing = 72, Content = { Price(new Picture("coin", 112), _priceCoins), Price(_designIcon, _priceDesigns) } },
                new Row { Spacing = 28, Content = { _buttonLevelUp, _buttonLevelMax } },
            },
        };
        _maxLevel = new Panel("tray")
        {
            Name = "max_level", Content = { new Caption("[equipment_item_window_max_level]", Letters.Heading) },
        };

        // The lamp is a child of the equip button, so it is also hidden when the item is already
        // fitted and that button is off.
        _equipNotification = new Lamp(LampColor.Green);
        _buttonEquip = new CapButton("[equipment_item_window_equip]", Cap.Yellow, whole)
        {
            Name = "equip", Content = { _equipNotification }, Clicked = Equip,
        };
        _buttonTakeOff = new CapButton("[equipment_item_window_take_off]", Cap.Steel, whole) { Name = "take_off", Clicked = TakeOff };
        return _interaction = new Column
        {
            Name = "interaction", Spacing = 40, StretchesAcross = true, Content = { _price, _maxLevel, _buttonEquip, _buttonTakeOff },
        };
    }

    /// <summary>
    /// Only lays out an icon beside its caption. The local function of the same name in ReDrawPrice
    /// makes the text.
    /// </summary>
    private static Row Price(Picture icon, Caption price) => new() { Spacing = 10, Content = { icon, price } };

    /// <summary>Sparks that fly up behind an element that has changed.</summary>
    private static CanvasParticles Sparks(UIObject around, int count, float speed)
    {
        // Stretches over the element without taking a place in its layout, so the contents don't
        // move.
        var sparks = new UIObject("sparks") { Anchor = Anchor.Fill, IgnoresLayout = true };
        around.Content.Add(sparks);
        // In a recess this puts the sparks after the background surface and before the icon and
        // caption, so they show over the box but behind its text.
        sparks.SiblingIndex = 1;
        return sparks.Add<CanvasParticles>(effect =>
        {
            effect.Sprites = [Art.Surface("twinkle")!];
            effect.Burst = count;
            // Speeds range from a third of the given value up to all of it, for example from about
            // 233 to 700 for the card.
            effect.Speed = (speed / 3, speed);
            effect.Size = (50, 120);
            effect.Drag = 0.9f;
            effect.Spin = 90;
            effect.Colors = [Theme.Record, Color.White, Theme.Gain];
        });
    }
}
