using Engine;
using Engine.Drawing;
using Game.Client.Vehicle;

namespace Game.Client.Round;

/// <summary>The parts of a vehicle's template that the game moves, shows and hides.</summary>
public sealed class KartMarkup : Component
{
    public enum WheelLocation
    {
        FrontLeft,
        FrontRight,
        RearLeft,
        RearRight,
    }

    /// <summary>Turned further into a bend than the kart drives.</summary>
    public Transform Drift { get; set; } = null!;

    public Transform Root { get; set; } = null!;

    public Transform Body { get; set; } = null!;

    /// <summary>Holds an object for each ability. It only turns with the kart.</summary>
    public Transform Abilities { get; set; } = null!;

    /// <summary>Holds the places for guns. It leans with the body.</summary>
    public Transform Mounts { get; set; } = null!;

    public VehicleVisual Visual { get; set; } = null!;

    public WheelConfiguration[] Wheels { get; set; } = [];

    /// <summary>The wreck.</summary>
    public SceneObject? Death { get; set; }

    public ParticlesVisual? DeathEffect { get; set; }

    /// <summary>Dust all around, after a jump.</summary>
    public ParticlesVisual? LandingEffect { get; set; }

    public void SetDeath()
    {
        DeathEffect?.Restart();
        SetWreck(true);
    }

    public void SetAlive() => SetWreck(false);

    /// <summary>What the wheels throw up: sand or snow.</summary>
    public void SetDust(ParticleEffect dust)
    {
        foreach (WheelConfiguration wheel in Wheels)
            wheel.SkidEffect.Smoke = dust;
    }

    public void SetScale(float scale) => Root.LocalScale = new System.Numerics.Vector3(scale);

    /// <summary>The engine idles and everything on the vehicle moves, for showing it off.</summary>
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
