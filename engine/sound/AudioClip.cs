using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine;

/// <summary>
/// A sound, named by its path below "resources" without extension. Files with "_b" to "_d" at the end of the name are variations,
/// which are played in turn.
/// </summary>
public sealed class AudioClip
{
    private static readonly ConcurrentDictionary<string, AudioClip> Loaded = [];

    private readonly string[] _files;
    private readonly Queue<SoundVoice>[] _idle;
    private readonly Queue<StreamVoice> _idleLoops = new();
    private readonly Lazy<Sound>[] _sounds;
    private int _take;
    private int _opening;

    private AudioClip(string path)
    {
        Name = Path.GetFileName(path);
        _files = new[] { "", "_b", "_c", "_d" }.Select(take => Resources.Locate(path + take, ".ogg", ".wav")).OfType<string>().ToArray();
        _idle = _files.Select(_ => new Queue<SoundVoice>()).ToArray();
        _sounds = _files.Select(file => new Lazy<Sound>(() => Raylib.LoadSound(file))).ToArray();
        if (_files.Length == 0)
            Log.Error($"there is no sound \"{path}\"");
    }

    public string Name { get; }

    /// <summary>Returns the pitch for the next start; 1 is normal. Null for always normal.</summary>
    public Func<float>? NextPitch { get; set; }

    /// <summary>
    /// The seconds at which a loop can begin, used in turn. The first is chosen at random, so that players who start the game
    /// once a day don't always hear the same part.
    /// </summary>
    public IReadOnlyList<float> Openings
    {
        get;
        set => (field, _opening) = (value, Chance.Show.Range(0, value.Count));
    } = [0];

    public AudioGroup? Group { get; set; }

    internal RepeatLimiter Repeats { get; } = new();

    public static AudioClip Load(string path) => Loaded.GetOrAdd(path, static path => new AudioClip(path));

    /// <summary>Reads the files ahead of their first use, on another thread.</summary>
    public static Task Preload(IReadOnlyCollection<AudioClip> clips) => !AudioDevice.IsOpen ? Task.CompletedTask : MainThread.Offload(() =>
    {
        foreach (AudioClip clip in clips)
        {
            foreach (Lazy<Sound> sound in clip._sounds)
            {
                if (AudioDevice.IsOpen)
                    _ = sound.Value;
            }
        }
    });

    public override string ToString() => Name;

    /// <summary>A voice to play this clip with, or null if there is no sound device or file.</summary>
    internal Voice? Rent(bool loop)
    {
        if (!AudioDevice.IsOpen || _files.Length == 0)
            return null;
        if (loop)
        {
            StreamVoice stream = Reuse(_idleLoops) ?? new StreamVoice(_files[0], _idleLoops);
            stream.Opening = Openings[_opening++ % Openings.Count];
            return stream;
        }
        int take = _take++ % _files.Length;
        return Reuse(_idle[take]) ?? new SoundVoice(_sounds[take].Value, _idle[take]);
    }

    /// <summary>Stops all effects that are still fading out.</summary>
    internal static void CutEffects()
    {
        foreach (SoundVoice voice in Loaded.Values.SelectMany(clip => clip._idle).SelectMany(idle => idle))
            voice.Cut();
    }

    private static T? Reuse<T>(Queue<T> idle) where T : Voice => idle.TryPeek(out T? oldest) && !oldest.IsPlaying ? idle.Dequeue() : null;
}
