/*
 * Registers three development scenes and plays a looping ride in each. The loader behind Register
 * takes a stretch of road, fills the fields of a RideShow and casts its models. From then on
 * OnLateUpdated advances one number, `_along`, and places skids, dust, muzzle and camera by it,
 * while Draw submits the models and effects for the same number. Places are given as metres ahead
 * of the kart and across the road; Point and Place turn them into world coordinates, which is why
 * the group travels together.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Round.Development;

/// <summary>
/// A ride that is only looked at: a kart among enemies, pickups and explosions, on a real piece of road, always at the same
/// moment of the fight. The development scenes "show_desert", "show_frost" and "show_night".
/// </summary>
public sealed class RideShow : WorldVisual
{
    /// <summary>
    /// From and To are metres along the path, so a lap is 165 m and takes 6.6 s. The ride reads the
    /// path from 22 m behind the kart (camera) to 47.5 m ahead (last vehicle, plus the half metre
    /// in Place). That is 23 to 257.5 m: a road must be longer for the fractions in Point to stay
    /// below 1.
    /// </summary>
    private const float Speed = 25, From = 45, To = 210, BlastEvery = 1.1f;

    /// <summary>What runs along: model, metres ahead of the kart and from the road's middle, degrees, clip.</summary>
    private static readonly (string Model, float Ahead, float Across, float Turn, string Clip)[] Cast =
    [
        ("enemies/walker_1", 12, -5.9f, 172, "run"), ("enemies/walker_2", 15.5f, -6.2f, 186, "run"), ("enemies/walker_3", 17, -4.6f, 178, "run"),
        ("enemies/walker_4", 15, -3, 165, "run"), ("enemies/pusher", 13, -0.7f, 180, "run"), ("enemies/wet", 18.5f, -1.1f, 184, "run"),
        ("enemies/bomber", 18, 1.6f, 180, "run"), ("enemies/walker_5", 12, 1.9f, 176, "run"), ("enemies/walker_6", 16, 7, 190, "run"),
        ("enemies/walker_7", 20, 7.2f, 172, "run"), ("enemies/vehicle_large_1", 26, 4.8f, 0, "run"), ("enemies/walker_8", 29, 0.5f, 185, "run"),
        ("enemies/walker_1", 32, 1.8f, 180, "run"), ("enemies/walker_6", 35, 0.6f, 175, "run"), ("enemies/walker_7", 36, 2.9f, 188, "run"),
        ("enemies/walker_3", 40, 1.4f, 180, "run"), ("enemies/walker_8", 42, 3.3f, 170, "run"), ("enemies/vehicle_large_2", 47, 3.6f, 0, "run"),
        ("obstacles/solid_concrete", 21.5f, -5, 0, ""),
    ];

    private static readonly (string Model, float Ahead, float Across, string Halo)[] Gems =
    [
        ("pickups/experience_common", 9, -5, "35E0F0"), ("pickups/experience_common", 7.7f, -3.9f, "35E0F0"),
        ("pickups/experience_rare", 6.6f, -3.2f, "C050FF"), ("pickups/experience_common", 7.2f, 2.2f, "35E0F0"),
    ];

    private readonly List<(Model Model, Pose Pose, ModelClip? Clip)> _cast = [];
    /// <summary>
    /// Scratch space, refilled for each cast member in Draw. A model with more than 64 parts makes
    /// AsSpan throw.
    /// </summary>
    private readonly Matrix4x4[] _parts = new Matrix4x4[64];
    private readonly Trail[] _skids = [NewSkid(), NewSkid()];
    private readonly Particles _blast = new(Effects.Effects.Blast), _muzzle = new(Effects.Effects.Muzzle);
    private Particles[] _dust = [];
    private Model _kart = null!, _gun = null!, _coin = null!, _flash = null!;
    private WorldCamera _camera = null!;
    private VertexPath _path = null!;
    /// <summary>
    /// The blast's age starts at the full interval, so the first frame in which time passes sets
    /// one off.
    /// </summary>
    private float _along = From, _blastAge = BlastEvery;

    /// <summary>
    /// A kart model used here needs parts named "wheel_rear_left", "wheel_rear_right" and
    /// "platform_1", because the ride looks them up by name.
    /// </summary>
    public static void Register()
    {
        Register("desert", "vehicles/vehicle_02", Effects.Effects.Dust);
        Register("frost", "vehicles/vehicle_03", Effects.Effects.SnowDust);
        Register("night", "vehicles/vehicle_05", Effects.Effects.NightDust);
    }

    protected override void OnLateUpdated()
    {
        float delta = Time.Delta;
        _along += Speed * delta;
        if (_along > To)
        {
            // The kart jumps back 165 m here. Skids and dust start afresh so that they don't span
            // the jump.
            _along = From;
            foreach (Trail skid in _skids)
                skid.Clear();
            foreach (Particles dust in _dust)
                dust.Restart();
        }

        Matrix4x4 kart = KartPlace();
        for (int i = 0; i < 2; i++)
        {
            Vector3 wheel = (_kart.RestOf(_kart.Find(i == 0 ? "wheel_rear_left" : "wheel_rear_right")) * kart).Translation;
            // Only X and Z come from the wheel. The height is that of the kart's origin, which
            // lies on the path.
            _skids[i].Move(wheel with { Y = kart.M42 }, delta);
            // M31 and M33 are the kart's forward without its slope: the dust starts 0.7 m behind
            // the wheel.
            _dust[i].Position = (wheel with { Y = kart.M42 + 0.3f }) - Vector3.Normalize(new Vector3(kart.M31, 0, kart.M33)) * 0.7f;
            _dust[i].Step(delta);
        }
        _blastAge += delta;
        if (_blastAge > BlastEvery)
        {
            _blastAge = 0;
            // Set only at the start of a blast, which then stays put while the kart approaches: 30
            // m ahead at first, about 2.5 m after 1.1 s.
            _blast.Position = Point(30, -3.6f, 2.4f);
            _blast.Restart();
        }
        _blast.Step(delta);
        _muzzle.Position = Muzzle(kart).Translation;
        if (!_muzzle.IsPlaying)
            _muzzle.Restart();
        _muzzle.Step(delta);

        Vector3 eye = Point(-22, -0.3f, 14.2f);
        _camera.Transform.Position = eye;
        _camera.Transform.Rotation = Maths.LookRotation(Point(22, -0.2f, 0.4f) - eye);
        _camera.World.Ground = kart.M42;
        _camera.World.Atmosphere.Heading = _camera.Transform.Euler.Y;
    }

    protected override void Draw(World3D world)
    {
        float time = (float)Time.Now;
        // `_cast` and Cast are read with the same index, so both must keep the same order.
        for (int i = 0; i < _cast.Count; i++)
        {
            (Model model, Pose pose, ModelClip? clip) = _cast[i];
            (_, float ahead, float across, float turn, _) = Cast[i];
            // The shift of 0.37 s per member keeps runners with equal clips out of step.
            clip?.Apply(pose, (time + i * 0.37f) % clip.Length);
            Span<Matrix4x4> parts = _parts.AsSpan(0, model.PartCount);
            Matrix4x4 place = Place(ahead, across, 0, turn);
            pose.Place(place, parts);
            // Index 3 is the walker at 15 m ahead and -3 m across, where the shots below end.
            // Reordering Cast makes another one flash.
            world.Submit(model, parts, Look.Plain with { Flash = i == 3 ? 0.5f : 0 });
            world.Soft.Shade(place.Translation, Maths.Forward, Maths.Up, new Vector2(Math.Max(model.Size.X, model.Size.Z) * 0.6f));
        }

        Matrix4x4 kart = KartPlace(), muzzle = Muzzle(kart);
        world.Submit(_kart, kart, Look.Plain);
        world.Submit(_gun, _kart.RestOf(_kart.Find("platform_1")) * kart, Look.Plain);
        world.Soft.Shade(kart.Translation, new Vector3(kart.M31, kart.M32, kart.M33), Maths.Up, new Vector2(2.3f, 3.2f));
        if (time % 0.2f < 0.12f)
            world.Submit(_flash, muzzle, Look.Plain with { Shadow = Shadow.None });
        for (int i = 0; i < 3; i++)
        {
            // Three shots share one way, a third apart: at time 0 they stand at 0, 5 and 10 of 15.
            // A shot takes 0.375 s from muzzle to target, whatever the distance.
            float way = (time * 40 + i * 5) % 15;
            Vector3 shot = Vector3.Lerp(muzzle.Translation, Point(15, -2.8f, 1.5f), way / 15), ahead = Vector3.Normalize(Point(15, -2.8f, 1.5f) - muzzle.Translation);
            world.Soft.Streak(shot, shot + ahead * 4, 0.5f, Color.Hex("FFB070"), 1.8f);
        }

        Look shiny = Look.Plain with { Glow = 1, Shadow = Shadow.All };
        // The coins form one arc: 2.5 m across at the first, about 3.8 m at the fifth, and back to
        // 2.4 m at the last.
        for (int i = 0; i < 9; i++)
            world.Submit(_coin, Place(4.5f + i * 2.5f, 2.5f + 1.3f * MathF.Sin(i * 0.4f), 0.2f, 180), shiny);
        foreach ((string model, float ahead, float across, string halo) in Gems)
        {
            world.Submit(ModelLibrary.Load(model), Place(ahead, across, 0.3f, 180), shiny);
            world.Soft.Halo(Point(ahead, across, 1.1f), 1.6f, Color.Hex(halo).WithAlpha(0.55f));
        }

        foreach (Trail skid in _skids)
            skid.Submit(world);
        foreach (Particles dust in _dust)
            dust.Submit(world);
        _blast.Submit(world);
        _muzzle.Submit(world);
    }

    private static void Register(string landscape, string kart, ParticleEffect dust) => Scenes.Register($"show_{landscape}", async scene =>
    {
        Scene road = await Scenes.Load($"sector_{landscape}_bends");
        // First throws if no root of the road scene has a mesh road.
        SectorMeshRoad mesh = road.Roots.Select(root => root.Get<SectorMeshRoad>()).First(found => found != null)!;
        mesh.ResetRoadWidth();
        Template.Make(() =>
        {
            WorldCamera camera = new SceneObject("camera", scene).Add<WorldCamera>();
            camera.World.Atmosphere = Atmosphere.Load(landscape);
            new SceneObject("backdrop", scene).Add<RoadBackdrop>().Build(Landscape.Load(landscape), 2);
            new SceneObject("ride", scene).Add<RideShow>(show =>
            {
                (show._camera, show._path, show._kart) = (camera, mesh.Path, ModelLibrary.Load(kart));
                (show._gun, show._coin, show._flash) =
                    (ModelLibrary.Load("weapons/machine_gun"), ModelLibrary.Load("pickups/coins_01"), ModelLibrary.Load("weapons/muzzle_flash"));
                show._dust = [new Particles(dust), new Particles(dust)];
                foreach ((string name, _, _, _, string clip) in Cast)
                {
                    Model model = ModelLibrary.Load(name);
                    // Each member gets a pose of its own, since Cast names some models more than
                    // once.
                    show._cast.Add((model, new Pose(model), model.Clip(clip)));
                }
                foreach (Particles wheel in show._dust)
                    wheel.Play();
            });
        });
    });

    private static Trail NewSkid() => new(64) { IsOnGround = true, Width = 0.6f, Life = 2, Color = Color.Hex("3A2A4A").WithAlpha(0.5f) };

    private Matrix4x4 KartPlace() => Place(0, -0.8f, 0, 4);

    /// <summary>
    /// The order matters: muzzle within the gun, gun on the kart's platform, kart in the world.
    /// </summary>
    private Matrix4x4 Muzzle(in Matrix4x4 kart) =>
        _gun.RestOf(_gun.Find("muzzle")) * _kart.RestOf(_kart.Find("platform_1")) * kart;

    /// <summary>
    /// `right` is level, being perpendicular to Up, so `across` never changes the height.
    /// </summary>
    private Vector3 Point(float ahead, float across, float up)
    {
        float time = (_along + ahead) / _path.Length;
        Vector3 right = Vector3.Cross(Maths.Up, _path.DirectionAt(time)).Normalized();
        return _path.PointAt(time) + right * across + Maths.Up * up;
    }

    private Matrix4x4 Place(float ahead, float across, float up, float turn)
    {
        // Two points 1 m apart give the direction, so that models follow both bend and slope.
        Vector3 way = Point(ahead + 0.5f, across, 0) - Point(ahead - 0.5f, across, 0);
        // The turn is applied first, about the model's own upright axis: 0 faces along the road,
        // 180 back towards the kart.
        Matrix4x4 place = Matrix4x4.CreateFromQuaternion(Maths.LookRotation(way) * Maths.Euler(0, turn, 0));
        place.Translation = Point(ahead, across, up);
        return place;
    }
}
