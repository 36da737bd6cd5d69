/*
 * Shows the rockets of one AbilityRocket with their smoke and the skull. OnLateUpdated advances
 * the smoke and the skull's age, and Draw submits the current state. Both use PlaceOf, so that
 * model and smoke stay on the same spiral. The spiral is for show only: collisions use the
 * rocket's straight Position.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Draws the rockets, which fly in a spiral and leave smoke. The last explosion of an evolved salvo forms a skull.</summary>
public sealed class AbilityRocketVisual : WorldVisual
{
    private const float CurlRadius = 1.1f, CurlTurn = 620, CurlAway = 30;

    /// <summary>Metres from the kart below which no smoke is drawn, because it would hide the kart.</summary>
    private const float SmokeFrom = 6;

    /// <summary>
    /// The skull appears 0.08 s after the explosion and is gone at 0.5 s, rising from 2 to 6.5 m
    /// above it.
    /// </summary>
    private const float SkullFrom = 0.08f, SkullTo = 0.5f, SkullLow = 2, SkullHigh = 6.5f;

    private static readonly Color Flame = RideColors.FireGlow;

    private readonly Model _rocket = ModelLibrary.Load("weapons/rocket"), _evolved = ModelLibrary.Load("weapons/rocket_evolved");
    private readonly Model _skull = ModelLibrary.Load("weapons/fire_skull");
    private readonly List<Particles> _smoke = [];
    private Vector3 _skullPlace;
    /// <summary>
    /// Starting at the end of its time means that no skull is shown until ShowSkull sets the age to
    /// 0.
    /// </summary>
    private float _skullAge = SkullTo;

    public AbilityRocket Rocket { get; set; } = null!;

    public void ShowSkull(Vector3 place) => (_skullPlace, _skullAge) = (place, 0);

    public void Clear()
    {
        _skullAge = SkullTo;
        foreach (Particles smoke in _smoke)
            smoke.Clear();
    }

    protected override void OnLateUpdated()
    {
        float delta = Time.Delta;
        if (delta == 0)
            return;
        _skullAge += delta;
        Transform kart = Rocket.Kart.Transform;
        for (int i = 0; i < Rocket.Rockets.Count; i++)
        {
            // Smoke belongs to a rocket by index. Since i rises by one, adding a single entry here
            // is enough to keep up with the rocket list.
            if (i == _smoke.Count)
                _smoke.Add(new Particles(WeaponEffects.RocketSmoke));
            AbilityRocketItem rocket = Rocket.Rockets[i];
            Particles smoke = _smoke[i];
            smoke.Position = PlaceOf(rocket);
            // The distance is measured along the kart's forward axis, so rockets beside or behind
            // the kart leave no smoke either.
            if (rocket.IsFlying && Vector3.Dot(smoke.Position - kart.Position, kart.Forward) > SmokeFrom)
                smoke.Play();
            else
                smoke.Stop();
            // Stepped for idle rockets too, so that smoke already in the air goes on after the
            // explosion.
            smoke.Step(delta);
        }
    }

    protected override void Draw(World3D world)
    {
        foreach (AbilityRocketItem rocket in Rocket.Rockets)
        {
            if (!rocket.IsFlying)
                continue;
            Vector3 place = PlaceOf(rocket);
            Quaternion turn = Maths.LookRotation(rocket.Direction) * Maths.AngleAxis(rocket.Age * CurlTurn, Maths.Forward);
            world.Submit(Rocket.IsEvolved ? _evolved : _rocket, place, turn, 1.5f, Look.Plain);
            world.Soft.Halo(place - rocket.Direction * 1.5f, 1.5f, Flame, 1.3f);
        }
        foreach (Particles smoke in _smoke)
            smoke.Submit(world);
        if (_skullAge is >= SkullFrom and < SkullTo)
            DrawSkull(world);
    }

    private void DrawSkull(World3D world)
    {
        float share = (_skullAge - SkullFrom) / (SkullTo - SkullFrom);
        // Grows to full size in the first sixth of its time and shrinks in the last fifth: at a
        // share of 0.1 the factor is 0.6, at 0.9 it is 0.5.
        float size = 3 * Rocket.GetNearness(_skullPlace) * Math.Min(1, Math.Min(share * 6, (1 - share) * 5));
        Vector3 place = _skullPlace + Maths.Up * Maths.Lerp(SkullLow, SkullHigh, Ease.OutQuad.Apply(share));
        // Without its vertical part, the direction to the camera turns the skull to the player but
        // keeps it upright.
        Vector3 toPlayer = Maths.ProjectOnPlane(world.Camera.Eye - place, Maths.Up);
        world.Submit(_skull, place, Maths.LookRotation(toPlayer), size, Look.Plain with { Shadow = Shadow.None });
    }

    /// <summary>Where the rocket is drawn: on a spiral around its real path, which narrows at both ends.</summary>
    private static Vector3 PlaceOf(AbilityRocketItem rocket)
    {
        // The radius opens over the first 0.2 s and closes over the last 30 m. At 0.1 s and 15 m
        // both factors are 0.5, which leaves about 0.28 m of 1.1.
        float radius = CurlRadius * Maths.Clamp01(rocket.Age / 0.2f) * Maths.Clamp01(rocket.Left / CurlAway);
        Quaternion turn = Maths.LookRotation(rocket.Direction) * Maths.AngleAxis(rocket.Age * CurlTurn, Maths.Forward);
        return rocket.Position + turn.Rotate(Maths.Up) * radius;
    }
}
