using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>Draws a gun and knows the places of its parts. The gun aims at its target at once; the model turns there quickly.</summary>
public sealed class ShootingWeaponVisual : Figure
{
    private const float FlashTime = 0.05f;
    private const float TurningSpeed = 900;

    private Transform _root = null!;
    private Model _flash = null!;
    private Quaternion _shown = Quaternion.Identity;
    private Vector3 _pivot;
    private int _turret;
    private float _sinceFire = float.MaxValue;
    private float _roll;
    private bool _isAlternative;

    public GunLook Gun { get; set; } = null!;

    public Transform Aim { get; private set; } = null!;

    public Transform Ejector { get; private set; } = null!;

    public Transform Shell { get; private set; } = null!;

    public Transform Muzzle { get; private set; } = null!;

    /// <summary>Aims at a target, turning sideways no further than the mount allows.</summary>
    public void AimAt(ITarget? target, float maxAngle)
    {
        if (target == null)
            return;
        _root.LookAt(target.Position);
        Vector3 angles = _root.LocalEuler;
        _root.LocalEuler = angles with { Y = Math.Clamp(Maths.WrapAngle(angles.Y), -maxAngle, maxAngle) };
    }

    public void OnFired(bool isAlternative)
    {
        PlayOnce("attack");
        (_sinceFire, _isAlternative) = (0, isAlternative);
        _roll = Chance.Show.Range(0f, 360f);
        // When it fires, the model has to point exactly where the gun aims.
        _shown = _root.LocalRotation;
    }

    protected override void OnCreated()
    {
        // As fine as the kart that it stands on.
        Look = Look with { Detail = Detail.Fine };
        Model = ModelLibrary.Load(Gun.Model);
        _flash = ModelLibrary.Load(Gun.Flash);
        _turret = Model.Find("turret");
        _pivot = RestOf("barrel") with { Z = 0 };
        _root = new SceneObject("root", Object).Transform;
        _root.LocalPosition = _pivot;
        Aim = Hang("aim");
        Ejector = Hang("ejector");
        Shell = Hang("shell");
        Muzzle = Hang("muzzle");
    }

    protected override void OnLateUpdated()
    {
        _sinceFire += Time.Delta;
        float gap = Maths.Angle(_shown, _root.LocalRotation);
        _shown = gap > 0
            ? Quaternion.Slerp(_shown, _root.LocalRotation, Math.Min(1, TurningSpeed * Time.Delta / gap))
            : _root.LocalRotation;
        base.OnLateUpdated();
    }

    /// <summary>The turret turns about a point at the height of its barrel.</summary>
    protected override void Adjust(Pose pose)
    {
        pose.Rotations[_turret] = _shown * pose.Rotations[_turret];
        pose.Positions[_turret] += _pivot - _shown.Rotate(_pivot);
    }

    protected override void Draw(World3D world)
    {
        base.Draw(world);
        if (_sinceFire < FlashTime)
            DrawFlash(world);
    }

    private void DrawFlash(World3D world)
    {
        float size = Gun.FlashScale * (_isAlternative ? Gun.AlternativeFlash : 1);
        Vector3 muzzle = Muzzle.Position;
        Matrix4x4 place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Muzzle.Rotation * Maths.Euler(0, 0, _roll));
        place.Translation = muzzle;
        world.Submit(_flash, place, Look.Plain with { Shadow = Shadow.None });
        world.Soft.Halo(muzzle, 1.6f * size, Gun.Glow.WithAlpha(0.6f));
        // The muzzle flash lights the road below.
        Vector3 road = muzzle with { Y = world.Ground };
        world.Soft.Decal(road, Maths.Forward, Maths.Up, new Vector2(3 * size), Gun.Glow.WithAlpha(0.35f), SoftShape.Halo, 1);
    }

    /// <summary>Creates a transform at a node of the model that follows the gun's real aim, not the model's slower turning.</summary>
    private Transform Hang(string node)
    {
        var mount = new SceneObject(node, _root.Object);
        mount.Transform.LocalPosition = RestOf(node) - _pivot;
        return mount.Transform;
    }

    private Vector3 RestOf(string node) => Model.RestOf(Model.Find(node)).Translation;
}
