using Engine;
using Engine.UI;

namespace Game.Client.Effect;

/// <summary>
/// A star of light for special moments. Calculating it takes long, so there are two separate steps; both can run on any thread.
/// </summary>
public sealed class ShineEffectExample
{
    private readonly int _size;
    private readonly float _scale;
    private readonly ShineRay[] _rays;
    private float[] _texture = [];

    public ShineEffectExample(int size, float scale)
        : this(size, scale, [new(20, 160, 10), new(20, 80, 28), new(20, 160, 46), new(50, 200, 75)])
    {
    }

    private ShineEffectExample(int size, float scale, ShineRay[] rays) => (_size, _scale, _rays) = ((int)(size * scale), scale, rays);

    /// <summary>Makes another star in one go, for trying how a place looks with one.</summary>
    public static Sprite Generate()
    {
        ShineRay[] rays = [new(40, 160, 10), new(10, 100, 30), new(10, 120, 50), new(30, 80, 80), new(10, 60, 65)];
        var star = new ShineEffectExample(1000, 0.6f, rays);
        star.GenerateArray();
        return star.ApplyArray();
    }

    public void GenerateArray()
    {
        Stopwatch watch = Stopwatch.StartNew();
        IEnumerable<ShineRay> rays = _rays.Select(ray => ray with { Start = ray.Start * _scale, End = ray.End * _scale });
        float[] quarter = ShineEffectGenerator.GenerateRaySprite(_size, rays, 1, 0.4f);
        float[] star = ShineEffectGenerator.FillSpriteWithRotatedQuarters(quarter, _size);
        _texture = ShineEffectGenerator.ApplyRadialAlphaGradient(star, _size, 0.74f);
        Log.Info($"generate time = {watch.ElapsedMilliseconds}");
    }

    public Sprite ApplyArray()
    {
        Stopwatch watch = Stopwatch.StartNew();
        var colors = new float[_texture.Length * 4];
        Array.Fill(colors, 1);
        for (int i = 0; i < _texture.Length; i++)
            colors[i * 4 + 3] = _texture[i];
        var sprite = new Sprite(Texture.FromColors(_size, _size, colors));
        Log.Info($"apply time = {watch.ElapsedMilliseconds}");
        return sprite;
    }
}
