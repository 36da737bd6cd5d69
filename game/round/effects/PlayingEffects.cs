/*
 * Pools particle systems so that effects can start often without new allocations. Take moves a
 * system from the idle stack of its effect, or a new one, to the playing list; the late update
 * moves and steps it, and pushes it back once it has stopped playing. A system therefore belongs
 * to either the list or one stack, and a caller that keeps one after its end may be holding what
 * the next Take hands to someone else.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>All particle effects that are playing, and those that are waiting to be reused.</summary>
public sealed class PlayingEffects : WorldVisual
{
    /// <summary>
    /// Keyed by identity, so two effects with the same contents still have separate stacks; Count
    /// compares references for the same reason.
    /// </summary>
    private readonly Dictionary<ParticleEffect, Stack<Particles>> _idle = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Particles Particles, Transform? Carrier, Vector3 Offset)> _playing = new(64);

    /// <summary>
    /// Tops the idle stack up to the count rather than adding to it: with 3 idle and a count of 5,
    /// it creates 2. Systems already playing are not counted.
    /// </summary>
    public void Prepare(ParticleEffect effect, int count)
    {
        Stack<Particles> idle = IdleOf(effect);
        while (idle.Count < count)
            idle.Push(new Particles(effect));
    }

    /// <param name="carrier">A moving object that the effect stays with.</param>
    public Particles Take(ParticleEffect effect, Transform? carrier = null, Vector3 offset = default)
    {
        // The system joins the list at once, so it must be playing by the end of its next step, or
        // that step returns it to the stack.
        Particles particles = IdleOf(effect).TryPop(out Particles? idle) ? idle : new Particles(effect);
        _playing.Add((particles, carrier, offset));
        return particles;
    }

    public int Count(ParticleEffect effect)
    {
        int count = 0;
        foreach ((Particles particles, _, _) in _playing)
            count += particles.Effect == (object)effect ? 1 : 0;
        return count;
    }

    protected override void OnLateUpdated()
    {
        float delta = Time.Delta;
        // While time stands still nothing is stepped or retired, but Draw goes on showing the
        // list.
        if (delta == 0)
            return;
        // Runs backwards because a finished entry is overwritten by the last one. With three
        // entries, if entry 0 ends, entry 2 takes its place, and it has already been stepped in
        // this update.
        for (int i = _playing.Count - 1; i >= 0; i--)
        {
            (Particles particles, Transform? carrier, Vector3 offset) = _playing[i];
            // The offset is added along the world's axes and doesn't turn with the carrier. When
            // the carrier is gone, the effect plays to its end at its last position.
            if (carrier != null && carrier.Object.Exists())
                particles.Position = carrier.Position + offset;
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
        foreach ((Particles particles, _, _) in _playing)
            particles.Submit(world);
    }

    private Stack<Particles> IdleOf(ParticleEffect effect)
    {
        if (!_idle.TryGetValue(effect, out Stack<Particles>? idle))
            _idle.Add(effect, idle = new Stack<Particles>());
        return idle;
    }
}
