using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>Throws grenades at a target that stands still.</summary>
public sealed class GrenadeWeapon : Component
{
    public Transform Ejector { get; set; } = null!;

    public Transform? Target { get; set; }

    /// <summary>Metres by which the middle of the flight is raised.</summary>
    public float Height { get; set; } = 10;

    /// <summary>Seconds from the throw to the landing.</summary>
    public float FlightTime { get; set; } = 1;

    public void Fire()
    {
        if (AttackAbility.IsThere(Target))
            Template.Make(MakeGrenade).SetupMove(Ejector.Position, Target.Position, Height, FlightTime);
    }

    private static GrenadeProjectile MakeGrenade()
    {
        var grenade = new SceneObject("grenade") { Transform = { LocalScale = new Vector3(2.4f) } };
        grenade.Add<ModelVisual>(visual => visual.Model = ModelLibrary.Load("weapons/grenade"));
        return grenade.Add<GrenadeProjectile>();
    }
}
