/*
 * Builds the level-up screen: the title band with its medal, a header with experience bar and
 * ability lines, and the column of cards. It creates the parts without data; OnSetup and OnShow
 * fill them, and MakeRoom chooses between two arrangements.
 */
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundLevelUpWindow
{
    /// <summary>
    /// MakeRoom uses the plain values normally and the Explained ones while the tutorial character
    /// speaks: the title then sits 50 lower and the cards 108 lower.
    /// </summary>
    private const float Title = 1340;
    private const float TitleExplained = 1290;
    private const float CardsTop = -1076;
    private const float CardsTopExplained = -1184;

    protected override void Build()
    {
        _objectTitle = new Band("[round_level_up_window_title]", BandKind.Level, 200);
        _objectTitle.Caption.Color = Color.White;
        _medalLevel = new Caption("", Letters.Outlined(260, 20, 12)) { Y = 30 };
        _medal = new Picture(Art.Surface("badge-account"), 760) { Y = -16, Content = { _medalLevel } };
        // Hangs on the band, so it moves with the title and stays visible when MakeRoom hides the
        // caption.
        _objectTitle.Content.Add(_medal);
        var experience = new UIObject("experience") { Anchor = Anchor.TopEdge, Y = -440, Height = 200, Inset = new Edges(160, 0) };
        _experience = experience.Add<ExperienceWidget>(widget => widget.Build());
        var lines = new Column { Anchor = Anchor.Top, Y = -630, Spacing = 22 };
        _abilities = lines.Add<AbilitiesContainerLineCombined>(container => container.Build());
        // Holds bar and lines together so that MakeRoom can switch both with one flag.
        _header = new UIObject("header") { Anchor = Anchor.Fill, Content = { experience, lines } };
        _cards = new Column { Anchor = Anchor.Top, Spacing = 66 };
        _selection = _cards.Add<AbilitiesContainerSelection>();
        Content.Add([
            new Shade(0.82f),
            new Surface("sunburst")
            {
                Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -800, Size = new(5000), Color = Color.Hex("54bdf8").WithAlpha(0.1f),
            },
            _header, _cards, _objectTitle,
        ]);
    }
}
