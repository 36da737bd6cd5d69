using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Coins that burst out of a beaten boss, bounce, and fly into the kart. The player gets all of them.</summary>
public sealed class CoinRain : WorldVisual
{
    public const int Count = 38;

    private const float Pace = 0.014f, Gravity = 34, Scale = 1.25f, HomingTime = 0.3f, Radius = 0.7f;

    /// <summary>
    /// The speed at which the coins fall back towards the kart, in metres per second, and the least distance to the kart at which
    /// they appear.
    /// </summary>
    private const float Approach = 9, NearestOrigin = 12;

    private readonly Coin[] _coins = new Coin[Count];
    private float _time = float.MaxValue;
    private Vector3 _origin;
    private int _count;
    private bool _isLeft;

    public Model Model { get; set; } = null!;

    /// <summary>The road by which the coins' places are calculated, so that they stay above it in bends.</summary>
    public RoadAhead Road { get; set; } = null!;

    /// <summary>Called each time that a coin reaches the kart.</summary>
    public Action? Taken { get; set; }

    /// <summary>How many of its coins have reached the kart so far.</summary>
    public int TakenCount { get; private set; }

    public bool IsFalling => _time < _count * Pace + 2;

    public void Start(float side, float ahead, int count)
    {
        Land(); // what is left of the last burst
        (_count, _time, _origin) = (count, 0, new Vector3(side, 1.5f, ahead));
        for (int i = 0; i < count; i++)
        {
            _coins[i] = new Coin
            {
                Velocity = new Vector3(Chance.Show.Range(-6.5f, 6.5f), Chance.Show.Range(13f, 20f), Chance.Show.Range(-4f, 4f) - Approach),
                Wait = i * Pace,
                Fall = Chance.Show.Range(0.95f, 1.3f),
                Turn = Chance.Show.Range(0f, 360f),
            };
        }
    }

    /// <summary>Removes this object as soon as all coins have landed.</summary>
    public void Leave()
    {
        _isLeft = true;
        if (!IsFalling)
            Object.Destroy();
    }

    /// <summary>Gives the player at once what is still in the air.</summary>
    public void Land()
    {
        for (int i = 0; i < _count; i++)
        {
            if (!_coins[i].IsTaken)
                Take(ref _coins[i]);
        }
    }

    protected override void OnLateUpdated()
    {
        float dt = Time.Delta;
        if (!IsFalling || dt == 0)
            return;
        _time += dt;
        _origin.Z = Math.Max(NearestOrigin, _origin.Z - Approach * dt);
        for (int i = 0; i < _count; i++)
            Move(ref _coins[i], dt);
        if (_isLeft && !IsFalling)
            Object.Destroy();
    }

    protected override void Draw(World3D world)
    {
        if (!IsFalling)
            return;
        foreach (ref readonly Coin coin in _coins.AsSpan(0, _count))
        {
            if (coin.IsOut && !coin.IsTaken)
            {
                Vector3 place = Road.At(coin.Position.Z, coin.Position.X).Position + Maths.Up * coin.Position.Y;
                world.Submit(Model, place, Maths.AngleAxis(coin.Turn + _time * 400, Maths.Up), Scale, Look.Plain);
            }
        }
    }

    private void Move(ref Coin coin, float dt)
    {
        if (_time < coin.Wait || coin.IsTaken)
            return;
        if (!coin.IsOut)
            (coin.IsOut, coin.Position) = (true, _origin);
        float homing = (_time - coin.Wait - coin.Fall) / HomingTime;
        if (homing <= 0)
        {
            coin.Velocity.Y -= Gravity * dt;
            coin.Position += coin.Velocity * dt;
            if (coin.Position.Y < Radius && coin.Velocity.Y < 0)
                (coin.Position.Y, coin.Velocity.Y) = (Radius, -coin.Velocity.Y * 0.45f);
            coin.Begin = coin.Position;
            return;
        }
        coin.Position = Vector3.Lerp(coin.Begin, new Vector3(Road.KartSide, 1.5f, 0), Ease.InQuad.Apply(Maths.Clamp01(homing)));
        if (homing >= 1)
            Take(ref coin);
    }

    private void Take(ref Coin coin)
    {
        coin.IsTaken = true;
        TakenCount++;
        Taken?.Invoke();
    }

    private struct Coin
    {
        /// <summary>Where the coin was when it began to fly to the kart.</summary>
        public Vector3 Position, Velocity, Begin;
        public float Wait, Fall, Turn;
        public bool IsOut, IsTaken;
    }
}
