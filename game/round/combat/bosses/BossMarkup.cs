using System.Numerics;
using Engine;

namespace Game.Client.Round.Boss;

/// <summary>What a boss consists of, and how it looks alive and beaten.</summary>
public sealed class BossMarkup : Component
{
    public BoxCollider Collider { get; set; } = null!;

    /// <summary>Carries all that is seen of it. What it throws keeps its distances, however big it is.</summary>
    public Transform Build { get; set; } = null!;

    public float Scale => Build.LocalScale.X;

    public BossFigure Figure { get; set; } = null!;

    public BossLights Lights { get; set; } = null!;

    public BossScrap Scrap { get; set; } = null!;

    /// <summary>Where smoke rises from once it has been hurt.</summary>
    public Transform Vent { get; set; } = null!;

    public BossWear[] Wear { get; set; } = [];

    /// <summary>Stays behind.</summary>
    public SceneObject Wreck { get; set; } = null!;

    /// <summary>Marks it as a target.</summary>
    public SceneObject Marker { get; set; } = null!;

    public BossShieldVisual Shield { get; set; } = null!;

    public AudioSource Engine { get; set; } = null!;

    /// <summary>What it shoots and throws starts here.</summary>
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

    /// <summary>Nothing meets it any more.</summary>
    public void SetDeath()
    {
        Collider.IsEnabled = Shield.Object.IsActive = false;
        Engine.Stop();
    }

    /// <summary>What is left of it.</summary>
    public void SetWreck() => Show(false);

    /// <param name="target">In the boss's own space.</param>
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
