using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>The picture of a campaign level, with a stamp on the hard ones.</summary>
public sealed class LobbyLevelIcon : Component
{
    private Image _icon = null!;
    private UIObject _hard = null!;

    public static LobbyLevelIcon Make(UIObject parent)
    {
        var picture = new UIObject("level_icon", parent);
        var stamp = new Stamp("[lobby_level_hard]", 54, isRed: true) { Anchor = Anchor.TopLeft.By(0.5f, 0.5f), Position = new(64, 16), Angle = 8 };
        var skull = new Picture("skull", 66);
        stamp.Content.Add(skull);
        skull.SiblingIndex = 0;
        picture.Content.Add(stamp);
        return picture.Add<LobbyLevelIcon>(icon => (icon._icon, icon._hard) = (picture.Add<Image>(), stamp));
    }

    public void Set(Sprite? sprite)
    {
        _icon.Sprite = sprite;
        _icon.TakeSpriteSize();
    }

    /// <summary>Smaller on a picture that is shown large.</summary>
    public float StampScale
    {
        set => _hard.Scale = value;
    }

    public void SetHard(bool isHard) => _hard.IsActive = isHard;
}
