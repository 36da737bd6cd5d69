/*
 * Draws one division as a card with background, tier picture, title and number of players. The
 * constructor puts the elements together once, and Setup fills them from a League. Setup writes
 * each property that depends on the division or on isHero, so the same card can be filled again
 * after the league changes.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>One division of the league with its number of players.</summary>
public sealed class LeagueGlobalItemWidget : UIObject
{
    private const float IconSize = 284;

    private readonly Surface _containerEffect = new("halo");
    private readonly Surface _background = new("tier-0");
    private readonly Burst _shine = new(Color.White.WithAlpha(0.13f), 2600, 48) { Inset = new Edges(8), From = -470 };
    private readonly Picture _imageIcon = new((Sprite?)null, IconSize) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 210 };
    private readonly Picture _containerHero = new(LeagueRegistry.HeroIcon, 208) { Anchor = Anchor.Right, X = -56 };
    private readonly Caption _labelTitle = new("", Letters.CardTitle);
    private readonly Price _labelScore = new("people", "", new LetterStyle(Font.Black, 64, Color.White), 92);

    public LeagueGlobalItemWidget() : base("league")
    {
        Content.Add([
            _containerEffect, _background, _shine, _imageIcon,
            new Column { Anchor = Anchor.Left, X = 424, Align = Align.Left, Spacing = 16, Content = { _labelTitle, _labelScore } },
            _containerHero,
        ]);
    }

    public void Setup(League league, bool isHero, LocalizationModule localization)
    {
        Name = league.Config.LeagueId;
        Height = isHero ? 450 : 344;
        int index = league.Config.Index;
        // The background is limited to tier-0 to tier-5: index 7 still takes tier-5, while the
        // tier picture gets the index unclamped.
        _background.Image.Sprite = Art.Surface($"tier-{Math.Clamp(index, 0, 5)}");
        _imageIcon.Sprite = Art.LeagueTier(index);
        _imageIcon.Scale = isHero ? 1.2f : 1;
        (_labelTitle.Text, _labelTitle.Color) = (localization.Translate($"[{league.Config.Title}]"), LeagueRegistry.GetTitleColor(index));
        _labelScore.Text = TextTools.ConvertToScores(league.GlobalPlayers);
        // Written for both cases, so a card that showed the player's division loses these extras
        // once he has moved on.
        _containerEffect.IsActive = _containerHero.IsActive = _shine.IsActive = isHero;
    }
}
