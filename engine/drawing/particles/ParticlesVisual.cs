using System.Numerics;

namespace Engine.Drawing;

/// <summary>Plays a particle effect at its object's place. Stands still in pauses.</summary>
public sealed class ParticlesVisual : WorldVisual
{
    private Particles? _particles;

    public ParticleEffect? Effect
    {
        get => _particles?.Effect;
        set => _particles = value == null ? null : new Particles(value);
    }

    /// <summary>Whether the effect starts each time that the object is switched on.</summary>
    public bool PlaysOnEnable { get; set; }

    public Color Tint
    {
        set
        {
            if (_particles != null)
                _particles.Tint = value;
        }
    }

    public bool IsEmitting => _particles is { IsEmitting: true };

    public void Play()
    {
        Follow();
        _particles?.Play();
    }

    public void Restart()
    {
        Follow();
        _particles?.Restart();
    }

    /// <summary>Creates no further particles; the present ones remain until their end.</summary>
    public void Stop() => _particles?.Stop();

    protected internal override void Draw(World3D world) => _particles?.Submit(world);

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnEnable)
            Restart();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        _particles?.Clear();
    }

    protected internal override void OnLateUpdated()
    {
        if (_particles is not { IsPlaying: true } || Time.Delta == 0)
            return;
        Follow();
        _particles.Step(Time.Delta);
    }

    private void Follow()
    {
        if (_particles == null)
            return;
        _particles.Position = Transform.Position;
        _particles.Rotation = Transform.Rotation;
        Vector3 scale = Transform.WorldScale;
        _particles.Scale = Math.Max(scale.X, Math.Max(scale.Y, scale.Z));
    }
}
