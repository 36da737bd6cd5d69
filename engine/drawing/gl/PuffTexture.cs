using System.Numerics;

namespace Engine.Drawing;

/// <summary>A texture with four balls of dust. Red and green contain the direction of their surface, alpha their density.</summary>
internal static unsafe class PuffTexture
{
    public const int Side = 128;

    private static readonly Lazy<byte[][]> Levels = new(() => Mipmaps.Make(Paint(), Side * 2, Side * 2, isColor: false));
    private static readonly Lazy<SampledPicture> InMemory = new(() => new SampledPicture(Levels.Value, Side * 2, Side * 2, repeats: true));

    private static uint _id;

    /// <summary>The same for the processor.</summary>
    public static SampledPicture Sampled => InMemory.Value;

    public static void Bind()
    {
        if (_id == 0)
            _id = Mipmaps.Upload(Levels.Value, Side * 2, Side * 2, Gl.Rgba8, Gl.ClampToEdge);
        Gl.BindTexture(Gl.Texture2D, _id);
    }

    private static byte[] Paint()
    {
        var pixels = new byte[Side * Side * 16];
        var random = new RandomSource(7);
        for (int outline = 0; outline < 4; outline++)
        {
            // Each consists of one large ball with smaller ones around it.
            var balls = new Vector3[9];
            balls[0] = new Vector3(0, 0, 0.66f);
            for (int i = 1; i < balls.Length; i++)
            {
                float angle = (i + random.Range(-0.3f, 0.3f)) * MathF.Tau / 8, size = random.Range(0.26f, 0.40f);
                balls[i] = new Vector3(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (0.88f - size), size);
            }
            for (int y = 0; y < Side; y++)
            {
                for (int x = 0; x < Side; x++)
                {
                    Vector2 at = new Vector2(x + 0.5f, y + 0.5f) / Side * 2 - Vector2.One;
                    (Vector2 facing, float density) = Look(balls, at);
                    int pixel = ((outline / 2 * Side + y) * Side * 2 + outline % 2 * Side + x) * 4;
                    pixels[pixel] = (byte)(facing.X * 127 + 128);
                    pixels[pixel + 1] = (byte)(facing.Y * 127 + 128);
                    pixels[pixel + 3] = (byte)(density * 255);
                }
            }
        }
        return pixels;
    }

    /// <summary>Calculates the surface's direction and the density at a point, with smooth transitions between the balls.</summary>
    private static (Vector2 Facing, float Density) Look(Vector3[] balls, Vector2 at)
    {
        Vector2 facing = default;
        float all = 0, clear = 1;
        foreach (Vector3 ball in balls)
        {
            Vector2 way = (at - new Vector2(ball.X, ball.Y)) / ball.Z;
            float inside = Math.Max(0, 1 - way.LengthSquared()), weight = inside * inside * ball.Z;
            facing += way * weight;
            all += weight;
            clear *= 1 - Maths.Clamp01(inside * 1.6f);
        }
        // Mixed with the direction of one large ball, so that the whole looks round.
        facing = (all > 0 ? facing / all : at) * 0.45f + at * 0.5f;
        float edge = Maths.Clamp01((0.97f - at.Length()) * 6);
        return (Vector2.Clamp(facing, -Vector2.One, Vector2.One), (1 - clear) * edge);
    }
}
