using Engine;
using Engine.UI;
using Game.Client.Lobby;
using Game.Client.UI.Kit;

namespace Game.Client.UI.Levels;

/// <summary>Creates the pictures of levels.</summary>
public static class LevelsRegistry
{
    /// <param name="id">The name of the picture, as in the level's description.</param>
    public static LobbyLevelIcon Create(string id, bool isHard, UIObject root)
    {
        LobbyLevelIcon icon = Template.Make(() => new LobbyLevelIcon(Art.Surface(id), isHard));
        root.Content.Add(icon);
        return icon;
    }
}
