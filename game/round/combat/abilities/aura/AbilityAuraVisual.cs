using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Draws the aura: a ring on the road that flares up where it hurts an enemy; when evolved, a burning sun.</summary>
public sealed class AbilityAuraVisual : WorldVisual
{
    private const float FlareTime = 0.14f, PulseTime = 0.2f, FlamesTurn = 25;

    private static readonly Color Orange = Color.Hex("FF9A1E");

    private readonly (Vector3 Place, float Age)[] _flares = new (Vector3, float)[16];
    private readonly Model _ring = ModelLibrary.Load("weapons/aura_ring"), _evolved = ModelLibrary.Load("weapons/aura_ring_evolved");
    private Vector3 _normal = Maths.Up;
    private float _pulse, _turn;
    private int _next;

    public AbilityAura Aura { get; set; } = null!;

    public void ShowHit(Vector3 place)
    {
        _pulse = 1;
        // Flares behind the kart would be right in front of the camera.
        if (Vector3.Dot((place - Aura.Kart.Transform.Position).Normalized(), Aura.Kart.Transform.Forward) < 0.3f)
            return;
        _flares[_next] = (place, 0);
        _next = (_next + 1) % _flares.Length;
    }

    protected override void OnCreated() => Forget();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Forget();
    }

    protected override void OnUpdated()
    {
        float delta = Time.Delta;
        for (int i = 0; i < _flares.Length; i++)
            _flares[i].Age += delta;
        _pulse = Math.Max(0, _pulse - delta / PulseTime);
        _turn = Maths.Repeat(_turn + FlamesTurn * delta, 360);
    }

    protected override void Draw(World3D world)
    {
        float radius = Aura.Config.Radius;
        Transform root = Aura.Kart.Markup.Root;
        Vector3 middle = root.Position + root.Forward * Aura.Config.Offset, reach = root.Forward * (radius * 0.95f);
        // The ring is tilted by the road's heights at its front and back, so that it doesn't sink in where the road is uneven.
        Vector3 front = Aura.FindRoad(middle + reach).Position, back = Aura.FindRoad(middle - reach).Position;
        (Vector3 road, Vector3 slope) = Aura.FindRoad(middle);
        Vector3 forward = (front - back).Normalized();
        _normal = Vector3.Cross(forward, Vector3.Cross(slope, forward)).Normalized();
        road.Y = Math.Max(road.Y, (front.Y + back.Y) / 2);
        Quaternion lie = Maths.LookRotation(forward, _normal) * Maths.AngleAxis(_turn, Maths.Up);
        world.Submit(Aura.IsEvolved ? _evolved : _ring, road + _normal * 0.12f, lie, radius,
            Look.Plain with { Glow = 0.72f + 0.88f * _pulse, Shadow = Shadow.None });
        Color tint = (Aura.IsEvolved ? Orange : RideColors.Green).WithAlpha(0.06f + 0.08f * _pulse);
        world.Soft.Decal(road, forward, _normal, new Vector2(radius * 0.97f), tint, SoftShape.Disc, 1);
        foreach ((Vector3 place, float age) in _flares)
        {
            if (age < FlareTime)
                DrawFlare(world.Soft, road, place);
        }
    }

    /// <summary>Draws two flames that leap from the ring and meet above the enemy that was hit.</summary>
    private void DrawFlare(SoftBatch soft, Vector3 middle, Vector3 place)
    {
        (float aside, float over, float width) = Aura.IsEvolved ? (2.6f, 3.4f, 0.8f) : (1.4f, 1.6f, 0.4f);
        Vector3 way = Maths.ProjectOnPlane(place - middle, _normal).Normalized(), side = Vector3.Cross(_normal, way) * aside;
        Vector3 foot = middle + way * Aura.Config.Radius, top = place + Maths.Up * over;
        for (int i = -1; i <= 1; i += 2)
        {
            soft.Streak(foot + side * i, top, width, Aura.IsEvolved ? Orange : RideColors.Green, 1.5f);
            soft.Streak(foot + side * i, top, width * 0.4f, Aura.IsEvolved ? RideColors.Gold : RideColors.Ivory, 1.5f);
        }
    }

    private void Forget()
    {
        Array.Fill(_flares, (default, FlareTime));
        _pulse = 0;
    }
}
