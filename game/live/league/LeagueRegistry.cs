using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The pictures of the players in the league, and the colours of its divisions.</summary>
public static class LeagueRegistry
{
    private const int AvatarCount = 19;

    /// <summary>The player's own picture.</summary>
    public static Sprite? HeroIcon => Art.Driver("hero");

    /// <summary>The picture of an invented player, always the same for the same name.</summary>
    public static Sprite? GetIcon(int nameIndex) => Art.Driver($"player_avatar_{nameIndex % AvatarCount:D2}");

    /// <summary>The colour of a division's name; 0 is the lowest division.</summary>
    public static Color GetTitleColor(int index)
    {
        string[] colors = ["f0b58c", "dfe9ee", "ffb566", "e8f4ff", "ffe37a", "e5c0ff"];
        return Color.Hex(colors[Math.Clamp(index, 0, colors.Length - 1)]);
    }
}
