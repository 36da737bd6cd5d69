using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>The picture of a level with its number, and with a stamp on difficult ones.</summary>
public sealed class LobbyLevelIcon : UIObject
{
    /// <param name="number">The level's place in the campaign, beginning with 1.</param>
    /// <param name="stampScale">The size of the number and the stamp; below 1 for large pictures.</param>
    public LobbyLevelIcon(Sprite? sprite, int number, bool isHard, float stampScale = 1) : base("level_icon")
    {
        Add<Image>(image => image.Sprite = sprite).TakeSpriteSize();
        Content.Add(new UIObject("number")
        {
            Anchor = Anchor.BottomRight.By(0.5f, 0.5f), Position = new(-34, 30), Size = new(112), Scale = stampScale,
            Content = { new Surface("disc-bone"), new Caption($"{number}", Letters.Plate with { Size = 66 }) },
        });
        if (!isHard)
            return;
        var skull = new Picture("skull", 66);
        Content.Add(new Stamp("[lobby_level_hard]", 54, isRed: true)
        {
            Anchor = Anchor.TopLeft.By(0.5f, 0.5f), Position = new(64, 16), Angle = 8, Scale = stampScale, Content = { skull },
        });
        skull.SiblingIndex = 0;
    }
}
