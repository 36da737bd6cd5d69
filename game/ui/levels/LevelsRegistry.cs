using Engine;
using Engine.UI;
using Game.Client.Lobby;
using Game.Client.UI.Kit;

namespace Game.Client.UI.Levels;

/// <summary>The pictures of the campaign's levels.</summary>
public static class LevelsRegistry
{
    /// <param name="id">Of the picture, as the level's description names it.</param>
    public static LobbyLevelIcon Create(string id, bool isHard, UIObject root)
    {
        LobbyLevelIcon icon = Template.Make(() => LobbyLevelIcon.Make(root));
        icon.Set(Art.Surface(id));
        icon.SetHard(isHard);
        return icon;
    }
}
