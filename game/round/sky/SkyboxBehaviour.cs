using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>What a level's colours are called in its description, and which sky and light that means.</summary>
public readonly record struct SkyboxVariant(string Sky, bool IsVignetteDisabled = false);

/// <summary>Gives the ride its sky and light.</summary>
public sealed class SkyboxBehaviour : Component
{
    private const float Vignette = 0.12f;

    public WorldCamera Camera { get; set; } = null!;

    public Dictionary<string, SkyboxVariant> Variants { get; set; } = [];

    public void Setup(string coloringId)
    {
        if (Variants.TryGetValue(coloringId, out SkyboxVariant variant))
            Setup(variant);
        else
            Log.Error($"no variants for coloring id = {coloringId}");
    }

    public void Setup(SkyboxVariant variant)
    {
        Atmosphere air = Atmosphere.Load(variant.Sky);
        air.Vignette = variant.IsVignetteDisabled ? 0 : Vignette;
        Camera.World.Atmosphere = air;
    }
}
