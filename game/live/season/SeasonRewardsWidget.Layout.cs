/*
 * Lays out the rewards page: a strip with the free and premium headings, and below it a clipped
 * list with a ring that marks the present level. Build creates the list before the filler, which
 * is handed both the list and the ring. The cells are not made here; GetCellView passes MakeRow
 * and MakeHeader to the list for that.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

public sealed partial class SeasonRewardsWidget
{
    /// <summary>
    /// Leaves room for the strip: the premium button ends at 34 + 146 = 180, so the list starts 20
    /// below it.
    /// </summary>
    private const float Top = 200;

    private readonly Price _pricePremium = new("gem", "", Cap.Violet, 56);
    /// <summary>
    /// Shares its corner and width with _buttonPremium. ReDraw shows this one once premium is owned
    /// and hides the button then.
    /// </summary>
    private readonly Recess _objectPremiumPurchased = new("[season_premium_owned]", Letters.Row)
    {
        Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -50), Size = new(560, 116),
    };
    private CapButton _buttonPremium = null!;
    private RecyclingList _scroll = null!;
    private SeasonRewardsFiller _filler = null!;
    private Badge _labelTracker = null!;

    private void Build()
    {
        Anchor = Anchor.Fill;
        CapSize size = CapSize.M with { Height = 146, Letters = Letters.Outlined(60, 10, 5), Padding = 40 };
        _buttonPremium = new CapButton("[season_premium]", Cap.Violet, size)
        {
            Name = "premium", Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -34), Width = 560,
            Clicked = OnButtonPremium, Content = { _pricePremium },
        };
        var content = new UIObject("rows") { Anchor = Anchor.TopEdge };
        var view = new UIObject("track") { Anchor = Anchor.Fill, Content = { content } };
        view.Add<Mask>();
        _scroll = view.Add<RecyclingList>(list => list.Content = content.Rect);
        _labelTracker = new Badge("", "badge-season", 132);
        var tracker = new UIObject("marker")
        {
            Size = new(240),
            Content =
            {
                new Surface("round", 100) { Inset = new Edges(20), Color = Theme.Recess }, new Surface("ring-level"), _labelTracker,
            },
        };
        // The ring is a sibling of the scrolling view rather than a child of its content, so
        // scrolling doesn't carry it along and SeasonRewardsFiller can hold it at an edge.
        var track = new UIObject("list") { Anchor = Anchor.Fill, Inset = new Edges(0, Top, 0, 0), Content = { view, tracker } };
        track.Add<Mask>();
        _filler = track.Add<SeasonRewardsFiller>(filler => (filler.Scroll, filler.Tracker) = (_scroll, tracker));
        Content.Add([
            new Recess("[season_free]", Letters.Row)
            {
                Anchor = Anchor.TopLeft, Position = new(Theme.ScreenEdge, -50), Size = new(560, 116),
            },
            _objectPremiumPurchased, _buttonPremium, track,
        ]);
    }

    /// <summary>
    /// Build runs while the component is added, so a row has its parts before GetCellView calls
    /// Setup.
    /// </summary>
    private static SeasonRewardsRowWidget MakeRow() => new UIObject("level").Add<SeasonRewardsRowWidget>(row => row.Build());

    private static SeasonRewardsHeaderWidget MakeHeader() => new UIObject("bonus").Add<SeasonRewardsHeaderWidget>(header => header.Build());
}
