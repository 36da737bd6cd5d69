using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Small pictures that fly out of the element, such as sparks or confetti. Lengths are canvas units; angles are degrees,
/// counter-clockwise from the right. They also move in pauses.
/// </summary>
public sealed class CanvasParticles : Graphic
{
    private readonly List<Particle> _particles = [];
    private float _time = float.PositiveInfinity, _due;

    public Sprite[] Sprites { get; set; } = [];

    /// <summary>How many particles fly out at once when the effect is shown.</summary>
    public int Burst { get; set; }

    /// <summary>How many particles a second follow the burst.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds for which particles keep coming.</summary>
    public float Duration { get; set; } = float.PositiveInfinity;

    public (float Min, float Max) Lifetime { get; set; } = (0.5f, 1);

    public (float Min, float Max) Speed { get; set; } = (200, 400);

    public (float Min, float Max) Angle { get; set; } = (0, 360);

    public (float Min, float Max) Size { get; set; } = (30, 60);

    /// <summary>The fastest that a particle turns, in degrees a second, either way.</summary>
    public float Spin { get; set; }

    /// <summary>Downward acceleration, in canvas units per second squared.</summary>
    public float Gravity { get; set; }

    /// <summary>How much of the speed is lost each second, 0 to 1.</summary>
    public float Drag { get; set; }

    /// <summary>Each particle takes one of these colours; white if there are none.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Whether the effect starts by itself when its object becomes active.</summary>
    public bool PlaysAtOnce { get; set; }

    /// <summary>Starts from the beginning.</summary>
    public void Show()
    {
        Hide();
        _time = _due = 0;
        for (int i = 0; i < Burst; i++)
            Emit();
    }

    /// <summary>Removes all particles.</summary>
    public void Hide()
    {
        _particles.Clear();
        _time = float.PositiveInfinity;
    }

    /// <summary>Does nothing, because flying particles belong to the original.</summary>
    internal override void CopyTo(UIObject thing)
    {
    }

    internal override void Draw(Painter painter)
    {
        foreach (Particle particle in _particles)
        {
            float age = particle.Age / particle.Life;
            // Particles grow quickly and then shrink.
            float size = particle.Size * Math.Min(1, age * 8) * (1 - age * age);
            SpriteArt art = particle.Sprite.ArtFor(particle.Size);
            painter.SetPaint(Paint.Picture, particle.Color * Color, Grey, Flash);
            Vector2 half = particle.Sprite.CanvasSize / Math.Max(particle.Sprite.CanvasSize.X, particle.Sprite.CanvasSize.Y) * size / 2;
            Matrix3x2 turn = Matrix3x2.CreateRotation(particle.Turn * Maths.DegToRad);
            Matrix3x2 place = turn * Matrix3x2.CreateTranslation(particle.Position) * painter.Place;
            var whole = new Vector2(art.Texture.Width, art.Texture.Height);
            painter.Quad(art.Texture, place, -half, half, art.At.Min / whole, art.At.Max / whole);
        }
    }

    protected internal override void OnEnabled()
    {
        if (PlaysAtOnce)
            Show();
    }

    protected internal override void OnDisabled() => Hide();

    protected internal override void OnUpdated()
    {
        float delta = Time.UnscaledDelta;
        if (_time < Duration)
        {
            _time += delta;
            _due += delta * Rate;
            for (; _due >= 1; _due--)
                Emit();
        }
        int kept = 0;
        for (int i = 0; i < _particles.Count; i++)
        {
            Particle particle = _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
                continue;
            particle.Velocity = particle.Velocity * MathF.Pow(1 - Drag, delta) - new Vector2(0, Gravity * delta);
            particle.Position += particle.Velocity * delta;
            particle.Turn += particle.Spin * delta;
            _particles[kept++] = particle;
        }
        _particles.RemoveRange(kept, _particles.Count - kept);
    }

    private void Emit()
    {
        if (Sprites.Length == 0)
            return;
        RandomSource chance = Chance.Show;
        Box box = Rect.Box;
        (float sin, float cos) = MathF.SinCos(Draw(Angle) * Maths.DegToRad);
        _particles.Add(new Particle
        {
            Sprite = chance.Pick(Sprites),
            Color = Colors.Length == 0 ? Color.White : chance.Pick(Colors),
            Position = box.Min + box.Size * new Vector2(chance.Value, chance.Value),
            Velocity = new Vector2(cos, sin) * Draw(Speed),
            Size = Draw(Size),
            Life = Math.Max(0.01f, Draw(Lifetime)),
            Turn = Spin == 0 ? 0 : chance.Range(0f, 360),
            Spin = chance.Range(-Spin, Spin),
        });

        float Draw((float Min, float Max) range) => chance.Range(range.Min, range.Max);
    }

    private struct Particle
    {
        public Sprite Sprite;
        public Color Color;
        public Vector2 Position, Velocity;
        public float Size, Life, Age, Turn, Spin;
    }
}
