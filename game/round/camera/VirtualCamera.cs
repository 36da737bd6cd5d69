using System.Numerics;
using Engine;

namespace Game.Client.Round;

/// <summary>
/// The operator behind the camera: it follows one object, each axis at its own pace, looks at another, and can be shaken.
/// It works in real time, through pauses.
/// </summary>
public sealed class VirtualCamera : Component
{
    /// <summary>Damping is the time after which a hundredth of the gap is left.</summary>
    private const float Rest = 4.605f;

    /// <summary>Metres and degrees of a shake of strength 1.</summary>
    private const float ShakeWay = 0.3f;
    private const float ShakeAngle = 1.2f;

    /// <summary>However far aside it has to look, what it follows stays within so many degrees of the picture's middle.</summary>
    private const float SubjectAside = 6;

    private Vector3 _position;
    private bool _isCut = true;
    private double _noiseTime;

    public Transform Follow { get; set; } = null!;

    public Transform LookAt { get; set; } = null!;

    /// <summary>What the picture is of.</summary>
    public Transform Subject { get; set; } = null!;

    /// <summary>Seconds, in the followed object's own directions; 0 keeps hard on it.</summary>
    public Vector3 Damping { get; set; }

    /// <summary>How far it shakes; 0 is still.</summary>
    public float AmplitudeGain { get; set; }

    public float FrequencyGain { get; set; }

    /// <summary>The point around which a shake turns.</summary>
    public Vector3 PivotOffset { get; set; }

    /// <summary>The next picture is taken from the goal, as if it had always been there.</summary>
    public void Cut() => _isCut = true;

    /// <summary>Moves this object.</summary>
    public void Solve(float dt)
    {
        Vector3 goal = Follow.Position;
        if (_isCut)
        {
            _position = goal;
            _isCut = false;
        }
        else
        {
            Vector3 gap = Follow.InverseTransformDirection(goal - _position);
            gap *= new Vector3(Left(Damping.X, dt), Left(Damping.Y, dt), Left(Damping.Z, dt));
            _position = goal - Follow.TransformDirection(gap);
        }
        Quaternion rotation = KeepSubject(LookAt.Position - _position);
        if (AmplitudeGain > 0)
        {
            _noiseTime += dt * FrequencyGain;
            Quaternion shake = Maths.Euler(Noise(3) * ShakeAngle, Noise(4) * ShakeAngle, Noise(5) * ShakeAngle);
            Vector3 way = new Vector3(Noise(0), Noise(1), Noise(2)) * ShakeWay + shake.Rotate(PivotOffset) - PivotOffset;
            Transform.SetPose(_position + rotation.Rotate(way), rotation * shake);
            return;
        }
        Transform.SetPose(_position, rotation);
    }

    private Quaternion KeepSubject(Vector3 view)
    {
        float aside = Maths.SignedAngle(view with { Y = 0 }, (Subject.Position - _position) with { Y = 0 }, Maths.Up);
        float kept = SubjectAside * MathF.Tanh(aside / SubjectAside);
        return Maths.AngleAxis(aside - kept, Maths.Up) * Maths.LookRotation(view);
    }

    /// <summary>The share of a gap that is still there after a while.</summary>
    private static float Left(float damping, float dt) => damping <= 0 ? 0 : MathF.Exp(-Rest * dt / damping);

    /// <summary>Wanders smoothly between about -1 and 1 times the strength.</summary>
    private float Noise(int channel)
    {
        double t = _noiseTime * 60 + channel * 31.7;
        return AmplitudeGain * (float)(Math.Sin(t) * 0.6 + Math.Sin(t * 2.17 + channel) * 0.3 + Math.Sin(t * 4.3 + channel * 2) * 0.1);
    }
}
