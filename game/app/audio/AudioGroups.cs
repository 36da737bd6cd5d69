using Engine;

namespace Game.Client;

/// <summary>Sounds that become quieter while something important is heard: see <see cref="AudioDucking"/>.</summary>
public static class AudioGroups
{
    public static readonly AudioGroup Music = new();

    /// <summary>Guns, hits and gems: what sounds all the time in a ride.</summary>
    public static readonly AudioGroup Fight = new() { FullVolumeStarts = 10 };

    public static AudioGroup? Of(AudioType type) => type switch
    {
        >= AudioType.AbilityMachineGun and <= AudioType.AbilityReload => Fight,
        >= AudioType.EnemyCollision01 and <= AudioType.EnemyNear02 => Fight,
        AudioType.RoundCollectablesExperience or AudioType.RoundCollectablesCoins => Fight,
        _ => null,
    };
}
