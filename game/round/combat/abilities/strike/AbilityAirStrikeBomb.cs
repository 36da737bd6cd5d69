using System.Numerics;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>
/// One bomb: it falls and explodes on the road. If the config says so, it then keeps enemies out of its crater for a second.
/// </summary>
public sealed class AbilityAirStrikeBomb(AbilityAirStrike strike)
{
    public const float FallTime = 0.16f;
    private const float PushTime = 1;

    private AbilityAirStrikeConfig _config = new();
    private SceneObject? _push;
    private Vector3 _from;
    private float _timer;

    public bool IsActive { get; private set; }

    public bool IsFalling => IsActive && _timer < FallTime;

    /// <summary>The point of the road where the bomb lands.</summary>
    public Vector3 Crater { get; private set; }

    /// <summary>Where the plane's previous bomb landed; null for the first.</summary>
    public Vector3? Former { get; private set; }

    /// <summary>The point of the road halfway between this bomb and the previous one.</summary>
    public Vector3 Between { get; private set; }

    /// <summary>Seconds since the explosion.</summary>
    public float Age => _timer - FallTime;

    public Vector3 Position => Vector3.Lerp(_from, Crater, AttackAbility.Share(_timer, FallTime));

    public void Drop(Vector3 from, Vector3 place, Vector3? former, AbilityAirStrikeConfig config)
    {
        IsActive = true;
        _timer = 0;
        _from = from;
        Former = former;
        _config = config;
        Crater = strike.FindRoad(place).Position;
        if (former is { } other)
            Between = strike.FindRoad((Crater + other) / 2).Position;
    }

    public void Reset()
    {
        IsActive = false;
        if (_push != null)
            _push.IsActive = false;
    }

    public void Simulate(float dt)
    {
        if (!IsActive)
            return;
        bool wasFalling = IsFalling;
        _timer += dt;
        if (wasFalling && !IsFalling)
            Burst();
        if (Age >= PushTime)
            Reset();
    }

    private void Burst()
    {
        strike.Voices.Play(Chance.Show.Range(0, 2) == 0 ? AudioType.AbilityAirStrikeExplosion01 : AudioType.AbilityAirStrikeExplosion02);
        strike.ShowBlast(Crater, _config.ExplosionRadius, isLow: true);
        if (_config.PushBack)
            Push();
        strike.DamageAround(Crater, _config.ExplosionRadius, strike.Config.Damage);
    }

    private void Push()
    {
        _push ??= MakePush();
        _push.Transform.Position = Crater;
        _push.Transform.LocalScale = new Vector3(_config.ExplosionRadius);
        _push.IsActive = true;
    }

    private SceneObject MakePush()
    {
        var push = new SceneObject("push", strike.Stage) { Layer = LayersConfig.Push.Id, IsActive = false };
        push.Add<SphereCollider>(sphere => sphere.Radius = 1);
        return push;
    }
}
