/*
 * Turns named sounds into playback: it looks up clip, volume and cooldown in the registry and
 * hands them to AudioBehaviour, which owns the audio sources. Requests come as events or as direct
 * calls and end in the same methods. Single sounds also go to AudioDucking, which lowers music and
 * guns for some of them. Load has to run before any playing, since it creates the sources and
 * fetches the registry and settings.
 */
using Core;
using Core.Client.Context;
using Core.Client.Haptic;
using Core.Client.UI;
using Engine;
using Game.Client.Lobby;

namespace Game.Client;

/// <summary>Plays the sounds that the game names, by event or by call, as the player's settings allow.</summary>
public sealed class AudioModule : IClientContextModule
{
    [FromContext] private readonly ProfileModule _profileModule = null!;
    /// <summary>
    /// Time since each sound was last played. Sounds without a cooldown get no entry.
    /// </summary>
    private readonly Dictionary<AudioType, Stopwatch> _cooldowns = [];
    private IClientContext _context = null!;
    private AudioBehaviour _audio = null!;
    private AudioDucking _ducking = null!;
    private AudioRegistry _registry = null!;
    private SettingsData _settings = null!;

    public AudioBehaviour Audio => _audio;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _registry = AudioRegistry.Instance;
        _settings = _profileModule.Settings;
        _audio = new SceneObject("audio").Add<AudioBehaviour>();
        _audio.SetGlobal();
        // Creates the sources, which the calls for playing and UpdateSettings need. It adds to the
        // list of sources, so it is called just once.
        _audio.Generate();
        _ducking = _audio.Object.Add<AudioDucking>();
        _registry.OnAudioModuleLoaded();

        _context.AddDisposable(new EventObserver<LobbyLoadedEvent>(OnLobbyLoaded));
        _context.AddDisposable(new EventObserver<AudioEvent>(OnAudio));
        _context.AddDisposable(new EventObserver<AudioStopEvent>(OnAudioStop));
        _context.AddDisposable(new EventObserver<UIAudioEvent>(OnUIAudio));
        // Comes last because it needs both the sources and the settings.
        UpdateSettings();
        return Task.CompletedTask;
    }

    /// <summary>Plays a sound once, unless it was played within its cooldown.</summary>
    public void SimplePlay(AudioType type)
    {
        Audio audio = _registry.Get(type);
        // A sound refused here doesn't reach the ducking either, so the music isn't lowered for
        // something nobody hears.
        if (audio.Cooldown > 0 && IsTooSoon(type, audio.Cooldown))
            return;
        _audio.SimplePlay(audio.AudioClip, audio.Volume);
        _ducking.OnPlayed(type);
    }

    /// <summary>Repeats a sound until it is stopped. A new loop ends the one before.</summary>
    public void LoopPlay(AudioType type)
    {
        Audio audio = _registry.Get(type);
        _audio.LoopPlay(audio.AudioClip, audio.Volume);
    }

    /// <summary>
    /// Works by clip, not by type: sources for short effects and the loop stop if they hold this
    /// clip, so another type with the same clip stops too. The music and the long sound are left
    /// alone.
    /// </summary>
    public void Stop(AudioType type) => _audio.Stop(_registry.Get(type).AudioClip);

    /// <summary>
    /// Replaces the current music and fades to the registered volume within half a second. From
    /// then on, TurnAmbientVolume counts from that volume.
    /// </summary>
    public void AmbientPlay(AudioType type)
    {
        Audio audio = _registry.Get(type);
        _audio.AmbientPlay(audio.AudioClip, audio.Volume);
    }

    public void PlayLobbyAmbient() => AmbientPlay(AudioType.MusicMain);

    public void PlayBattleAmbient() => AmbientPlay(AudioType.MusicRound);

    /// <summary>
    /// The factor applies to the registered volume, not to the current one. With a volume of 0.5, a
    /// factor of 0.3 leads to 0.15, also when called twice, and a factor of 1 restores 0.5.
    /// </summary>
    public void TurnAmbientVolume(float factor, float time) => _audio.TurnAmbientVolume(factor, time);

    /// <summary>Turns the music down for the fanfare that ends a round.</summary>
    public void TurnDownAmbient() => TurnAmbientVolume(0.3f, 0.5f);

    /// <summary>Applies the player's switches for sound, music and vibration. Call it after each change.</summary>
    public void UpdateSettings()
    {
        _audio.Setup(_settings.MusicEnabled, _settings.SoundEnabled);
        HapticManager.SetEnabled(_settings.VibrationEnabled);
    }

    /// <summary>
    /// Also records the play when it returns false, so call it once per attempt. A refused attempt
    /// doesn't restart the watch: with a cooldown of 0.1, a sound played at 0 is refused at 0.05
    /// and allowed at 0.1.
    /// </summary>
    private bool IsTooSoon(AudioType type, float cooldown)
    {
        if (!_cooldowns.TryGetValue(type, out Stopwatch? watch))
            _cooldowns.Add(type, watch = new Stopwatch());
        else if (watch.ElapsedSeconds < cooldown)
            return true;
        watch.Restart();
        return false;
    }

    private void OnLobbyLoaded(LobbyLoadedEvent e) => PlayLobbyAmbient();

    private void OnAudio(AudioEvent e)
    {
        // Loops skip both the cooldown and the ducking.
        if (e.IsLoop)
            LoopPlay(e.AudioType);
        else
            SimplePlay(e.AudioType);
    }

    private void OnAudioStop(AudioStopEvent e) => Stop(e.AudioType);

    private void OnUIAudio(UIAudioEvent e)
    {
        switch (e.Type)
        {
            case UIAudioType.WindowShow or UIAudioType.PopupShow or UIAudioType.WidgetShow:
                SimplePlay(AudioType.UICommonPopupShow);
                break;
            case UIAudioType.ButtonPress or UIAudioType.ButtonClose:
                SimplePlay(AudioType.UICommonButton);
                break;
            // Hiding is silent on purpose of this case; without it, these types would reach the
            // default and throw.
            case UIAudioType.WindowHide or UIAudioType.PopupHide or UIAudioType.WidgetHide:
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(e), $"argument out of range exception, code = {(int)e.Type}");
        }
    }
}
