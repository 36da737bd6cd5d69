namespace Engine;

/// <summary>
/// All random numbers of the game. What influences the game uses <see cref="Play"/>; what is only visible, such as sparks, uses
/// <see cref="Show"/>. So a ride with a given seed is always the same.
/// </summary>
public static class Chance
{
    public static RandomSource Play { get; } = new(Environment.TickCount);

    public static RandomSource Show { get; } = new(Environment.TickCount ^ 0x5bd1e995);

    public static float Value => Play.Value;

    public static int Range(int min, int max) => Play.Range(min, max);

    public static float Range(float min, float max) => Play.Range(min, max);

    public static T Pick<T>(IReadOnlyList<T> things) => Play.Pick(things);

    public static void Seed(int seed)
    {
        Play.Seed(seed);
        Show.Seed(seed ^ 0x5bd1e995);
    }
}
