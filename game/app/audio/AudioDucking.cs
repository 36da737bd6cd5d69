using Engine;

namespace Game.Client;

/// <summary>While a sound that matters is heard, music and guns become quieter.</summary>
public sealed class AudioDucking : Component
{
    private const float FallTime = 0.12f, RiseTime = 1;

    private static readonly Dictionary<AudioType, Cue> Cues = new()
    {
        [AudioType.RoundIncoming] = new(1.8f, 0.4f, 0.5f),
        [AudioType.BossThrowComing] = new(0.5f, 0.5f, 0.35f),
        [AudioType.BossShotComing] = new(0.6f, 0.5f, 0.35f),
        [AudioType.BossShot] = new(0.2f, 0.8f, 0.6f),
        [AudioType.BossObstacle] = new(0.3f, 0.8f, 0.6f),
        [AudioType.BossShield] = new(0.8f, 0.7f, 0.5f),
        [AudioType.UISeasonsLevel] = new(1, 0.5f, 0.5f),
        [AudioType.UIRewardChestOpenSmall] = new(1.2f, 0.4f, 1),
        [AudioType.UIRewardChestOpenBig] = new(1.8f, 0.4f, 1),
        [AudioType.UIRewardChestAppear] = new(0.8f, 0.5f, 1),
        [AudioType.UIRewardButton] = new(0.4f, 0.5f, 1),
        [AudioType.LobbyMerge] = new(1.5f, 0.4f, 1),
        [AudioType.LobbyNewLevel] = new(2, 0.4f, 0.5f),
        [AudioType.RoundLotteryOpen] = new(0.9f, 0.5f, 0.5f),
        [AudioType.VehicleExplosion] = new(1, 0.5f, 0.7f),
        [AudioType.RoundLevelWin] = new(3.2f, 0.4f, 0.3f),
        [AudioType.RoundLevelDefeat] = new(3.2f, 0.4f, 0.3f),
    };

    private readonly Ducked _music = new(AudioGroups.Music);
    private readonly Ducked _fight = new(AudioGroups.Fight);

    public void OnPlayed(AudioType type)
    {
        if (AudioListener.IsPaused || !Cues.TryGetValue(type, out Cue cue))
            return;
        _music.Duck(cue.Music, cue.Seconds);
        _fight.Duck(cue.Fight, cue.Seconds);
    }

    /// <summary>Goes on in a pause: that is when most of these are heard.</summary>
    protected override void OnUpdated()
    {
        _music.Simulate(Time.UnscaledDelta);
        _fight.Simulate(Time.UnscaledDelta);
    }

    /// <param name="Seconds">How long the others stay quiet.</param>
    /// <param name="Music">The music's volume meanwhile, 0 to 1.</param>
    /// <param name="Fight">The volume of guns, hits and gems meanwhile, 0 to 1.</param>
    private readonly record struct Cue(float Seconds, float Music, float Fight);

    /// <summary>A group of sounds that is made quieter for a while.</summary>
    private sealed class Ducked(AudioGroup group)
    {
        private float _volume = 1;
        private float _seconds;

        /// <summary>If several important sounds overlap, the lowest volume holds until the last of them is over.</summary>
        public void Duck(float volume, float seconds)
        {
            _volume = _seconds > 0 ? Math.Min(_volume, volume) : volume;
            _seconds = Math.Max(_seconds, seconds);
        }

        public void Simulate(float dt)
        {
            _seconds -= dt;
            float target = _seconds > 0 ? _volume : 1;
            group.Volume = Maths.MoveTowards(group.Volume, target, dt / (target < group.Volume ? FallTime : RiseTime));
        }
    }
}
