/*
 * Applies one variant at a time to the camera's world. Setup with an id looks the variant up, and
 * an unknown id logs an error and leaves the current sky; Setup with a variant loads the sky, sets
 * its vignette and replaces the air particles. The dust is not applied here but can be read from
 * Variant.
 */
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>The sky, dust and air of a level. A level's description names one of these variants.</summary>
public readonly record struct SkyboxVariant(string Sky, ParticleEffect Dust, ParticleEffect? Air, bool IsVignetteDisabled);

/// <summary>Sets the sky and light of the ride.</summary>
public sealed class SkyboxBehaviour : Component
{
    private const float Vignette = 0.12f;
    private const float AirAhead = 35;

    private SceneObject? _air;

    public WorldCamera Camera { get; set; } = null!;

    public Dictionary<string, SkyboxVariant> Variants { get; set; } = [];

    public SkyboxVariant Variant { get; private set; }

    public void Setup(string coloringId)
    {
        if (Variants.TryGetValue(coloringId, out SkyboxVariant variant))
            Setup(variant);
        else
            Log.Error($"no variants for coloring id = {coloringId}");
    }

    public void Setup(SkyboxVariant variant)
    {
        Variant = variant;
        Atmosphere air = Atmosphere.Load(variant.Sky);
        air.Vignette = variant.IsVignetteDisabled ? 0 : Vignette;
        Camera.World.Atmosphere = air;
        // The old particles go even when the new variant has no air. New ones are children of the
        // camera, so they stay ahead of it.
        _air?.Destroy();
        _air = variant.Air == null ? null : new SceneObject("air", Camera.Object);
        if (_air == null)
            return;
        _air.Transform.LocalPosition = Maths.Forward * AirAhead;
        _air.Add<ParticlesVisual>(flakes =>
        {
            flakes.Effect = variant.Air;
            flakes.PlaysOnEnable = true;
        });
    }
}
