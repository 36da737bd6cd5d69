using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>The picture of a level, with a stamp on difficult ones.</summary>
public sealed class LobbyLevelIcon : UIObject
{
    /// <param name="stampScale">The size of the stamp; below 1 for large pictures.</param>
    public LobbyLevelIcon(Sprite? sprite, bool isHard, float stampScale = 1) : base("level_icon")
    {
        Add<Image>(image => image.Sprite = sprite).TakeSpriteSize();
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
