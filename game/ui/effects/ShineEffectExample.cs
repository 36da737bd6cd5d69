using Engine;
using Engine.UI;

namespace Game.Client.Effect;

/// <summary>A star of light for special moments. Calculating it takes long, so there are two separate steps.</summary>
public sealed class ShineEffectExample(int size, float scale)
{
    private static readonly ShineRay[] Rays = [new(20, 160, 10), new(20, 80, 28), new(20, 160, 46), new(50, 200, 75)];

    private readonly int _size = (int)(size * scale);
    private float[] _texture = [];

    public void GenerateArray()
    {
        Stopwatch watch = Stopwatch.StartNew();
        IEnumerable<ShineRay> rays = Rays.Select(ray => ray with { Start = ray.Start * scale, End = ray.End * scale });
        float[] quarter = ShineEffectGenerator.GenerateRaySprite(_size, rays, 1, 0.4f);
        _texture = ShineEffectGenerator.ApplyRadialAlphaGradient(ShineEffectGenerator.FillSpriteWithRotatedQuarters(quarter, _size), _size, 0.74f);
        Log.Info($"generate time = {watch.ElapsedMilliseconds}");
    }

    public Sprite ApplyArray()
    {
        var colors = new float[_texture.Length * 4];
        Array.Fill(colors, 1);
        for (int i = 0; i < _texture.Length; i++)
            colors[i * 4 + 3] = _texture[i];
        return new Sprite(Texture.FromColors(_size, _size, colors));
    }
}
