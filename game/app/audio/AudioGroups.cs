using Engine;

namespace Game.Client;

/// <summary>What gives way when something important sounds.</summary>
public static class AudioGroups
{
    public static readonly AudioGroup Music = new();

    /// <summary>Guns, hits and gems: what sounds all the time in a ride.</summary>
    public static readonly AudioGroup Fight = new();

    public static AudioGroup? Of(AudioType type) => type switch
    {
        >= AudioType.AbilityMachineGun and <= AudioType.AbilityReload => Fight,
        >= AudioType.EnemyCollision01 and <= AudioType.EnemyNear02 => Fight,
        AudioType.RoundCollectablesExperience or AudioType.RoundCollectablesCoins => Fight,
        _ => null,
    };
}
