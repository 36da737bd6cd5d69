using Engine;

namespace Game.Client;

/// <summary>Hands out a number bit by bit over a time.</summary>
public static class DelayIncrementTool
{
    /// <param name="time">Real seconds.</param>
    /// <param name="callback">Gets each bit; together they are the whole score.</param>
    public static async Task Delay(int score, float time, Action<int> callback)
    {
        Stopwatch watch = Stopwatch.StartNew();
        int duration = (int)(time * 1000), committed = 0;
        while (watch.ElapsedMilliseconds < duration)
        {
            int due = (int)(Maths.Clamp01(watch.ElapsedMilliseconds / (float)duration) * score);
            if (due > committed)
            {
                callback(due - committed);
                committed = due;
            }
            await Wait.NextFrame();
        }
        callback(score - committed);
    }
}
