using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// The look of a card for an item, with a frame in the colour of its grade. Each symbol has its own corner: slot top left, badge
/// or arrow top right, nut bottom left, "equipped" bottom right. Symbols are created only when they are needed, because lists
/// have many cards.
/// </summary>
public sealed class ItemCard : UIObject
{
    /// <summary>The width for which all positions in this class are written. The card is then scaled.</summary>
    private const float Drawn = 256;

    /// <summary>From this width on, pictures of higher resolution are used.</summary>
    private const float LargeWidth = 300;

    private readonly UIObject?[] _marks = new UIObject?[Enum.GetValues<Mark>().Length];
    private readonly float _scale;
    private readonly Surface _card;
    private readonly Picture _picture;
    private Picture _slot = null!;
    private Caption _level = null!, _count = null!, _nutNumber = null!;
    private bool _isAmountOnTop;

    public ItemCard(float width = Drawn) : base("card")
    {
        _scale = width / Drawn;
        Size = new(width);
        _card = new Surface("card-steel");
        _picture = At(new Picture((Sprite?)null, 189 * _scale), 128, 128);
        Content.Add([_card, _picture]);
    }

    /// <summary>The symbols on a card, from back to front.</summary>
    private enum Mark
    {
        Strip,
        Slot,
        Dim,
        Chosen,
        Tick,
        Nut,
        Amount,
        Fitted,
        Super,
        LevelUp,
        Lamp,
    }

    public Image Image => _picture.Image;

    public Sprite? Picture
    {
        get => _picture.Sprite;
        set => _picture.Sprite = value;
    }

    /// <summary>The grade of equipment, 0 to 14.</summary>
    public int Grade
    {
        set
        {
            (string card, string? nut, int number, _) = Art.Grade(value);
            Frame = card["card-".Length..];
            Show(Mark.Nut, nut != null);
            if (nut != null)
            {
                _marks[(int)Mark.Nut]!.Get<Image>()!.Sprite = Art.Surface(nut);
                _nutNumber.Text = $"{number}";
            }
            PlaceLevel();
        }
    }

    /// <summary>The name of the frame: "common" to "mythic", "steel" or "empty".</summary>
    public string Frame
    {
        set => _card.Image.Sprite = Art.Surface(IsLarge ? $"card-{value}-l" : $"card-{value}");
    }

    /// <summary>A text such as "Lvl 8" below the picture.</summary>
    public string Level
    {
        get => IsShown(Mark.Strip) ? _level.Text : "";
        set
        {
            if (Show(Mark.Strip, value.Length > 0))
                _level.Text = value;
            _picture.Y = -(value.Length > 0 ? 114 : 128) * _scale;
            PlaceLevel();
        }
    }

    /// <summary>A text such as "x480" in the lower right corner.</summary>
    public string Amount
    {
        get => IsShown(Mark.Amount) ? _count.Text : "";
        set
        {
            if (Show(Mark.Amount, value.Length > 0))
                _count.Text = value;
        }
    }

    /// <summary>Whether the amount is in the upper corner instead of the lower one.</summary>
    public bool IsAmountOnTop
    {
        set
        {
            _isAmountOnTop = value;
            if (_marks[(int)Mark.Amount] != null)
                PlaceAmount();
        }
    }

    /// <summary>The slot of the equipment by its name in the data, shown in the upper left corner.</summary>
    public string Slot
    {
        set
        {
            if (Show(Mark.Slot, value.Length > 0))
                _slot.Sprite = Art.Slot(value);
        }
    }

    /// <summary>Shows an empty card with the symbol of the slot that belongs there.</summary>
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
        get => IsShown(Mark.Chosen);
        set
        {
            Show(Mark.Chosen, value);
            Show(Mark.Tick, value);
        }
    }

    public bool IsUnusable
    {
        get => IsShown(Mark.Dim);
        set
        {
            Show(Mark.Dim, value);
            // The nut extends beyond the card's corner.
            if (_marks[(int)Mark.Nut] is { } nut)
                nut.Get<Image>()!.Color = _nutNumber.Color = value ? Color.Hex("55606a") : Color.White;
        }
    }

    public bool IsFitted
    {
        get => IsShown(Mark.Fitted);
        set => Show(Mark.Fitted, value);
    }

    /// <summary>Whether it is rare "super" equipment, marked with an S.</summary>
    public bool IsSuper
    {
        get => IsShown(Mark.Super);
        set => Show(Mark.Super, value);
    }

    public bool CanLevelUp
    {
        get => IsShown(Mark.LevelUp);
        set => Show(Mark.LevelUp, value);
    }

    /// <summary>The badge: red if the item can be merged, green if it is better than the equipped one.</summary>
    public LampColor? Lamp
    {
        set
        {
            if (Show(Mark.Lamp, value != null))
                ((Lamp)_marks[(int)Mark.Lamp]!).Color = value!.Value;
        }
    }

    private bool IsLarge => Drawn * _scale >= LargeWidth;

    private bool IsShown(Mark mark) => _marks[(int)mark] is { IsActive: true };

    private bool Show(Mark mark, bool isShown)
    {
        if (isShown && _marks[(int)mark] == null)
            Put(mark, Make(mark));
        if (_marks[(int)mark] is { } made)
            made.IsActive = isShown;
        return isShown;
    }

    private void Put(Mark mark, UIObject thing)
    {
        UIObject below = _marks.Take((int)mark).LastOrDefault(other => other != null) ?? _picture;
        Content.Add(thing);
        thing.SiblingIndex = below.SiblingIndex + 1;
        _marks[(int)mark] = thing;
    }

    private UIObject Make(Mark mark)
    {
        // Large cards have a thinner edge.
        (float rim, float corner) = IsLarge ? (20.4f, 26.5f) : (26, 24.4f);
        switch (mark)
        {
            case Mark.Strip:
                _level = new Caption("", new LetterStyle(Font.Black, 40 * _scale, Color.White));
                var strip = new Surface("card-strip", corner * _scale) { Content = { _level } };
                return Within(strip, rim, Drawn - rim - 51, Drawn - 2 * rim, 51);
            case Mark.Slot:
                float slot = 59 * corner / 24.4f;
                _slot = At(new Picture((Sprite?)null, 45 * _scale) { Color = Theme.Bone }, slot * 0.46f, slot * 0.46f);
                return Within(new Surface("card-slot") { Content = { _slot } }, rim, rim, slot, slot);
            case Mark.Dim:
                return new Surface("round", Drawn * _scale * 0.17f) { Color = Color.Hex("0e1a21").WithAlpha(0.72f) };
            case Mark.Chosen:
                return new Surface("select", Drawn * _scale * 0.17f);
            case Mark.Tick:
                return At(new Picture("check", 84 * _scale), 128, 6);
            case Mark.Nut:
                _nutNumber = new Caption("", Letters.Outlined(42 * _scale, 8 * _scale, 0));
                return Within(new Surface("nut-epic") { Content = { _nutNumber } }, -9, 188, 77, 77);
            case Mark.Amount:
                _count = new Caption("", Letters.Outlined(51 * _scale, 12 * _scale, 4 * _scale)) { Anchor = Anchor.TopLeft.By(1, 0.5f) };
                PlaceAmount();
                return _count;
            case Mark.Fitted:
                var disc = new Surface("disc-bone") { Name = "fitted", Content = { At(new Picture("garage", 54 * _scale), 42, 42) } };
                return Within(disc, 184, 182, 84, 84);
            case Mark.Super:
                var letter = new Caption("S", new LetterStyle(Font.Black, 52 * _scale, Theme.Ink));
                return Within(new Surface("stamp") { Name = "super", Angle = 8, Content = { letter } }, -30, 106, 96, 84);
            case Mark.LevelUp:
                return At(new Picture("up", 116 * _scale), 222, 24);
            default:
                return new Lamp { Position = new(-21 * _scale, -19 * _scale) };
        }
    }

    private void PlaceAmount() => _count.Position = new(233 * _scale, -(_isAmountOnTop ? Drawn - 209 : 209) * _scale);

    /// <summary>Moves the level aside if the nut covers that corner.</summary>
    private void PlaceLevel()
    {
        if (_marks[(int)Mark.Strip] != null)
            _level.X = IsShown(Mark.Nut) ? 14 * _scale : 0;
    }

    /// <summary>Places an element by its middle, measured from the top left.</summary>
    private T At<T>(T thing, float x, float y) where T : UIObject
    {
        thing.Anchor = Anchor.TopLeft.By(0.5f, 0.5f);
        thing.Position = new(x * _scale, -y * _scale);
        return thing;
    }

    /// <summary>Places an element by its rectangle, measured from the top left.</summary>
    private UIObject Within(UIObject thing, float x, float y, float width, float height)
    {
        At(thing, x + width / 2, y + height / 2);
        thing.Size = new(width * _scale, height * _scale);
        return thing;
    }
}
