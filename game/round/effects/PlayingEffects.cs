using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Every burst of the ride that plays, and those that wait for their next turn.</summary>
public sealed class PlayingEffects : WorldVisual
{
    private readonly Dictionary<ParticleEffect, Stack<Particles>> _idle = new(ReferenceEqualityComparer.Instance);
    private readonly List<Particles> _playing = new(64);
    private readonly List<(Particles particles, Transform carrier, Vector3 offset)> _carried = new(32);

    public void Prepare(ParticleEffect effect, int count)
    {
        Stack<Particles> idle = IdleOf(effect);
        while (idle.Count < count)
            idle.Push(new Particles(effect));
    }

    public Particles Take(ParticleEffect effect)
    {
        Particles particles = IdleOf(effect).TryPop(out Particles? idle) ? idle : new Particles(effect);
        _playing.Add(particles);
        return particles;
    }

    /// <summary>The effect stays with something that moves.</summary>
    public void Carry(Particles particles, Transform carrier, Vector3 offset) => _carried.Add((particles, carrier, offset));

    public int Count(ParticleEffect effect)
    {
        int count = 0;
        foreach (Particles particles in _playing)
            count += particles.Effect == (object)effect ? 1 : 0;
        return count;
    }

    protected override void OnLateUpdated()
    {
        float delta = Time.Delta;
        if (delta == 0)
            return;
        for (int i = _carried.Count - 1; i >= 0; i--)
        {
            (Particles particles, Transform carrier, Vector3 offset) = _carried[i];
            if (particles.IsPlaying && carrier.Object.Exists())
                particles.Position = carrier.Position + offset;
            else
                _carried.RemoveAt(i);
        }
        for (int i = _playing.Count - 1; i >= 0; i--)
        {
            Particles particles = _playing[i];
            particles.Step(delta);
            if (particles.IsPlaying)
                continue;
            _playing[i] = _playing[^1];
            _playing.RemoveAt(_playing.Count - 1);
            IdleOf(particles.Effect).Push(particles);
        }
    }

    protected override void Draw(World3D world)
    {
        foreach (Particles particles in _playing)
            particles.Submit(world);
    }

    private Stack<Particles> IdleOf(ParticleEffect effect)
    {
        if (!_idle.TryGetValue(effect, out Stack<Particles>? idle))
            _idle.Add(effect, idle = new Stack<Particles>());
        return idle;
    }
}
