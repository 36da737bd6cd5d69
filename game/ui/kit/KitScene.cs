/*
 * Builds a page of sample elements for the scene that Register announces under Name. Build calls
 * one method per group, and the order of these calls is the order on the page; the column they
 * fill scrolls inside a masked view. Most groups go through Section, which puts a title above its
 * elements, and Line, which sets elements side by side. The values are fixed samples written in
 * the code, so the states of an element can be compared without a player's data.
 */
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The development scene "ui_kit", which shows all elements of the interface on one long page.</summary>
public static class KitScene
{
    public const string Name = "ui_kit";

    /// <summary>
    /// Names without the "equipment_" that Card puts in front. The order matches the first six
    /// icons in Cards, so "tyre" at index 1 gets "wheels"; changing the order or the count here
    /// breaks that pairing.
    /// </summary>
    private static readonly string[] Slots = ["exhaust", "wheels", "steering_wheel", "engine", "talisman", "weapon"];

    /// <summary>
    /// Passes Build as a callback, which receives the scene to fill.
    /// </summary>
    public static void Register() => Scenes.Register(Name, Build);

    private static void Build(Scene scene)
    {
        // Anchored to the top edge and as wide as the view, so the page grows downwards with its
        // sections. A new section has to be added to this list to be seen.
        var page = new Column
        {
            Anchor = Anchor.TopEdge, StretchesAcross = true, Spacing = 40, Padding = new Edges(Theme.ScreenEdge, 60),
            Content = { Buttons(), Frames(), Cards(), Bars(), Fields(), Motion(), Bands(), Icons() },
        };
        // The view fills the canvas and stays in place while the page moves inside it; the mask
        // cuts off what reaches beyond the view.
        var view = new UIObject("view") { Anchor = Anchor.Fill, Content = { page } };
        view.Add<Mask>();
        view.Add<ScrollView>(scroll => scroll.Content = page.Rect);
        // The wall is added first, so that it lies behind the page.
        Canvas.Make("canvas_kit", scene).Content.Add([new Surface("wall"), view]);
    }

    /// <summary>
    /// The title and the array go into the same initializer, because Content takes single elements
    /// as well as whole sequences. The title doubles as the name of the column.
    /// </summary>
    private static Column Section(string title, params UIObject[] things) =>
        new() { Name = title, StretchesAcross = true, Spacing = 36, Align = Align.TopLeft, Content = { new SectionTitle(title), things } };

    private static Row Line(params UIObject[] things) => new() { Spacing = 30, Align = Align.Left, Content = { things } };

    /// <summary>
    /// States come from properties and not from real conditions: one price has a CanPay that
    /// returns false whatever the player owns, and IsOff is set directly on the "Wait" button.
    /// </summary>
    private static Column Buttons() => Section("Buttons",
        new Grid(3, 437, 172)
        {
            Content =
            {
                new CapButton("GO", Cap.Yellow), new CapButton("PAY", Cap.Green), new CapButton("OPEN"),
                new CapButton("EXTRA", Cap.Violet), new CapButton("OFFER", Cap.Sunset), new CapButton("LEAVE", Cap.Red),
            },
        },
        Line(new StartButton(new CapButton("START", Cap.Yellow, CapSize.L with { Letters = Letters.Hero })
        {
            Content = { new Price("energy", "5", Cap.Yellow, 84) },
        })),
        Line(new CapButton("LARGE", Cap.Blue, CapSize.L), new CapButton("MEDIUM"), new CapButton("SMALL", Cap.Blue, CapSize.S)),
        Line(
            new CapButton("LEARN", Cap.Yellow, CapSize.Pay) { Content = { new Price("coin", "1500") } },
            new CapButton("LEARN", Cap.Yellow, CapSize.Pay)
            {
                Name = "too dear", Content = { new Price("coin", "1500") { CanPay = () => false } },
            }),
        Line(
            new CapButton("280", Cap.Green, CapSize.Pay) { Icon = "gem" },
            new CapButton("2/1", Cap.Green, CapSize.Pay) { Icon = "keyEpic" },
            new CapButton("Free", Cap.Violet, CapSize.Pay) { Icon = "ad" }),
        Line(
            new CapButton("Wait", Cap.Violet, CapSize.Pay) { Icon = "ad", IsOff = true },
            new IconButton("back"), new IconButton("close", Cap.Red), new IconButton("pause"),
            new IconButton("gift", Cap.Steel, CapSize.Side) { Content = { new Lamp(LampColor.Red, "3") } }));

    private static Column Frames()
    {
        // Both switches are made before the section, because their handlers have to refer to them.
        var sound = new Switch("sound");
        var vibration = new Switch("vibration") { IsOn = false };
        // The cast gives the list a type that foreach can run through. Each pass has its own
        // variable, so each handler flips its own switch and not the last one.
        foreach (Switch key in (Switch[])[sound, vibration])
            key.Clicked = () => key.IsOn = !key.IsOn;
        // The plate with the frame's title is centred on the upper edge, so half of it stands
        // above the frame. The gap of 10 with the spacing of 36 on either side leaves 82 for it
        // below the section's title.
        return Section("Frames, plates, lamps",
            new Gap(10),
            new Frame("Popup")
            {
                Content =
                {
                    new Paper("Bone holds what is read."), new Beads(), new Recess("Recess holds live numbers"),
                    new Row { Spacing = 44, Content = { sound, vibration, new TileButton("privacy", "Privacy") } },
                },
            },
            Line(
                new Counter("energy", "35/50") { Clicked = () => { } },
                new Counter("gem", "840") { Clicked = () => { } },
                new Counter("coin", "12.3K")),
            Line(
                Free(new Lamp()), Free(new Lamp(LampColor.Green)), Free(new Lamp(LampColor.Yellow)),
                Free(new Lamp(LampColor.Red, "3")), Free(new Lamp(LampColor.Red, "12")), new Stamp("GOOD PICK"),
                new Badge("12"), new Badge("28", "badge-season"), new Badge("29", "badge-season-off")));
    }

    /// <summary>
    /// Puts a mark that otherwise sits on the corner of another element into the flow of a row,
    /// which then gives it a place of its own. It returns the same object, so the call can stand
    /// directly in a list.
    /// </summary>
    private static UIObject Free(UIObject mark)
    {
        (mark.IgnoresLayout, mark.Anchor) = (false, Anchor.Center);
        return mark;
    }

    private static Column Cards()
    {
        // Icons, grades and Slots are read with the same index and need the same length. At index
        // 2 the card shows "steering" with grade 2, level 2 * 5 + 1 = 11 and the slot
        // "steering_wheel".
        string[] icons = ["exhaust", "tyre", "steering", "engine", "horseshoe", "railgun"];
        int[] grades = [0, 1, 2, 3, 6, 10];
        // Together with the list above, this covers each grade from 0 to 14 exactly once.
        int[] subgrades = [4, 5, 7, 8, 9, 11, 12, 13, 14];
        // Nine cards share six slots, so i % 6 begins again with "exhaust" at index 6.
        string[] subicons = ["steeringS", "tyreS", "engine2", "mgun", "exhaust4", "rocket", "dice", "shotgun", "mgun"];
        var select = Gun();
        select.IsChosen = true;
        // At a width of 368 the cards use the frames of higher resolution, which start at 300;
        // those of 252 and 228 show the normal ones.
        return Section("Cards",
            new Grid(3, 368, 368) { Content = { icons.Select((icon, i) => Card(368, icon, grades[i], i * 5 + 1, Slots[i])) } },
            new Grid(5, 252, 252) { Content = { subicons.Select((icon, i) => Card(252, icon, subgrades[i], 12 + i * 3, Slots[i % 6])) } },
            new Grid(5, 228, 228)
            {
                Spacing = new(40, 40),
                Content =
                {
                    select,
                    Gun(card => card.IsUnusable = true), Gun(card => card.IsFitted = true), Gun(card => card.Lamp = LampColor.Red),
                    Gun(card => card.Lamp = LampColor.Green), Gun(card => card.CanLevelUp = true),
                    Gun(card => (card.Grade, card.IsSuper) = (10, true)),
                    new ItemCard(228) { EmptySlot = "equipment_wheels" },
                    new ItemCard(228) { Frame = "rare", Picture = Art.Icon("coin"), Amount = "x480" },
                    new ItemCard(228) { Frame = "legendary", Picture = Art.Icon("buggy") },
                },
            });
    }

    /// <summary>
    /// Grade also chooses the frame and the nut. Grade and Level both place the level text anew, so
    /// it moves aside for the nut whichever of them is set first.
    /// </summary>
    private static ItemCard Card(float width, string icon, int grade, int level, string slot) =>
        new(width) { Grade = grade, Picture = Art.Icon(icon), Level = $"Lvl {level}", Slot = "equipment_" + slot };

    /// <summary>
    /// The change runs after the basic values are set and can therefore replace them, as the
    /// "super" card does when it raises grade 2 to 10. Without a change the plain card is returned.
    /// </summary>
    private static ItemCard Gun(Action<ItemCard>? change = null)
    {
        ItemCard card = Card(228, "shotgun", 2, 8, "weapon");
        change?.Invoke(card);
        return card;
    }

    /// <summary>
    /// A bar's text and its Value are given separately: "34/60" stands on a bar filled to 0.55. The
    /// entries under All change tabs that the constructor has already made, so an index must be
    /// below the number of titles, here three.
    /// </summary>
    private static Column Bars() => Section("Bars, messages",
        Line(
            new Column
            {
                Spacing = 24,
                Content =
                {
                    new Bar(BarColor.Red, 660, 80, "90") { Value = 0.7f, Icon = "health" },
                    new Bar(BarColor.Yellow, 660, 64, "18") { Value = 0.4f },
                    new Bar(BarColor.Blue, 660, 80, "34/60") { Value = 0.55f },
                    new Bar(BarColor.Cyan, 660, 100, "3.3") { Value = 1, Icon = "armor" },
                },
            },
            new Column
            {
                Spacing = 50,
                Content = { new Toast("Not enough gems"), new Hint("Scrap key", "Opens a Scrap Chest in the shop.", 560) },
            }),
        new Row
        {
            Spacing = 80,
            Content =
            {
                new Caption("38", Letters.Hit), new Caption("64", Letters.HeavyHit), new Caption("212", Letters.ExtremeHit),
                new Caption("12", Letters.Hurt), new Caption("+20", Letters.Healed),
            },
        },
        new Tabs("Missions", "Rewards", "Daily") { All = { [0] = { Lamp = "2" }, [1] = { Lamp = "3" } } },
        Line(new Picture("granny", 340), new Speech("The tail points at her.\nLetters 64 on bone.") { Width = 860 }));

    private static Column Fields()
    {
        var way = new Bar(BarColor.Yellow, 1000, 100, "drag me") { Name = "slider", Value = 0.5f };
        // The bar's slider has to be made interactable for dragging.
        way.Slider.IsInteractable = true;
        // Only the width is given, so both keep the height of 136 and have one line.
        var fields = new Row { Spacing = 30, Content = { new Field("Your e-mail", 660), new Field("Your name", 660) } };
        return Section("Fields", fields, Line(way));
    }

    private static Column Motion()
    {
        var locked = new Picture("chestEpic", 200) { IsGrey = true };
        var ring = new Picture(Art.Surface("countdown-ring"), 200);
        (ring.Image.Fill, ring.Image.Amount) = (FillMode.Radial, 0.68f);
        // A size of 200 and a mask radius of 100, half of it, cut the square picture to a circle.
        // Both numbers have to change together.
        var round = new UIObject("round") { Size = new(200), Content = { new Surface("level-desert") } };
        round.Add<Mask>(mask => mask.Radius = 100);

        var chest = new CapButton("PRESS ME", Cap.Sunset, CapSize.Pay) { Icon = "chestEpic" };
        // Lies over the middle of the button and ignores its layout, so that icon and text keep
        // their places.
        var sparks = new UIObject("sparks") { Anchor = Anchor.Center, Size = new(200, 60), IgnoresLayout = true };
        CanvasParticles particles = sparks.Add<CanvasParticles>(particles =>
        {
            particles.Sprites = [Art.Surface("twinkle")!, Art.Surface("star-on")!];
            particles.Burst = 40;
            particles.Speed = (200, 900);
            particles.Gravity = 900;
            particles.Spin = 200;
        });
        chest.Content.Add(sparks);
        // One press starts two effects: the sparks on the button itself, and a shine that crosses
        // the grey chest at the start of the row within half a second.
        chest.Clicked = () =>
        {
            particles.Show();
            Image picture = locked.Image;
            Tween.Value(0, 1, 0.5f, place => picture.ShinePlace = place).Ease(Ease.InOutCubic).Of(picture);
        };

        // A horizontal list inside the vertical page.
        var cards = new Row
        {
            Anchor = Anchor.Left, Spacing = Theme.BetweenCards,
            Content = { Enumerable.Range(0, 15).Select(grade => Card(220, "mgun", grade, grade + 1, "weapon")) },
        };
        // Cards of 220 in a height of 260 leave 20 above and below. A nut reaches 9 * 220 / 256,
        // about 8, below its card, and the mask would cut it off without that room.
        var view = new UIObject("sideways") { Height = 260, Content = { cards } };
        view.Add<Mask>();
        view.Add<ScrollView>(scroll => (scroll.Content, scroll.IsHorizontal, scroll.IsVertical) = (cards.Rect, true, false));

        // Creates eight separate captions with empty texts; they are in the row before
        // StringPoolTest is added to it.
        Row numbers = Line([.. Enumerable.Range(0, 8).Select(_ => new Caption("", Letters.Heading))]);
        numbers.Add<StringPoolTest>();
        return Section("Motion", Line(locked, ring, round, chest), view, numbers);
    }

    private static UIObject Bands()
    {
        (string Text, BandKind Kind)[] bands =
        [
            ("ENEMIES AHEAD", BandKind.Alarm), ("BOSS INCOMING!", BandKind.Boss),
            ("LEVEL UP!", BandKind.Level), ("VICTORY!", BandKind.Won),
        ];
        // Nothing arranges the bands here, so each gets its own Y: 600, 200, -200 and -600, the
        // middles of four strips of 400 in a height of 1600. A fifth would land at -1000, outside
        // the room, unless the height and the first Y grow too.
        var room = new UIObject("bands") { Height = 1600 };
        room.Content.Add(bands.Select((band, i) => new Band(band.Text, band.Kind, 150) { Y = 600 - i * 400 }));
        return room;
    }

    private static Column Icons()
    {
        // Written by hand, so a new icon appears here only once its name is added. The 64 names
        // fill six rows of ten and four cells of a seventh.
        string[] names =
        [
            "coin", "gem", "energy", "xp", "season", "keyCommon", "keyEpic", "chestCommon", "chestEpic", "shop",
            "garage", "flag", "talents", "settings", "chat", "map", "patrol", "gift", "trophy", "carnival",
            "hangar", "merge", "sort", "filter", "lock", "check", "close", "plus", "back", "up",
            "pause", "ad", "timer", "globe", "sound", "music", "vibration", "copy", "mail", "privacy",
            "doc", "attack", "health", "skull", "armor", "heal", "exhaust", "steering", "skullCharm", "engine",
            "tyre", "mgun", "shotgun", "railgun", "rocket", "saw", "lightning", "aura", "boomerang", "airstrike",
            "disco", "magnet", "regen", "recharge",
        ];
        return Section("Icons", new Grid(10, 110, 110) { Content = { names.Select(name => new Picture(name, 96)) } });
    }
}
