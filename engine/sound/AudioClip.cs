using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine;

/// <summary>
/// A sound by its path below "resources", without extension. Files beside it named "…_b" to "…_d" are further takes,
/// played in turn so that a gun does not rattle like a typewriter.
/// </summary>
public sealed class AudioClip
{
    private static readonly ConcurrentDictionary<string, AudioClip> Loaded = [];

    private readonly string[] _files;
    private readonly Stack<Voice>[] _idle;
    private readonly Stack<Voice> _idleLoops = new();
    private readonly Lazy<Sound>[] _sounds;
    private int _take;

    private AudioClip(string path)
    {
        Name = Path.GetFileName(path);
        _files = new[] { "", "_b", "_c", "_d" }.Select(take => Resources.Locate(path + take, ".ogg", ".wav")).OfType<string>().ToArray();
        _idle = _files.Select(_ => new Stack<Voice>()).ToArray();
        _sounds = _files.Select(file => new Lazy<Sound>(() => Raylib.LoadSound(file))).ToArray();
        if (_files.Length == 0)
            Log.Error($"there is no sound \"{path}\"");
    }

    public string Name { get; }

    /// <summary>Asked for a factor each time the sound starts: a little wandering, or a ladder that climbs.</summary>
    public Func<float>? NextPitch { get; set; }

    public AudioGroup? Group { get; set; }

    internal Crowding Crowding { get; } = new();

    public static AudioClip Load(string path) => Loaded.GetOrAdd(path, static path => new AudioClip(path));

    /// <summary>Reads the files ahead of their first use, on another thread.</summary>
    public static Task Preload(IReadOnlyCollection<AudioClip> clips) => !AudioDevice.IsOpen ? Task.CompletedTask : MainThread.Run(() =>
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

    /// <summary>A voice to play this clip with, or none where nothing can be heard.</summary>
    internal Voice? Rent(bool loop)
    {
        if (!AudioDevice.IsOpen || _files.Length == 0)
            return null;
        if (loop)
            return _idleLoops.TryPop(out Voice? idleLoop) ? idleLoop : new StreamVoice(_files[0], _idleLoops);
        int take = _take++ % _files.Length;
        return _idle[take].TryPop(out Voice? idle) ? idle : new SoundVoice(_sounds[take].Value, _idle[take]);
    }
}
