/*
 * Builds the top of the ride's screen: a path bar with a flag, a boss's health and shield bars,
 * two counters and a debug text. The path and boss containers share one anchor, position and size,
 * because Switch shrinks one away and lets the other grow in its place. Build has to come before
 * OnCreated and the updates, which use these objects without null checks.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class LevelWidget
{
    private const float BarHeight = 92;
    /// <summary>
    /// The least width of a counter. With 132 units of margins, a text wider than 84 units makes
    /// the counter grow.
    /// </summary>
    private const float CounterWidth = 216;

    /// <summary>The width of a counter without its text: its icon and margins.</summary>
    private const float CounterMargins = 132;

    public void Build(IClientContext context)
    {
        context.Fill(this);
        // Read once here; without it the debug text stays empty.
        _isDevelopment = context.IsDevelopment();
        _barPath = new Bar(BarColor.Yellow, 1130, BarHeight);
        _barBossHealth = new Bar(BarColor.Red, 1140, BarHeight) { X = 36 };
        // Stays full, because DrawShield changes only the text of this bar.
        _barBossShield = new Bar(BarColor.Cyan, 1140, BarHeight) { X = 36, Value = 1 };
        _containerDistance = new UIObject("distance")
        {
            Anchor = Anchor.TopLeft.By(0.5f, 0.5f), Position = new(605, -94), Size = new(1130, BarHeight),
            Content = { _barPath, new Picture("flag", 158) { Anchor = Anchor.Right.By(0.5f, 0.5f), Position = new(-6, 0) } },
        };
        _containerBoss = new UIObject("boss")
        {
            Anchor = Anchor.TopLeft.By(0.5f, 0.5f), Position = new(605, -94), Size = new(1130, BarHeight),
            Content = { _barBossHealth, _barBossShield },
        };
        foreach (Bar bar in (Bar[])[_barPath, _barBossHealth, _barBossShield])
            bar.Label.Size = 62;
        Mark(_barBossHealth, "skull");
        Mark(_barBossShield, "armor");
        _labelKills = new Counter("skull") { Width = CounterWidth };
        _labelCoins = new Counter("coin") { Width = CounterWidth };
        _labelKills.Label.Size = _labelCoins.Label.Size = 56;
        var debug = new Caption("", Letters.Outlined(36, 8, 0))
        {
            Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -190), Align = Align.Right,
        };
        _labelDebug = debug.Label;
        this.Content.Add([
            _containerDistance,
            _containerBoss,
            new Row { Anchor = Anchor.TopLeft, Position = new(70, -188), Spacing = 56, Content = { _labelKills, _labelCoins } },
            debug,
        ]);
    }

    private static void Mark(Bar bar, string icon) =>
        bar.Content.Add(new Picture(icon, 182) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 26 });
}
