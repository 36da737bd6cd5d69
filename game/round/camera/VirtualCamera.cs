using System.Numerics;
using Engine;

namespace Game.Client.Round;

/// <summary>
/// Calculates where the camera is: it follows one object, with a delay of its own on each axis, looks at another, and can shake.
/// It runs in real time, also while the game is paused.
/// </summary>
public sealed class VirtualCamera : Component
{
    /// <summary>Makes "damping" the time after which only a hundredth of the distance is left: -ln(0.01).</summary>
    private const float Rest = 4.605f;

    /// <summary>How far a shake of strength 1 moves the camera, in metres, and how far it turns it, in degrees.</summary>
    private const float ShakeWay = 0.3f;
    private const float ShakeAngle = 1.2f;

    /// <summary>
    /// The subject stays within this many degrees of the picture's middle, even if the camera looks at something beside it.
    /// </summary>
    private const float SubjectAside = 6;

    private Vector3 _position;
    private bool _isCut = true;
    private double _noiseTime;

    public Transform Follow { get; set; } = null!;

    public Transform LookAt { get; set; } = null!;

    /// <summary>The object that must stay near the middle of the picture.</summary>
    public Transform Subject { get; set; } = null!;

    /// <summary>Seconds by which the camera lags behind, for each axis of the followed object; 0 follows at once.</summary>
    public Vector3 Damping { get; set; }

    /// <summary>The strength of the shaking; 0 for none.</summary>
    public float AmplitudeGain { get; set; }

    public float FrequencyGain { get; set; }

    /// <summary>The point around which a shake turns.</summary>
    public Vector3 PivotOffset { get; set; }

    /// <summary>Jumps to the goal in the next frame instead of gliding there.</summary>
    public void Cut() => _isCut = true;

    /// <summary>Moves the camera on by one frame.</summary>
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

    /// <summary>The share of a distance that is left after a time.</summary>
    private static float Left(float damping, float dt) => damping <= 0 ? 0 : MathF.Exp(-Rest * dt / damping);

    /// <summary>A smooth random value for shaking, between about -1 and 1 times the strength.</summary>
    private float Noise(int channel)
    {
        double t = _noiseTime * 60 + channel * 31.7;
        return AmplitudeGain * (float)(Math.Sin(t) * 0.6 + Math.Sin(t * 2.17 + channel) * 0.3 + Math.Sin(t * 4.3 + channel * 2) * 0.1);
    }
}
