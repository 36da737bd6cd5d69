using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Plays particle effects. Callers don't have to keep them: an effect is reused when it is over.</summary>
public sealed class EffectModule : IClientContextModule
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    private PlayingEffects _playing = null!;

    /// <summary>Away from the player, who looks along the road.</summary>
    private Quaternion Ahead => _levelModule.PlayerData.Rotation;

    public Task Load()
    {
        _playing = new SceneObject("effects").Add<PlayingEffects>();
        return Task.CompletedTask;
    }

    /// <summary>Creates effects in advance, so that none has to be created while driving.</summary>
    public void Prepare(ParticleEffect effect, int count) => _playing.Prepare(effect, count);

    /// <param name="velocity">The speed of what breaks; its pieces keep it.</param>
    /// <param name="rotation">Without one, forward is away from the player.</param>
    public void Play(ParticleEffect effect, Vector3 position, float scale = 1, Vector3 velocity = default, Quaternion? rotation = null)
    {
        Particles particles = _playing.Take(effect);
        (particles.Position, particles.Rotation) = (position, rotation ?? Ahead);
        (particles.Scale, particles.Velocity) = (scale, velocity);
        particles.Restart();
    }

    /// <summary>Plays an effect on a moving object. Particles that are local to the effect move along.</summary>
    public void PlayOn(Transform carrier, ParticleEffect effect, Vector3 offset, float scale = 1)
    {
        Particles particles = _playing.Take(effect, carrier, offset);
        (particles.Position, particles.Rotation) = (carrier.Position + offset, Ahead);
        (particles.Scale, particles.Velocity) = (scale, default);
        particles.Restart();
    }

    /// <summary>How many effects of a kind are playing now.</summary>
    public int Count(ParticleEffect effect) => _playing.Count(effect);
}
