using System.Numerics;

namespace Engine.Drawing;

/// <summary>An animation clip of a model. Values between two keyframes are interpolated.</summary>
public sealed class ModelClip
{
    private readonly Track<Vector3>[] _positions;
    private readonly Track<Quaternion>[] _rotations;
    private readonly Track<Vector3>[] _scales;

    internal ModelClip(string name, Track<Vector3>[] positions, Track<Quaternion>[] rotations, Track<Vector3>[] scales)
    {
        Name = name;
        (_positions, _rotations, _scales) = (positions, rotations, scales);
        Length = positions.Select(t => t.Times[^1]).Concat(rotations.Select(t => t.Times[^1])).Concat(scales.Select(t => t.Times[^1]))
            .DefaultIfEmpty().Max();
    }

    public string Name { get; }

    /// <summary>The clip's length in seconds.</summary>
    public float Length { get; }

    /// <summary>Sets the pose to that at a time of the clip. A weight below 1 mixes it with the previous pose.</summary>
    public void Apply(Pose pose, float time, float weight = 1)
    {
        foreach (Track<Vector3> track in _positions)
        {
            (int a, int b, float t) = track.Find(time);
            Vector3 value = Vector3.Lerp(track.Values[a], track.Values[b], t);
            pose.Positions[track.Node] = weight >= 1 ? value : Vector3.Lerp(pose.Positions[track.Node], value, weight);
        }
        foreach (Track<Quaternion> track in _rotations)
        {
            (int a, int b, float t) = track.Find(time);
            Quaternion value = Quaternion.Lerp(track.Values[a], track.Values[b], t);
            pose.Rotations[track.Node] = weight >= 1 ? value : Quaternion.Lerp(pose.Rotations[track.Node], value, weight);
        }
        foreach (Track<Vector3> track in _scales)
        {
            (int a, int b, float t) = track.Find(time);
            Vector3 value = Vector3.Lerp(track.Values[a], track.Values[b], t);
            pose.Scales[track.Node] = weight >= 1 ? value : Vector3.Lerp(pose.Scales[track.Node], value, weight);
        }
    }

    /// <summary>The keyframes of one node: their times and values.</summary>
    internal readonly record struct Track<T>(int Node, float[] Times, T[] Values)
    {
        /// <summary>The keyframes before and after a time, and the position between them, 0 to 1.</summary>
        public (int A, int B, float T) Find(float time)
        {
            int after = Array.BinarySearch(Times, time);
            if (after >= 0)
                return (after, after, 0);
            after = ~after;
            if (after == 0)
                return (0, 0, 0);
            if (after == Times.Length)
                return (after - 1, after - 1, 0);
            return (after - 1, after, (time - Times[after - 1]) / (Times[after] - Times[after - 1]));
        }
    }
}
