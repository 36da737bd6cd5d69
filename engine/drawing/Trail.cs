using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A ribbon behind a moving object, such as a skid mark on the ground or a trail in the air that faces the camera. It fades with
/// time.
/// </summary>
public sealed class Trail(int points = 32)
{
    private readonly Point[] _points = new Point[Math.Max(points, 2)];
    private int _first, _count;
    private bool _isCut = true;

    public float Width { get; set; } = 0.3f;

    /// <summary>Seconds until a part of it has faded.</summary>
    public float Life { get; set; } = 0.5f;

    /// <summary>Metres between two of its points.</summary>
    public float Step { get; set; } = 0.5f;

    public Color Color { get; set; } = Color.White;

    /// <summary>Above 0 it is bright without light from outside.</summary>
    public float Light { get; set; }

    public bool IsOnGround { get; set; }

    /// <summary>Whether it grows. Switching it off and on again leaves a gap.</summary>
    public bool IsEmitting
    {
        get;
        set
        {
            field = value;
            _isCut |= !value;
        }
    } = true;

    public void Clear() => (_count, _isCut) = (0, true);

    public void Move(Vector3 place, float delta) => Move(place, Maths.Up, delta);

    /// <summary>Lets it grow to a place.</summary>
    /// <param name="normal">The ground's normal, if the trail lies on it.</param>
    public void Move(Vector3 place, Vector3 normal, float delta)
    {
        for (int i = 0; i < _count; i++)
            At(i).Age += delta / Life;
        while (_count > 0 && At(0).Age >= 1)
        {
            _first = (_first + 1) % _points.Length;
            _count--;
        }
        if (!IsEmitting)
            return;
        // The newest point moves along with the object until it is far enough from the one before.
        bool isNew = _isCut || _count < 2 || Vector3.DistanceSquared(At(_count - 2).Place, At(_count - 1).Place) >= Step * Step;
        if (isNew)
        {
            if (_count == _points.Length)
            {
                _first = (_first + 1) % _points.Length;
                _count--;
            }
            _count++;
        }
        ref Point newest = ref At(_count - 1);
        newest = new Point { Place = place, Normal = normal, Begins = isNew ? _isCut : newest.Begins };
        _isCut = false;
    }

    public void Submit(World3D world)
    {
        if (_count < 2)
            return;
        Vector3 lastSide = default;
        for (int i = 0; i < _count; i++)
        {
            ref Point point = ref At(i);
            Vector3 way = At(Math.Min(i + 1, _count - 1)).Place - At(Math.Max(i - 1, 0)).Place;
            Vector3 facing = IsOnGround ? point.Normal : world.Camera.Eye - point.Place;
            Vector3 side = Vector3.Cross(way, facing).Normalized() * (Width / 2);
            if (i > 0 && !point.Begins)
            {
                ref Point last = ref At(i - 1);
                Vector3 up = IsOnGround ? point.Normal * 0.03f : default;
                Color begin = Color.WithAlpha(Color.A * (1 - last.Age)), end = Color.WithAlpha(Color.A * (1 - point.Age));
                world.Soft.Quad(last.Place - lastSide + up, last.Place + lastSide + up, point.Place + side + up, point.Place - side + up,
                    begin, end, SoftShape.Plain, Light > 0 ? 1 : 0, IsOnGround ? SoftBatch.Ground : 0, Light > 0 ? Light : 1);
            }
            lastSide = side;
        }
    }

    private ref Point At(int i) => ref _points[(_first + i) % _points.Length];

    private struct Point
    {
        public Vector3 Place, Normal;
        public float Age;
        public bool Begins;
    }
}
