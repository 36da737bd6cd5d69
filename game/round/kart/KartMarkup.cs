using Engine;
using Engine.Drawing;
using Game.Client.Vehicle;

namespace Game.Client.Round;

/// <summary>The parts of a kart's template that the game moves, shows and hides.</summary>
public sealed class KartMarkup : Component
{
    public enum WheelLocation
    {
        FrontLeft,
        FrontRight,
        RearLeft,
        RearRight,
    }

    /// <summary>In bends this part turns further than the kart, so that the kart seems to slide.</summary>
    public Transform Drift { get; set; } = null!;

    public Transform Root { get; set; } = null!;

    public Transform Body { get; set; } = null!;

    /// <summary>The parent of all ability objects. It turns with the kart but doesn't lean.</summary>
    public Transform Abilities { get; set; } = null!;

    /// <summary>The parent of the mounts for guns. It leans with the kart's body.</summary>
    public Transform Mounts { get; set; } = null!;

    public VehicleVisual Visual { get; set; } = null!;

    public WheelConfiguration[] Wheels { get; set; } = [];

    /// <summary>The wreck, shown instead of the kart.</summary>
    public SceneObject? Death { get; set; }

    public ParticlesVisual? DeathEffect { get; set; }

    /// <summary>Dust around the kart when it lands after a jump.</summary>
    public ParticlesVisual? LandingEffect { get; set; }

    public void SetDeath()
    {
        DeathEffect?.Restart();
        SetWreck(true);
    }

    public void SetAlive() => SetWreck(false);

    /// <summary>Sets what the wheels throw up, such as sand or snow.</summary>
    public void SetDust(ParticleEffect dust)
    {
        foreach (WheelConfiguration wheel in Wheels)
            wheel.SkidEffect.Smoke = dust;
    }

    public void SetScale(float scale) => Root.LocalScale = new System.Numerics.Vector3(scale);

    /// <summary>Lets the engine idle and all parts move, for showing the kart in the hangar.</summary>
    public void EnableAnimation() => Visual.IsIdling = true;

    protected override void OnCreated() => SetAlive();

    private void SetWreck(bool isWreck)
    {
        Visual.IsEnabled = !isWreck;
        Abilities.Object.IsActive = Mounts.Object.IsActive = !isWreck;
        if (Death != null)
            Death.IsActive = isWreck;
    }

    public sealed class WheelConfiguration(WheelLocation location, Transform wheel, TrailVisual? skidMark, ParticlesVisual? skidSmoke)
    {
        public WheelLocation WheelLocation { get; } = location;

        public Transform WheelTransform { get; } = wheel;

        public SkidEffect SkidEffect { get; } = new(skidMark, skidSmoke);
    }
}
