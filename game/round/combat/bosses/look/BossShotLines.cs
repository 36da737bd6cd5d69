using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>
/// Shows on the road where a boss's shots will pass, from before the first one until the last has passed: one wide strip for a
/// volley, or a line for each shot of a sweep, with safe places between.
/// </summary>
public sealed class BossShotLines : WorldVisual
{
    private const float SafeBehind = -13, Piece = 4, FadeTime = 0.15f, ArrowGap = 5, ArrowSpeed = 15;


    private readonly (Vector3 Position, Quaternion Rotation)[] _road = new (Vector3, Quaternion)[24];
    private Line[] _lines = [];
    private BossAbilityConfig? _config;

    public RoadAhead Road { get; set; } = null!;

    public BossBehaviour Boss { get; set; } = null!;

    public int Count => _lines.Length;

    /// <summary>Metres from the middle of a line to its edge.</summary>
    public float HalfWidth => IsSweep ? 0.85f : 2;

    private bool IsSweep => _config is { SpreadAdjusted: >= 2 };

    public bool IsDangerous(int line) => _lines[line].IsComing || IsUnderFire(line);

    public bool IsUnderFire(int line) => _lines[line].Flying > 0;

    /// <summary>Metres from the road's middle to a line, at this distance ahead of the kart.</summary>
    public float SideOf(int line, float ahead)
    {
        ref readonly Line at = ref _lines[line];
        return Maths.LerpFree(at.Start.X, at.End.X, (at.Start.Y - ahead) / Math.Max(0.1f, at.Start.Y - at.End.Y));
    }

    /// <summary>
    /// Corrects the end of a shot's path so that it passes the kart on the line that was announced, even if the boss has changed
    /// lanes since.
    /// </summary>
    public Vector2 Keep(int line, Vector2 start, Vector2 end) =>
        end with { X = end.X + _lines[line].Drift * (start.Y - end.Y) / Math.Max(1, start.Y) };

    /// <summary>Lights up all lines of a burst that is about to begin.</summary>
    public void Announce(BossAbilityConfig config)
    {
        int count = Math.Max(1, config.SpreadAdjusted);
        if (_lines.Length != count)
            _lines = new Line[count];
        _config = config;
        for (int i = 0; i < count; i++)
        {
            _lines[i].IsAimed &= IsDangerous(i);
            _lines[i].IsComing = true;
        }
    }

    public void OnShot(int line)
    {
        _lines[line].Flying++;
        Skip(line);
    }

    /// <summary>One shot of a sweep has been fired or left out: no other will come along its line.</summary>
    public void Skip(int line) => _lines[line].IsComing &= !IsSweep;

    /// <summary>A shot has passed the kart. Shots of an earlier attack may have had more lines than there are now.</summary>
    public void OnPassed(int line)
    {
        if (line < _lines.Length)
            _lines[line].Flying = Math.Max(0, _lines[line].Flying - 1);
    }

    protected override void OnLateUpdated()
    {
        BossAbilityConfig? attack = Boss.IsAlive ? Boss.Phase.Current ?? Boss.Phase.Announced : null;
        bool isShooting = attack is { BossAbilityTypeId: BossAbilityTypeId.Shoot };
        if (isShooting && Boss.Phase.Current == null)
            Announce(attack!);
        if (_config == null)
            return;
        Vector2 boss = new(Road.SideOf(Boss.Phase.RoadLine), Boss.Phase.DistanceToHero);
        Vector3 muzzle = Boss.Transform.InverseTransformPoint(Boss.Markup.WeaponEjector.Position);
        for (int i = 0; i < _lines.Length; i++)
        {
            ref Line line = ref _lines[i];
            line.IsComing &= isShooting;
            line.Light = Maths.MoveTowards(line.Light, IsDangerous(i) ? 1 : 0, Time.Delta / FadeTime);
            if (!line.IsComing)
                continue;
            float angle = (_config.AimAngle + (IsSweep ? ((float)i / (_lines.Length - 1) - 0.5f) * _config.Spread : 0)) * Maths.DegToRad;
            line.Start = boss + new Vector2(muzzle.X, muzzle.Z);
            line.End = boss - new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * _config.DistanceMax;
            float side = SideOf(i, 0);
            if (!line.IsAimed)
                (line.IsAimed, line.Side) = (true, side);
            line.Drift = line.Side - side;
            line.End = Keep(i, line.Start, line.End);
        }
    }

    protected override void Draw(World3D world)
    {
        float start = 0, light = 0;
        foreach (ref readonly Line line in _lines.AsSpan())
            (start, light) = (Math.Max(start, line.Start.Y), Math.Max(light, line.Light));
        if (light <= 0)
            return;
        int count = Math.Clamp((int)((start - SafeBehind) / Piece) + 2, 2, _road.Length);
        float piece = (start - SafeBehind) / (count - 1);
        for (int i = 0; i < count; i++)
            _road[i] = Road.At(start - i * piece, 0);
        for (int line = 0; line < _lines.Length; line++)
        {
            if (_lines[line].Light <= 0)
                continue;
            for (int i = 1; i < count; i++)
                Paint(world, line, i, start - i * piece, piece);
            if (!IsSweep)
                Arrows(world, line, start);
        }
    }

    private void Paint(World3D world, int line, int i, float ahead, float piece)
    {
        float from = SideOf(line, ahead + piece), to = SideOf(line, ahead), light = _lines[line].Light;
        if (Math.Min(Math.Abs(from), Math.Abs(to)) > Road.HalfWidth + 1)
            return;
        Color red = RideColors.Danger.WithAlpha(0.42f * light), cream = RideColors.Cream.WithAlpha(0.9f * light);
        Stripe(-HalfWidth, HalfWidth, red, 200);
        if (IsSweep)
        {
            Stripe(-0.16f, 0.16f, cream, 0);
            return;
        }
        Stripe(-HalfWidth, 0.2f - HalfWidth, cream, 0);
        Stripe(HalfWidth - 0.2f, HalfWidth, cream, 0);

        void Stripe(float left, float right, Color color, float order) => world.Soft.Quad(
            On(i - 1, from + left), On(i - 1, from + right), On(i, to + right), On(i, to + left),
            color, SoftShape.Plain, 0, SoftBatch.Ground + order);
    }

    /// <summary>Draws arrows that move towards the player.</summary>
    private void Arrows(World3D world, int line, float start)
    {
        const float wide = 1.2f, deep = 0.95f, thick = 0.7f;
        Color cream = RideColors.Cream.WithAlpha(0.9f * _lines[line].Light);
        float shift = Maths.Repeat((float)(Time.Now * ArrowSpeed % ArrowGap), ArrowGap);
        for (float ahead = start - 2 - shift; ahead > SafeBehind; ahead -= ArrowGap)
        {
            (Vector3 middle, Quaternion rotation) = Road.At(ahead, SideOf(line, ahead));
            Vector3 right = rotation.Rotate(Maths.Right) * wide, back = rotation.Rotate(-Maths.Forward);
            Vector3 tip = middle + back * deep + Maths.Up * 0.07f, tail = back * -thick;
            for (int side = -1; side <= 1; side += 2)
            {
                Vector3 end = middle + right * side + Maths.Up * 0.07f;
                Vector3 inner = tip - (end - tip) * 0.06f; // overlaps a little, so that no gap shows
                world.Soft.Quad(inner, end, end + tail, inner + tail, cream, SoftShape.Plain, 0, SoftBatch.Ground);
            }
        }
    }

    private Vector3 On(int i, float side) => _road[i].Position + _road[i].Rotation.Rotate(new Vector3(side, 0.06f, 0));

    /// <summary>The state of one line in this frame.</summary>
    private struct Line
    {
        public bool IsComing, IsAimed;
        public int Flying;
        public float Light;

        /// <summary>The line's ends: metres right of the road's middle, and metres ahead of the kart.</summary>
        public Vector2 Start, End;

        /// <summary>Where the line passes the kart, and how far it has been moved because the boss has changed lanes.</summary>
        public float Side, Drift;
    }
}
