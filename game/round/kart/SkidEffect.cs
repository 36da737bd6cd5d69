using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Vehicle;

/// <summary>The tyre mark and the dust of one wheel.</summary>
public sealed class SkidEffect(TrailVisual? trailRenderer, ParticlesVisual? particleSystem)
{
    private const float LeastDust = 0.05f;

    public ParticleEffect Smoke
    {
        set
        {
            if (particleSystem != null)
                particleSystem.Effect = value;
        }
    }

    /// <summary>Whether the wheel skids: it then leaves a mark and the most dust.</summary>
    public bool IsEnabled
    {
        set
        {
            IsMarking = value;
            Dust = value ? 1 : 0;
        }
    }

    public bool IsMarking
    {
        set
        {
            if (trailRenderer != null)
                trailRenderer.IsEmitting = value;
        }
    }

    /// <summary>The amount of dust: from 0 for a thin trail to 1 for a thick cloud.</summary>
    public float Dust
    {
        get;
        set
        {
            field = value;
            if (particleSystem == null)
                return;
            if (value > LeastDust)
            {
                particleSystem.Tint = Color.White.WithAlpha(Maths.Lerp(0.3f, 1, value));
                particleSystem.Transform.LocalScale = new Vector3(Maths.Lerp(0.55f, 1.25f, value));
            }
            if (value > LeastDust == particleSystem.IsEmitting)
                return;
            if (value > LeastDust)
                particleSystem.Play();
            else
                particleSystem.Stop();
        }
    }
}
