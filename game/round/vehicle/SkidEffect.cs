/*
 * Switches a wheel's trail and smoke on and off together; either may be null, and then its half is
 * skipped.
 */
using Engine.Drawing;

namespace Game.Client.Vehicle;

/// <summary>A wheel's mark on the road and its smoke.</summary>
public sealed class SkidEffect(TrailVisual? trailRenderer, ParticlesVisual? particleSystem)
{
    public ParticleEffect Smoke
    {
        set
        {
            if (particleSystem != null)
                particleSystem.Effect = value;
        }
    }

    public bool IsEnabled
    {
        set
        {
            if (trailRenderer != null)
                trailRenderer.IsEmitting = value;
            // Play and Stop are called only when the state changes, so the same value can be set
            // again and again.
            if (particleSystem == null || particleSystem.IsEmitting == value)
                return;
            if (value)
                particleSystem.Play();
            else
                particleSystem.Stop();
        }
    }
}
