using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The faces of the league.</summary>
public static class LeagueRegistry
{
    private const int AvatarCount = 19;

    /// <summary>The player's own.</summary>
    public static Sprite? HeroIcon => Art.Driver("hero");

    /// <summary>A rival's, always the same for the same name.</summary>
    public static Sprite? GetIcon(int nameIndex) => Art.Driver($"player_avatar_{nameIndex % AvatarCount:D2}");

    /// <summary>The paint of a tier's name, from the lowest up.</summary>
    public static Color GetTitleColor(int index)
    {
        string[] colors = ["f0b58c", "dfe9ee", "ffb566", "e8f4ff", "ffe37a", "e5c0ff"];
        return Color.Hex(colors[Math.Clamp(index, 0, colors.Length - 1)]);
    }
}
