using System.Numerics;
using Engine;

namespace Game.Client.Round.Boss;

/// <summary>The parts of a boss's template, and how they look while it lives and when it is beaten.</summary>
public sealed class BossMarkup : Component
{
    public BoxCollider Collider { get; set; } = null!;

    /// <summary>The parent of everything visible, which is scaled with the boss. What the boss throws isn't scaled with it.</summary>
    public Transform Build { get; set; } = null!;

    public float Scale => Build.LocalScale.X;

    public BossFigure Figure { get; set; } = null!;

    public BossLights Lights { get; set; } = null!;

    public BossDebris Scrap { get; set; } = null!;

    /// <summary>The place from which a damaged boss smokes.</summary>
    public Transform Vent { get; set; } = null!;

    public BossDamageStage[] Wear { get; set; } = [];

    /// <summary>The wreck, shown when the boss has been beaten.</summary>
    public SceneObject Wreck { get; set; } = null!;

    /// <summary>The mark on the road that shows that guns aim at the boss.</summary>
    public SceneObject Marker { get; set; } = null!;

    public BossShieldVisual Shield { get; set; } = null!;

    public AudioSource Engine { get; set; } = null!;

    /// <summary>The parent of everything that the boss throws or shoots.</summary>
    public Transform Abilities { get; set; } = null!;

    public Transform WeaponBody { get; set; } = null!;

    public Transform WeaponMuzzle { get; set; } = null!;

    public Transform WeaponEjector { get; set; } = null!;

    public void SetScale(float scale)
    {
        float change = scale / Scale;
        (Collider.Size, Collider.Center) = (Collider.Size * change, Collider.Center * change);
        Build.LocalScale = new Vector3(scale);
    }

    public void SetAlive() => Show(true);

    /// <summary>Switches off collisions, shield and engine.</summary>
    public void SetDeath()
    {
        Collider.IsEnabled = Shield.Object.IsActive = false;
        Engine.Stop();
    }

    /// <summary>Shows the wreck instead of the boss.</summary>
    public void SetWreck() => Show(false);

    /// <param name="target">The target, in the boss's own space.</param>
    public void Aim(Vector3 target) => WeaponBody.LocalRotation = Maths.LookRotation(target.Normalized());

    protected override void OnCreated() => SetAlive();

    protected override void OnEnabled()
    {
        if (Figure.Object.IsActive)
            Engine.Play();
    }

    private void Show(bool isAlive)
    {
        Figure.Object.IsActive = Shield.Object.IsActive = isAlive;
        Wreck.IsActive = !isAlive;
        Collider.IsEnabled = isAlive;
    }
}
