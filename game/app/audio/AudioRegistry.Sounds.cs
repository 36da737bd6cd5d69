/*
 * Holds the raw volume, pitch variation and cooldown of the sounds, grouped into dictionaries that
 * are filled by field initializers while the registry is constructed. Each entry gets its clip
 * through Music or Sounds.Add. The volumes here stay unscaled: Reload multiplies them by the
 * overall volume and puts the results into _buffer, so repeated volume changes never add up. Get
 * reads only _buffer, so it finds nothing before the first Reload, and a change to these
 * dictionaries is heard only after another one.
 */
using Core.Util;
using Engine;

namespace Game.Client;

// How loud every sound is, how much its pitch wanders, and how often it may start.
public sealed partial class AudioRegistry
{
    /// <summary>A change of pitch so small that melodic sounds stay in tune with the music.</summary>
    private const float Tuned = 0.003f;

    /// <summary>
    /// After the volume come the openings, not a spread and a cooldown as in the other lists:
    /// music_main may begin at 0, 34.29 or 57.14 seconds. A volume above 1 is possible because
    /// Reload scales it: 1.2 at the initial base volume of 0.5 gives 0.6.
    /// </summary>
    private readonly Dictionary<AudioType, Audio> _music = new()
    {
        [AudioType.MusicMain] = Music("music_main", 1.2f, 0, 34.29f, 57.14f),
        [AudioType.MusicRound] = Music("music_round", 0.6f, 0, 145.12f),
    };

    /// <summary>
    /// The numbers are volume, spread and cooldown. UICommonButton thus has volume 0.5, a pitch
    /// between 0.97 and 1.03, and cooldown 0.05. Don't write volume 0 to mute a sound, because
    /// Reload takes 0 as 1.
    /// </summary>
    private readonly Dictionary<AudioType, Audio> _ui = new Sounds
    {
        { AudioType.UICommonButton, 0.5f, 0.03f, 0.05f },
        { AudioType.UICommonPopupShow, 0.3f, 0.02f, 0.15f },
        { AudioType.UIRewardChestAppear, 0.45f, Tuned, 0.1f },
        { AudioType.UIRewardCommonAppear, 0.45f, 0, 0.05f },
        { AudioType.UIRewardChestOpenSmall, 0.45f, Tuned, 0.1f },
        { AudioType.UIRewardChestOpenBig, 0.45f, Tuned, 0.1f },
        { AudioType.UICurrencyApply, 0.35f, Tuned, 0.08f },
        { AudioType.UICurrencySpend, 0.5f, 0, 0.1f },
        { AudioType.UISeasonsFill, 0.5f, 0, 0.1f },
        { AudioType.UISeasonsLevel, 0.5f, 0, 0.1f },
        { AudioType.UISeasonsUnlock, 0.5f, 0, 0.1f },
        { AudioType.UIRewardButton, 0.6f, 0, 0.05f },
    };

    /// <summary>
    /// A cooldown can only be given after a spread, hence the 0 in the middle for sounds of fixed
    /// pitch, such as LobbyMerge.
    /// </summary>
    private readonly Dictionary<AudioType, Audio> _lobby = new Sounds
    {
        { AudioType.LobbyNewLevel, 0.55f },
        { AudioType.LobbyMerge, 0.4f, 0, 0.05f },
        { AudioType.LobbyItemNewLevel, 0.45f, Tuned, 0.1f },
        { AudioType.LobbyLearnTalent, 0.4f, 0, 0.05f },
        { AudioType.LobbyEquipmentOn, 0.45f, 0.02f, 0.1f },
        { AudioType.LobbyEquipmentOff, 0.45f, 0.02f, 0.1f },
    };

    /// <summary>
    /// RoundCollectablesExperience passes a method instead of a spread, which selects the other
    /// Add. Its one GemLadder lives as long as the clip's delegate and remembers the step between
    /// calls; a new ladder for each call would always give 0.75.
    /// </summary>
    private readonly Dictionary<AudioType, Audio> _round = new Sounds
    {
        { AudioType.RoundLotteryOpen, 0.55f },
        { AudioType.RoundLotteryResult, 0.4f, 0, 0.05f },
        { AudioType.RoundLotteryReward, 0.4f, 0, 0.05f },
        { AudioType.RoundLotteryRun, 0.4f, 0, 0.05f },
        { AudioType.RoundObstacleImpact, 0.6f, 0.06f, 0.12f },
        { AudioType.RoundCollectablesExperience, 0.25f, new GemLadder().Next, 0.06f },
        { AudioType.RoundCollectablesMagnet, 0.65f, 0, 0.2f },
        { AudioType.RoundCollectablesHeal, 0.65f, 0, 0.2f },
        { AudioType.RoundCollectablesCoins, 0.4f, Tuned, 0.08f },
        { AudioType.RoundCollectablesDynamite, 0.9f, 0.04f, 0.3f },
        { AudioType.RoundIncoming, 0.5f, 0, 1 },
        { AudioType.RoundLevelDefeat, 0.8f },
        { AudioType.RoundLevelWin, 0.8f },
    };

    /// <summary>
    /// No entry here gives a cooldown, so it is 0 for all of them.
    /// </summary>
    private readonly Dictionary<AudioType, Audio> _abilities = new Sounds
    {
        { AudioType.AbilityMachineGun, 0.35f, 0.04f },
        { AudioType.AbilityShotGun, 0.45f, 0.04f },
        { AudioType.AbilityRailGun, 0.45f, 0.04f },
        { AudioType.AbilityBoomerang, 0.35f, 0.05f },
        { AudioType.AbilityDiscoBallLaunch, 0.4f, Tuned },
        { AudioType.AbilityDiscoBallBounce, 0.4f, Tuned },
        { AudioType.AbilityAura, 0.14f },
        { AudioType.AbilityLightning, 0.5f, 0.06f },
        { AudioType.AbilityRocketLaunch, 0.35f, 0.06f },
        { AudioType.AbilityAirStrikeExplosion01, 0.4f, 0.08f },
        { AudioType.AbilityAirStrikeExplosion02, 0.4f, 0.08f },
        { AudioType.AbilityAirStrikeFlight, 0.3f },
        { AudioType.AbilitySawLaunch, 0.4f, 0.05f },
        { AudioType.AbilityRocketExplosion01, 0.5f, 0.06f },
        { AudioType.AbilityRocketExplosion02, 0.5f, 0.06f },
        { AudioType.AbilityExplosion, 0.6f, 0.08f },
        { AudioType.AbilityReload, 0.8f, 0.06f },
    };

    private readonly Dictionary<AudioType, Audio> _vehicle = new Sounds
    {
        { AudioType.VehicleExplosion, 0.9f, 0.04f, 0.3f },
        { AudioType.VehicleTires, 0.14f, 0.08f, 8 },
        { AudioType.VehicleLanding, 0.6f, 0.06f, 0.12f },
        { AudioType.VehicleEngine01, 1 },
        { AudioType.VehicleEngine02, 1 },
    };

    /// <summary>
    /// Spread 0.1 is the widest in the registry: the pitch lies between 0.9 and 1.1.
    /// </summary>
    private readonly Dictionary<AudioType, Audio> _enemies = new Sounds
    {
        { AudioType.EnemyCollision01, 0.4f, 0.1f, 0.07f },
        { AudioType.EnemyCollision02, 0.4f, 0.1f, 0.07f },
        { AudioType.EnemyNear01, 0.4f, 0.1f, 0.07f },
        { AudioType.EnemyNear02, 0.4f, 0.1f, 0.07f },
        { AudioType.BossObstacle, 0.5f, 0.05f, 0.12f },
        { AudioType.BossShield, 0.5f, 0.05f, 0.12f },
        { AudioType.BossShot, 0.5f, 0.05f, 0.12f },
        { AudioType.BossThrowComing, 0.85f, 0.03f, 0.3f },
        { AudioType.BossShotComing, 0.65f, 0.03f, 0.3f },
        { AudioType.BossWetDamage, 0.5f, 0.05f, 0.12f },
        { AudioType.BossWetSpawn, 0.5f, 0.05f, 0.12f },
    };

    /// <param name="openings">Places in the file, in seconds, at which the music may begin.</param>
    private static Audio Music(string file, float volume, params float[] openings)
    {
        // The name is used as it stands, without the renaming that Sounds.Add does.
        AudioClip clip = AudioClip.Load($"Music/{file}");
        (clip.Group, clip.Openings) = (AudioGroups.Music, openings);
        return new Audio(clip, volume, 0);
    }

    /// <summary>The list of sounds, with short ways to add to it.</summary>
    private sealed class Sounds : Dictionary<AudioType, Audio>
    {
        /// <param name="spread">How much the pitch differs at random each time.</param>
        public void Add(AudioType type, float volume, float spread = 0, float cooldown = 0) =>
            Add(type, volume, spread == 0 ? null : () => Chance.Show.Range(1 - spread, 1 + spread), cooldown);

        /// <summary>
        /// The other overload ends here too, with null as pitch when its spread is 0. The prefix is
        /// removed before the name is put in lower case, so only a lower-case "sound_" goes:
        /// "sound_Horn" would become "horn".
        /// </summary>
        public void Add(AudioType type, float volume, Func<float>? pitch, float cooldown)
        {
            // Files have the names used in the game data, without the "sound_" that some of those begin with.
            string file = type.GetMemberDescription().Replace("sound_", "").ToLowerInvariant();
            AudioClip clip = AudioClip.Load($"Sounds/{file}");
            // The delegate is stored, not its result, so that each call can give a new pitch.
            clip.NextPitch = pitch;
            clip.Group = AudioGroups.Of(type);
            // This is the dictionary's own Add, which throws if a type occurs twice in one list. A
            // type in two lists isn't noticed: Reload keeps the one from the later group.
            Add(type, new Audio(clip, volume, cooldown));
        }
    }
}
