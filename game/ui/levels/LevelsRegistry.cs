using Engine;
using Engine.UI;
using Game.Client.Lobby;
using Game.Client.UI.Kit;

namespace Game.Client.UI.Levels;

/// <summary>Creates the pictures of levels.</summary>
public static class LevelsRegistry
{
    /// <param name="id">The name of the picture, as in the level's description.</param>
    /// <param name="number">The level's place in the campaign, beginning with 1.</param>
    public static LobbyLevelIcon Create(string id, int number, bool isHard, UIObject root)
    {
        LobbyLevelIcon icon = Template.Make(() => new LobbyLevelIcon(Art.Surface(id), number, isHard));
        root.Content.Add(icon);
        return icon;
    }
}
