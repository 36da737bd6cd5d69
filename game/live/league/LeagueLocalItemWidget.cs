/*
 * Fills one row of the league's table from a LeagueRecord. Build creates the row's elements and
 * runs once for a new cell, before the first Setup. The list reuses cells for different records,
 * so Setup writes the full look for the player as well as for the others.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A player in the league's table: place, picture, name and points.</summary>
public sealed class LeagueLocalItemWidget : ListCell
{
    private readonly Surface _background = new("tile-steel");
    private readonly Surface _objectHero = new("halo");
    private readonly Caption _labelPlace = new("", Letters.Counter) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 96 };
    private readonly Picture _imageAvatar = new((Sprite?)null, 146) { Anchor = Anchor.Left, X = 178 };
    /// <summary>
    /// Markup is off so that a name containing markup characters appears as it is written.
    /// </summary>
    private readonly Caption _labelName = new("", Letters.Counter) { Anchor = Anchor.Left, X = 358, Label = { HasMarkup = false } };
    private readonly Recess _labelScore = new(" ", Letters.Counter with { Size = 58, Color = Theme.Record })
    {
        Anchor = Anchor.Right, X = -26, Size = new(226, 92),
    };

    public void Build() => ((UIObject)Object).Content.Add(new UIObject("row")
    {
        Anchor = Anchor.Fill, Inset = new Edges(Theme.ScreenEdge, 10),
        Content = { _objectHero, _background, _labelPlace, _imageAvatar, _labelName, _labelScore },
    });

    public void Setup(LeagueRecord record)
    {
        _labelName.Label.Style = Write(record.IsHero ? Theme.BoneText : Color.White);
        _labelPlace.Label.Style = Write(record.IsHero ? Theme.BoneText : Theme.QuietText);
        (_labelName.Text, _labelPlace.Text, _labelScore.Text) = (record.Name, $"{record.Place}", TextTools.ConvertToScores(record.Score));
        // An invented player's picture follows from his name index, so a new name brings its own
        // picture: index 40 gives 40 % 19 = 2, player_avatar_02.
        _imageAvatar.Sprite = record.IsHero ? LeagueRegistry.HeroIcon : LeagueRegistry.GetIcon(record.NameIndex);
        _background.Image.Sprite = Art.Surface(record.IsHero ? "tile-bone" : "tile-steel");
        _objectHero.IsActive = record.IsHero;

        static LetterStyle Write(Color color) => new(Font.Black, 60, color);
    }
}
