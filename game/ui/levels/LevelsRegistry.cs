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
        LobbyLevelIcon icon = Template.Make(() => new LobbyLevelIcon(Art.Surface(id), isHard));
        root.Content.Add(icon);
        return icon;
    }
}
