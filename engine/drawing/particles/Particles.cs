/*
 * Simulates one effect and hands its particles to the world for drawing. Each emitter gets a group
 * with a fixed number of places. The owner sets Position, Rotation and Scale before calling Step,
 * which compares Position with the previous step's and gives new particles the other two. Step
 * moves the living particles, then emits new ones and counts them; Submit draws the result without
 * changing a particle. Only Play starts the emission; it ends through Stop, Clear or the end of an
 * effect that isn't looped.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A playing particle effect. It allocates no memory after its creation, and its random numbers don't influence the game.
/// </summary>
public sealed class Particles
{
    private readonly ParticleGroup[] _swarms;
    private readonly Matrix4x4[] _parts = new Matrix4x4[1];
    private Vector3 _last;
    /// <summary>
    /// _time runs only while emitting. _floor is the height of the effect in the first step after
    /// Play, and particles bounce there even if the effect moves later.
    /// </summary>
    private float _time, _floor;
    private bool _isEmitting, _isMoved;

    public Particles(ParticleEffect effect)
    {
        Effect = effect;
        _swarms = [.. effect.Emitters.Select(e => new ParticleGroup(e))];
    }

    public ParticleEffect Effect { get; }

    public Vector3 Position { get; set; }

    /// <summary>An effect stands like any object: forward is ahead, up is up.</summary>
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public float Scale { get; set; } = 1;

    /// <summary>
    /// The velocity of the object that the particles come from. Emitters with <see cref="Emitter.Carry"/> add a part of it.
    /// </summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Multiplies all colours.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Whether particles are visible or will still appear.</summary>
    public bool IsPlaying => _isEmitting || Count > 0;

    public bool IsEmitting => _isEmitting;

    /// <summary>
    /// The sum over all groups as of the last Step or Clear.
    /// </summary>
    public int Count { get; private set; }

    /// <summary>Starts from the beginning and removes the present particles.</summary>
    public void Restart()
    {
        // Clear has to come first: it ends the emission, and Play does nothing while that is still
        // running.
        Clear();
        Play();
    }

    public void Play()
    {
        if (_isEmitting)
            return;
        (_isEmitting, _isMoved) = (true, false);
        Begin();
    }

    /// <summary>Creates no further particles; the present ones remain until their end.</summary>
    public void Stop() => _isEmitting = false;

    public void Clear()
    {
        _isEmitting = false;
        Count = 0;
        foreach (ParticleGroup swarm in _swarms)
            swarm.Count = 0;
    }

    public void Step(float delta)
    {
        // In its first step the effect has no previous place, even if it has been moved since it was created.
        if (!_isMoved)
            (_last, _floor, _isMoved) = (Position, Position.Y, true);
        // Zero in the first step, so that a jump to the starting place neither leaves a trail nor
        // counts as metres travelled.
        Vector3 way = Position - _last;
        float moved = way.Length();
        _last = Position;
        if (_isEmitting)
            _time += delta;
        Count = 0;
        foreach (ParticleGroup swarm in _swarms)
        {
            // Moving comes before emitting, so new particles are neither aged nor moved in the
            // step that creates them.
            swarm.Move(delta, moved, way, _floor);
            if (_isEmitting)
                Emit(swarm, delta, way, moved);
            Count += swarm.Count;
        }
        // A looped effect starts its next round at time 0 with its bursts ready again; any other
        // stops, and its particles live on.
        if (_isEmitting && _time >= Effect.Length)
        {
            _isEmitting = Effect.IsLooped;
            Begin();
        }
    }

    public void Submit(World3D world)
    {
        if (Count == 0)
            return;
        foreach (ParticleGroup swarm in _swarms)
        {
            for (int i = 0; i < swarm.Count; i++)
                Draw(world, swarm.Emitter, swarm.Items[i]);
        }
    }

    private void Begin()
    {
        _time = 0;
        foreach (ParticleGroup swarm in _swarms)
            swarm.HasBurst = false;
    }

    private void Emit(ParticleGroup swarm, float delta, Vector3 way, float moved)
    {
        Emitter emitter = swarm.Emitter;
        if (_time < emitter.Delay)
            return;
        // One burst per round, spread evenly around the circle from a random angle: with Burst 4
        // the particles are a quarter turn apart.
        if (!swarm.HasBurst)
        {
            swarm.HasBurst = true;
            float turn = Chance.Show.Range(0, MathF.Tau);
            for (int i = 0; i < emitter.Burst; i++)
                swarm.Add(this, Position, turn + i * MathF.Tau / emitter.Burst);
        }
        // Compares the time at which this step began, so a step that begins within the duration
        // still emits in full. Even a duration of 0 gets one step.
        if (_time - delta > emitter.Delay + emitter.Duration)
            return;
        // The fraction is carried over, so low rates work at any frame rate: 25 a second at 60
        // steps adds 0.417 each time, and the third step reaches 1.25, emits one and keeps 0.25.
        swarm.Owed += emitter.Rate * delta + emitter.PerMetre * moved;
        int count = (int)swarm.Owed;
        swarm.Owed -= count;
        // Each further particle starts another 1 / count of the way back, so a fast effect leaves
        // an even trail instead of clumps.
        for (int i = 0; i < count; i++)
            swarm.Add(this, Position - way * ((i + Chance.Show.Value) / count), Chance.Show.Range(0, MathF.Tau));
    }

    private void Draw(World3D world, Emitter emitter, in Particle particle)
    {
        float at = particle.Age, alpha = emitter.Alpha[at] * Tint.A, size = particle.Size * emitter.Growth[at], light = emitter.Light[at];
        if (size <= 0 || alpha <= 0)
            return;
        Color color = (emitter.ColorAtEnd is { } end ? Color.Lerp(emitter.Color, end, at) : emitter.Color) * Tint;
        // The alpha already contains Tint.A. Setting it here replaces the product from the line
        // above, so the tint's alpha isn't applied twice.
        color = color.WithAlpha(alpha * emitter.Color.A);
        switch (emitter.Kind)
        {
            case ParticleKind.Puff:
                world.Soft.Puff(particle.Place, size, color, particle.Turn, particle.Outline, light);
                break;
            case ParticleKind.Halo:
                world.Soft.Halo(particle.Place, size, color, Math.Max(light, 0.01f));
                break;
            case ParticleKind.Streak:
                // The tail reaches back along the velocity: at speed 10 and Stretch 0.05 it is 0.5
                // long.
                Vector3 length = particle.Velocity * emitter.Stretch;
                world.Soft.Streak(particle.Place - length, particle.Place, size, color, Math.Max(light, 0.01f));
                break;
            case ParticleKind.Mark:
                // Uses the present rotation of the effect, so turning the effect also turns the
                // marks that already exist.
                Vector3 normal = Rotation.Rotate(Maths.Up);
                world.Soft.Decal(particle.Place, Rotation.Rotate(Maths.Forward), normal, new Vector2(size), color, emitter.Shape, 1);
                break;
            case ParticleKind.Model when emitter.Model is { } model:
                // The right factor acts first: the model tumbles around its own axis and is then
                // turned to the direction in which it was emitted.
                Quaternion turn = Maths.LookRotation(particle.Way, Maths.Up) * Maths.AngleAxis(particle.Turn, particle.Axis);
                Matrix4x4 place = Matrix4x4.CreateScale(size, size, size * emitter.Stretch) * Matrix4x4.CreateFromQuaternion(turn);
                place.Translation = particle.Place;
                _parts[0] = place;
                world.Submit(model, _parts, new Look(color, 0, light, 1, 0, Shadow.None));
                break;
        }
    }

    private struct Particle
    {
        public Vector3 Place, Velocity, Way, Axis;
        /// <summary>
        /// Age is the used share of the life, from 0 to 1, and Aging its growth per second: 0.5 for
        /// a life of two seconds. Turn is in degrees.
        /// </summary>
        public float Age, Aging, Size, Turn, Spin;
        public int Outline;
    }

    /// <summary>All particles of one emitter.</summary>
    private sealed class ParticleGroup(Emitter emitter)
    {
        public readonly Emitter Emitter = emitter;
        /// <summary>
        /// Only the first Count places hold living particles; their order changes when one is
        /// removed.
        /// </summary>
        public readonly Particle[] Items = new Particle[emitter.Room];
        public int Count;
        public float Owed;
        public bool HasBurst;

        public void Add(Particles owner, Vector3 place, float angle)
        {
            // A full group drops the new particle, and it isn't made up for later.
            if (Count == Items.Length)
                return;
            // The angle away from the middle axis: a ring uses exactly Spread, anything else a
            // random angle up to it.
            float off = Emitter.IsRing ? Emitter.Spread * Maths.DegToRad : Spread(Emitter.Spread);
            (float sin, float cos) = MathF.SinCos(off);
            float right = sin * MathF.Cos(angle), up = sin * MathF.Sin(angle);
            // The cosine goes along the axis, which is y for rising effects and z for others; an
            // angle of 0 thus flies straight along it.
            Vector3 way = owner.Rotation.Rotate(owner.Effect.Rises ? new Vector3(right, cos, up) : new Vector3(right, up, cos));
            float scale = owner.Scale;
            Vector3 start = owner.Rotation.Rotate(Emitter.Offset) + way * Emitter.Start.Draw()
                + Chance.Show.InsideUnitSphere() * Emitter.Scatter;
            // Overwrites whatever a removed particle left here, with Age back at 0. The owner's
            // velocity isn't scaled, unlike the emitter's speed. The lower limit for the life
            // prevents a division by 0.
            Items[Count++] = new Particle
            {
                Place = place + start * scale,
                Velocity = way * (Emitter.Speed.Draw() * scale) + owner.Velocity * Emitter.Carry.Draw(),
                Way = way,
                Axis = Emitter.Spin == default ? Vector3.UnitZ : Chance.Show.OnUnitSphere(),
                Aging = 1 / Math.Max(Emitter.Life.Draw(), 0.01f),
                Size = Emitter.Size.Draw() * scale,
                Turn = Chance.Show.Range(0f, 360f),
                Spin = Emitter.Spin.Draw(),
                Outline = Chance.Show.Range(0, 4),
            };
        }

        public void Move(float delta, float moved, Vector3 way, float floor)
        {
            // With Reach, travelling also uses up life: 0.5 metres at a Reach of 2 cost a quarter
            // of it. The exponential slows particles equally however the time is divided into
            // steps.
            float aging = Emitter.Reach > 0 ? moved / Emitter.Reach : 0, keep = MathF.Exp(-Emitter.Drag * delta);
            // Runs backwards because a dead particle is replaced by the last one, which has then
            // already been moved in this step.
            for (int i = Count - 1; i >= 0; i--)
            {
                ref Particle particle = ref Items[i];
                particle.Age += particle.Aging * delta + aging;
                if (particle.Age >= 1)
                {
                    particle = Items[--Count];
                    continue;
                }
                particle.Velocity *= keep;
                particle.Velocity.Y -= Emitter.Gravity * delta;
                particle.Place += particle.Velocity * delta;
                if (Emitter.IsLocal)
                    particle.Place += way;
                particle.Turn += particle.Spin * delta;
                // Only falling particles bounce, otherwise one still below the floor would be sent
                // down again. A fall at speed 5 becomes a rise at 2.
                if (Emitter.Bounces && particle.Place.Y < floor && particle.Velocity.Y < 0)
                {
                    particle.Place.Y = floor;
                    particle.Velocity *= new Vector3(0.6f, -0.4f, 0.6f);
                    particle.Spin *= 0.6f;
                }
            }
        }

        /// <summary>A random angle from the middle, chosen so that the directions are spread evenly.</summary>
        private static float Spread(float degrees)
        {
            // Equal ranges of the cosine cover equal areas of a sphere, while evenly drawn angles
            // would crowd the middle. At 90 degrees half of the directions lie beyond 60.
            float least = MathF.Cos(degrees * Maths.DegToRad);
            return MathF.Acos(Math.Clamp(Chance.Show.Range(least, 1), -1, 1));
        }
    }
}
