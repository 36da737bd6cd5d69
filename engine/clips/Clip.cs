using System.Numerics;
using Engine.Drawing;

namespace Engine;

/// <summary>
/// A movement written down as values at times, with names that are called out on the way. It can move anything: a thing of
/// the interface, a jointed figure, a number.
/// </summary>
public sealed class Clip(string name)
{
    private readonly List<Action<float>> _tracks = [];
    private readonly List<(float Time, string Name)> _marks = [];

    public string Name { get; } = name;

    /// <summary>Seconds, up to the last key.</summary>
    public float Length { get; private set; }

    internal IReadOnlyList<(float Time, string Name)> Marks => _marks;

    /// <summary>The way from one key to the next follows the later one's curve.</summary>
    public Clip Move(Action<float> set, params (float Time, float Value, Ease Ease)[] keys) => Add(keys, set, static (a, b, t) => a + (b - a) * t);

    public Clip Move(Action<Vector2> set, params (float Time, Vector2 Value, Ease Ease)[] keys) => Add(keys, set, static (a, b, t) => a + (b - a) * t);

    public Clip Move(Action<Vector3> set, params (float Time, Vector3 Value, Ease Ease)[] keys) => Add(keys, set, static (a, b, t) => a + (b - a) * t);

    public Clip Move(Action<Color> set, params (float Time, Color Value, Ease Ease)[] keys) => Add(keys, set, Color.LerpFree);

    /// <summary>A figure's own movement.</summary>
    public Clip Move(Pose pose, ModelClip clip)
    {
        Length = Math.Max(Length, clip.Length);
        _tracks.Add(time => clip.Apply(pose, Math.Min(time, clip.Length)));
        return this;
    }

    /// <summary>Called out each time the clip passes there.</summary>
    public Clip Mark(string name, float time)
    {
        Length = Math.Max(Length, time);
        _marks.Add((time, name));
        return this;
    }

    /// <summary>Puts everything where it is at this time.</summary>
    public void Apply(float time)
    {
        foreach (Action<float> track in _tracks)
            track(time);
    }

    private Clip Add<T>((float Time, T Value, Ease Ease)[] keys, Action<T> set, Func<T, T, float, T> mix)
    {
        if (keys.Length == 0)
            return this;
        Length = Math.Max(Length, keys[^1].Time);
        _tracks.Add(time =>
        {
            int next = 0;
            while (next < keys.Length && keys[next].Time <= time)
                next++;
            if (next == 0 || next == keys.Length)
            {
                set(keys[Math.Max(0, next - 1)].Value);
                return;
            }
            var (from, value, _) = keys[next - 1];
            set(mix(value, keys[next].Value, keys[next].Ease.Apply((time - from) / (keys[next].Time - from))));
        });
        return this;
    }
}
