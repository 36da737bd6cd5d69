using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A thing to own, in the frame of its grade. Every mark has its fixed corner: slot top left, lamp or arrow top right, nut
/// bottom left, fitted mark bottom right.
/// </summary>
public sealed class ItemCard : UIObject
{
    /// <summary>The card is drawn in these units and then made as wide as it is wanted.</summary>
    private const float Drawn = 256;

    /// <summary>From here on the larger art is used.</summary>
    private const float LargeWidth = 300;

    private readonly float _scale;
    private readonly Surface _card, _select, _dim;
    private readonly Picture _picture, _slot, _fitted, _levelUp, _tick;
    private readonly UIObject _strip, _slotPlace, _nut, _super;
    private readonly Caption _level, _count, _nutNumber;
    private readonly Lamp _lamp;

    public ItemCard(float width = Drawn) : base("card")
    {
        _scale = width / Drawn;
        Size = new(width);
        // Large cards have a thinner rim.
        (float rim, float corner) = width >= LargeWidth ? (20.4f, 26.5f) : (26, 24.4f);
        float slot = 59 * corner / 24.4f;
        _card = new Surface("card-steel");
        _picture = At(new Picture((Sprite?)null, 189 * _scale), 128, 128);
        _level = new Caption("", new LetterStyle(Font.Black, 40 * _scale, Color.White));
        _strip = Within(new Surface("card-strip", corner * _scale) { Content = { _level } }, rim, Drawn - rim - 51, Drawn - 2 * rim, 51);
        _slot = At(new Picture((Sprite?)null, 45 * _scale) { Color = Theme.Bone }, slot * 0.46f, slot * 0.46f);
        _slotPlace = Within(new Surface("card-slot") { Content = { _slot } }, rim, rim, slot, slot);
        _dim = new Surface("round", width * 0.17f) { Color = Color.Hex("0e1a21").WithAlpha(0.72f) };
        _select = new Surface("select", width * 0.17f);
        _tick = At(new Picture("check", 84 * _scale), 128, 6);
        _nutNumber = new Caption("", Letters.Outlined(42 * _scale, 8 * _scale, 0));
        _nut = Within(new Surface("nut-epic") { Content = { _nutNumber } }, -9, 188, 77, 77);
        _count = new Caption("", Letters.Outlined(51 * _scale, 12 * _scale, 4 * _scale)) { Anchor = Anchor.TopLeft.By(1, 0.5f), Position = new(233 * _scale, -209 * _scale) };
        _fitted = At(new Picture("garage", 54 * _scale), 42, 42);
        var disc = Within(new Surface("disc-bone") { Name = "fitted", Content = { _fitted } }, 184, 182, 84, 84);
        _super = Within(new Surface("stamp") { Name = "super", Angle = 8, Content = { new Caption("S", new LetterStyle(Font.Black, 52 * _scale, Theme.Ink)) } }, -30, 106, 96, 84);
        _levelUp = At(new Picture("up", 116 * _scale), 222, 24);
        _lamp = new Lamp { Position = new(-21 * _scale, -19 * _scale) };
        Content.Add([_card, _picture, _strip, _slotPlace, _dim, _select, _tick, _nut, _count, disc, _super, _levelUp, _lamp]);
        FittedMark = disc;
        foreach (UIObject mark in (UIObject[])[_strip, _slotPlace, _dim, _select, _tick, _nut, _count, disc, _super, _levelUp, _lamp])
            mark.IsActive = false;
    }

    public Image Image => _picture.Image;

    public Sprite? Picture
    {
        get => _picture.Sprite;
        set => _picture.Sprite = value;
    }

    /// <summary>An equipment grade, 0 to 14.</summary>
    public int Grade
    {
        set
        {
            (string card, string? nut, int number, _) = Art.Grade(value);
            Frame = card["card-".Length..];
            _nut.IsActive = nut != null;
            if (nut != null)
                _nut.Get<Image>()!.Sprite = Art.Surface(nut);
            _nutNumber.Text = $"{number}";
            // The nut covers the corner, so the level makes room for it.
            _level.X = nut != null ? 14 * _scale : 0;
        }
    }

    /// <summary>The frame by its name: "common" to "mythic", "steel", "empty".</summary>
    public string Frame
    {
        set => _card.Image.Sprite = Art.Surface(_scale * Drawn >= LargeWidth ? $"card-{value}-l" : $"card-{value}");
    }

    /// <summary>"Lvl 8", on a strip below the picture.</summary>
    public string Level
    {
        get => _level.Text;
        set
        {
            _level.Text = value;
            _strip.IsActive = value.Length > 0;
            _picture.Y = -(value.Length > 0 ? 114 : 128) * _scale;
        }
    }

    /// <summary>"x480", bottom right.</summary>
    public string Amount
    {
        get => _count.Text;
        set
        {
            _count.Text = value;
            _count.IsActive = value.Length > 0;
        }
    }

    /// <summary>The amount changes from the lower corner to the upper one.</summary>
    public bool IsAmountOnTop
    {
        set => _count.Y = -(value ? Drawn - 209 : 209) * _scale;
    }

    /// <summary>The kind of equipment by its data name, top left.</summary>
    public string Slot
    {
        set
        {
            _slot.Sprite = value.Length > 0 ? Art.Slot(value) : null;
            _slotPlace.IsActive = value.Length > 0;
        }
    }

    /// <summary>Nothing in it but the mark of what belongs there.</summary>
    public string EmptySlot
    {
        set
        {
            Frame = "empty";
            Picture = Art.Slot(value);
            _picture.Size = new(120 * _scale);
            _picture.Color = Color.Hex("5d8795");
        }
    }

    public bool IsChosen
    {
        get => _select.IsActive;
        set => _select.IsActive = _tick.IsActive = value;
    }

    public bool IsUnusable
    {
        get => _dim.IsActive;
        set
        {
            _dim.IsActive = value;
            // The nut stands out over the corner.
            _nut.Get<Image>()!.Color = _nutNumber.Color = value ? Color.Hex("55606a") : Color.White;
        }
    }

    public bool IsFitted
    {
        get => FittedMark.IsActive;
        set => FittedMark.IsActive = value;
    }

    /// <summary>The rare kind of a piece, with its S.</summary>
    public bool IsSuper
    {
        get => _super.IsActive;
        set => _super.IsActive = value;
    }

    public bool CanLevelUp
    {
        get => _levelUp.IsActive;
        set => _levelUp.IsActive = value;
    }

    /// <summary>Red: can be merged. Green: better than what is fitted.</summary>
    public LampColor? Lamp
    {
        set
        {
            _lamp.IsActive = value != null;
            if (value is { } color)
                _lamp.Color = color;
        }
    }

    private UIObject FittedMark { get; }

    /// <summary>By its middle, in drawn units from the top left.</summary>
    private T At<T>(T thing, float x, float y) where T : UIObject
    {
        thing.Anchor = Anchor.TopLeft.By(0.5f, 0.5f);
        thing.Position = new(x * _scale, -y * _scale);
        return thing;
    }

    /// <summary>By its rectangle, in drawn units from the top left.</summary>
    private UIObject Within(UIObject thing, float x, float y, float width, float height)
    {
        At(thing, x + width / 2, y + height / 2);
        thing.Size = new(width * _scale, height * _scale);
        return thing;
    }
}
