/*
 * Builds the top bar: the player's name, level and progress on the left, the counters of energy,
 * gems and coins on the right. Driver and Counter also attach the components that show the data
 * and store them in _experienceWidget and _resourceWidgets, on which OnShow calls Setup. A click
 * on a counter opens the energy window or the shop, and one on the player opens the name window.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyResourcesWidget
{
    /// <summary>
    /// The player's plate is 276 wide, and insets of 36 and 14 leave 226, just enough for the name.
    /// ShowName shortens names by the same constant.
    /// </summary>
    private const float NameWidth = 224, BarHeight = 22;

    /// <summary>The width of a counter without its number: its icon and plus sign.</summary>
    private const float BesideNumber = 178;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        UIObject energy = Counter(InventoryItemId.CurrencyEnergy, "energy", 300, -718, () => UIModule.Show<LobbyEnergyWindow>());
        // Needs the component of the finished energy counter. In the bar's content the timer still
        // comes before the counter, so that the counter covers it.
        UIObject timer = Timer(energy.Get<LobbyResourcesItemWidget>()!);
        var bar = new UIObject("bar")
        {
            Anchor = Anchor.Fill,
            Content =
            {
                Driver(), timer, energy,
                Counter(InventoryItemId.CurrencyGems, "gem", 286, -394,
                    () => _lifecycleModule.SwitchToShop(InventoryItemId.CurrencyGems)),
                Counter(InventoryItemId.CurrencyCoins, "coin", 312, -36,
                    () => _lifecycleModule.SwitchToShop(InventoryItemId.CurrencyCoins)),
            },
        };
        // Insets the bar but not the shade, which is its sibling and so still reaches the screen's
        // edge.
        bar.Add<SafeArea>();
        Content.Add([new Surface("shade-top") { Anchor = Anchor.TopEdge, Height = Theme.ResourcesBar }, bar]);
    }

    private UIObject Driver()
    {
        // Without markup, tags in a player's name appear as typed. The letters shrink from 42 to
        // 34 at the least before ShowName cuts the name.
        _name = new Caption("", Letters.Outlined(42, 8, 4))
        {
            Name = "name", Anchor = Anchor.Top, Y = -4, Width = NameWidth, Height = 50, Label = { HasMarkup = false, MinSize = 34 },
        };
        var gone = new Surface("round", BarHeight / 2) { Color = Color.Hex("2fa3ee") };
        var way = new UIObject("way")
        {
            Anchor = Anchor.Bottom, Size = new(214, BarHeight), Y = 12,
            Content = { new Surface("round", BarHeight / 2) { Color = Theme.Ink }, gone },
        };
        // Leaves room on the left, which the badge with the level covers.
        var inside = new UIObject("inside") { Anchor = Anchor.Fill, Inset = new Edges(36, 0, 14, 0), Content = { _name, way } };
        var plate = new UIObject("player")
        {
            Anchor = Anchor.TopLeft, Position = new(104, -45), Size = new(276, 90), Content = { new Surface("counter"), inside },
        };
        var level = new Badge("1") { Name = "level", Anchor = Anchor.TopLeft.By(0.5f, 0.5f), Position = new(84, -82) };
        // Plate and badge are siblings, so each needs a button of its own.
        foreach (UIObject part in (UIObject[])[plate, level])
            part.Add<ExtendedButton>().Clicked += () => UIModule.Show<NameWindow>();

        var driver = new UIObject("driver") { Anchor = Anchor.Fill, Content = { plate, level } };
        _experienceWidget = driver.Add<LobbyExperienceWidget>(widget =>
        {
            widget.AnchorTarget = driver.Add<CurrencyTargetWidget>(target => target.Aim(level));
            widget.LabelValue = level.GetInChildren<Label>(includeInactive: true)!;
            // The filled part is never narrower than it is high, so its round ends keep their
            // shape at low progress.
            widget.SliderProgress = way.Add<Slider>(slider => (slider.Bar, slider.MinBarWidth) = (gone.Rect, BarHeight));
        });
        return driver;
    }

    /// <summary>
    /// The right offset is negative, as it counts from the bar's right edge. Coins at -36 with a
    /// width of 312 end at -348, which leaves a gap of 46 to the gems at -394.
    /// </summary>
    private UIObject Counter(InventoryItemId id, string icon, float width, float right, Action clicked)
    {
        var counter = new Counter(icon, "0", width) { Anchor = Anchor.TopRight, Position = new(right, -45), Clicked = clicked };
        counter.Get<RowLayout>()!.Align = Align.Right;
        // What remains for the number: 122 of the energy counter's 300.
        counter.MaxTextWidth = width - BesideNumber;
        _resourceWidgets.Add(counter.Add<LobbyResourcesItemWidget>(widget =>
        {
            widget.InventoryItemId = id;
            widget.AnchorTarget = counter.Add<CurrencyTargetWidget>(target => target.Aim(counter.Icon));
            widget.LabelValue = counter.Label;
        }));
        return counter;
    }

    /// <summary>Below the energy counter, partly covered by it.</summary>
    private static UIObject Timer(LobbyResourcesItemWidget energy)
    {
        var time = new Caption("", Letters.Counter with { Size = 36, Color = Theme.Record }) { Y = -4 };
        energy.LabelTimer = time.Label;
        // The X is the middle of the energy counter, -718 - 300 / 2 = -868, and has to follow
        // changes of its place or width.
        return energy.ObjectTimer = new UIObject("timer")
        {
            Anchor = Anchor.TopRight.By(0.5f, 1), Size = new(158, 58), Position = new(-868, -130),
            Content = { new Surface("round", 18) { Color = Theme.Ink }, time },
        };
    }
}
