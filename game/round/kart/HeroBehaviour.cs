using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>
/// The driver on board of a vehicle: the effects of what he collects, and his fuel. Templates can set them up, but a ride needs
/// neither.
/// </summary>
public sealed class HeroBehaviour : Component
{
    private const float FullTank = 60;

    public ParticlesVisual? ParticleCollectAmmo { get; set; }

    public ParticlesVisual? ParticleCollectHealth { get; set; }

    public ParticlesVisual? ParticleCollectFuel { get; set; }

    /// <summary>The vehicle that carries him.</summary>
    public SceneObject Root { get; private set; } = null!;

    public KartBehaviour? Kart { get; private set; }

    public bool IsSetup { get; private set; }

    public float Fuel { get; private set; }

    public float Consumption { get; set; }

    public void Setup() => (Fuel, IsSetup) = (FullTank, true);

    protected override void OnCreated()
    {
        Root = Object.Parent!;
        Kart = Root.Get<KartBehaviour>();
        Setup();
    }
}
