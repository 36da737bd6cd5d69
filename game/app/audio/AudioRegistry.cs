using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>Every sound with its volume and cooldown.</summary>
[AssetSettings("registry_audio", "Resources/Registries")]
public sealed partial class AudioRegistry : AssetSettings<AudioRegistry>
{
    private readonly Dictionary<AudioType, Audio> _buffer = [];
    private float _baseVolume = 0.5f;
    private float _extraVolume;

    public float BaseVolume => _baseVolume;

    private IEnumerable<Dictionary<AudioType, Audio>> Groups => [_music, _lobby, _round, _ui, _abilities, _vehicle, _enemies];

    public Audio Get(AudioType type)
    {
        if (_buffer.TryGetValue(type, out Audio audio))
            return audio;
        Log.Error($"no audio with type = {type.GetDescription()} {type}");
        return default;
    }

    /// <summary>Applies the game's overall volume to every sound.</summary>
    public void UpdateVolume(float baseVolume, float extraDelta)
    {
        _baseVolume = baseVolume;
        _extraVolume = extraDelta;
        Reload();
    }

    public void Reload()
    {
        _buffer.Clear();
        foreach (Dictionary<AudioType, Audio> group in Groups)
        {
            foreach (var (type, audio) in group)
                _buffer[type] = audio with { Volume = (audio.Volume == 0 ? 1 : audio.Volume) * (_baseVolume + _extraVolume) };
        }
    }

    /// <summary>Loads all sound effects, so that the first one isn't late. Music is read while it plays.</summary>
    public Task Preload() => AudioClip.Preload([.. Groups.Where(group => group != _music).SelectMany(group => group.Values)
        .Select(audio => audio.AudioClip).OfType<AudioClip>()]);

    public void OnAudioModuleLoaded() => Reload();

    /// <summary>Logs all sounds that have no file. Useful after adding sounds.</summary>
    public void Validate()
    {
        foreach (Dictionary<AudioType, Audio> group in Groups)
        {
            foreach (var (type, audio) in group)
            {
                if (audio.AudioClip == null)
                    Log.Error($"audio clip not set for type [{type}]");
            }
        }
    }
}
