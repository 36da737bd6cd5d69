/*
 * Show and Hit only record what has happened; OnLateUpdated then moves the size and the time since
 * the last hit along, and Draw works out the picture from them. A closing shield is still drawn
 * until its size reaches 0.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Draws a boss's shield: a bubble that turns red as it weakens, lights up where it is hit, and bursts.</summary>
public sealed class BossShieldVisual : WorldVisual
{
    private const float OpenTime = 0.4f, CloseTime = 0.25f, HitTime = 0.5f, TurnSpeed = 50;

    private static readonly Color Fresh = RideColors.Ice, Worn = Color.Hex("FF9A8A");

    /// <summary>
    /// Starting at HitTime means that no hit is lit up before the first one.
    /// </summary>
    private float _size, _hit = HitTime, _wear;
    private bool _isUp;

    public Model Bubble { get; set; } = null!;

    public Model Sphere { get; set; } = null!;

    /// <summary>The bubble's radii in metres to the right, up and forward, for a boss of scale 1.</summary>
    public Vector3 Radii { get; set; }

    public EffectModule? Effects { get; set; }

    public void Show(bool isUp)
    {
        // Bursts only on the change from up to down. The effect has size 1 at a mean radius of 4.4
        // metres, so radii of 3.8 and 6.2 give about 1.14.
        if (_isUp && !isUp)
            Effects?.PlayOn(Transform, EnemyEffects.ShieldBurst, Vector3.Zero, (Radii.X + Radii.Y) / 2 * Transform.WorldScale.X / 4.4f);
        _isUp = isUp;
        if (isUp)
            _wear = 0;
    }

    /// <param name="wear">The lost part of the shield's health, 0 to 1.</param>
    public void Hit(float wear) => (_hit, _wear) = (0, wear);

    protected override void OnLateUpdated()
    {
        _size = Maths.MoveTowards(_size, _isUp ? 1 : 0, Time.Delta / (_isUp ? OpenTime : CloseTime));
        _hit = Math.Min(HitTime, _hit + Time.Delta);
    }

    protected override void Draw(World3D world)
    {
        if (_size <= 0)
            return;
        // OutBack goes past 1 before it settles, so an opening bubble is briefly larger than its
        // radii.
        Vector3 radii = Radii * Transform.WorldScale * (_isUp ? Ease.OutBack.Apply(_size) : Ease.InOutSine.Apply(_size));
        // Fully red at a wear of 0.8 already; 0.4 gives the halfway colour.
        Color tint = Color.Lerp(Fresh, Worn, Maths.Clamp01(_wear / 0.8f));
        Quaternion turn = Maths.AngleAxis((float)(Time.Now * TurnSpeed % 360), Maths.Up);
        // The shield's centre is raised, so the ring takes its height from the parent, which must
        // exist.
        Vector3 ground = Transform.Position with { Y = Transform.Parent!.Position.Y + 0.05f };
        world.Soft.Decal(ground, Transform.Forward, Maths.Up,
            new Vector2(radii.X, radii.Z) * 1.1f, tint.WithAlpha(0.6f), SoftShape.Ring);
        world.Submit(Sphere, Place(turn, 1), new Look(tint, Shadow: Shadow.None));
        world.Submit(Bubble, Place(Quaternion.Identity, 1), new Look(tint, Rim: 2.2f, Shadow: Shadow.None));
        if (_hit < HitTime)
            world.Submit(Bubble, Place(Quaternion.Identity, 1.04f),
                new Look(Color.White, Rim: Maths.Lerp(1.5f, 9, Ease.InOutSine.Apply(_hit / HitTime)), Shadow: Shadow.None));

        Matrix4x4 Place(Quaternion turn, float size)
        {
            // The turn comes before the scaling, so the sphere's surface spins while its stretched
            // outline stays aligned with the boss.
            Matrix4x4 place = Matrix4x4.CreateFromQuaternion(turn)
                * Matrix4x4.CreateScale(radii * size)
                * Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            return place;
        }
    }
}
