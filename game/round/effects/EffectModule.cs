using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Lets things burst where they are. Nobody has to keep the effect: it plays to its end and is used again.</summary>
public sealed class EffectModule : IClientContextModule
{
    private PlayingEffects _playing = null!;

    public Task Load()
    {
        _playing = new SceneObject("effects").Add<PlayingEffects>();
        return Task.CompletedTask;
    }

    /// <summary>Makes some of an effect before the first is needed, while nobody drives yet.</summary>
    public void Prepare(ParticleEffect effect, int count) => _playing.Prepare(effect, count);

    /// <param name="velocity">Of what goes to pieces: its scrap flies on.</param>
    /// <param name="rotation">Turns forward into the direction the particles leave in.</param>
    public void Play(ParticleEffect effect, Vector3 position, float scale = 1, Vector3 velocity = default, Quaternion? rotation = null)
    {
        Particles particles = _playing.Take(effect);
        (particles.Position, particles.Rotation) = (position, rotation ?? Quaternion.Identity);
        (particles.Scale, particles.Velocity) = (scale, velocity);
        particles.Restart();
    }

    /// <summary>The same on something that moves: particles that are local to the effect stay with it.</summary>
    public void PlayOn(Transform carrier, ParticleEffect effect, Vector3 offset, float scale = 1, Quaternion? rotation = null)
    {
        Particles particles = _playing.Take(effect, carrier, offset);
        (particles.Position, particles.Rotation) = (carrier.Position + offset, rotation ?? Quaternion.Identity);
        (particles.Scale, particles.Velocity) = (scale, default);
        particles.Restart();
    }

    /// <summary>How many of an effect can be seen now.</summary>
    public int Count(ParticleEffect effect) => _playing.Count(effect);
}
