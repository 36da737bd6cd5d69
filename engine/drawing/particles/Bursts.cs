using System.Numerics;

namespace Engine.Drawing;

/// <summary>An effect that starts again and again at other places: hits, blasts, sparks. When all are busy the oldest makes room.</summary>
public sealed class Bursts : WorldVisual
{
    private Particles[] _particles = [];
    private int _next;

    /// <param name="count">How many can be seen at once.</param>
    public void Prepare(ParticleEffect effect, int count) => _particles = [.. Enumerable.Range(0, count).Select(_ => new Particles(effect))];

    public void Play(Vector3 position, float scale = 1) => Play(position, Quaternion.Identity, scale);

    /// <param name="rotation">Turns forward into the direction the particles leave in.</param>
    public void Play(Vector3 position, Quaternion rotation, float scale = 1)
    {
        if (_particles.Length == 0 || !IsActiveAndEnabled)
            return;
        Particles particles = _particles[_next];
        _next = (_next + 1) % _particles.Length;
        (particles.Position, particles.Rotation, particles.Scale) = (position, rotation, scale);
        particles.Restart();
    }

    public void Clear()
    {
        foreach (Particles particles in _particles)
            particles.Clear();
    }

    protected internal override void Draw(World3D world)
    {
        foreach (Particles particles in _particles)
            particles.Submit(world);
    }

    protected internal override void OnLateUpdated()
    {
        if (Time.Delta == 0)
            return;
        foreach (Particles particles in _particles)
        {
            if (particles.IsPlaying)
                particles.Step(Time.Delta);
        }
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }
}
