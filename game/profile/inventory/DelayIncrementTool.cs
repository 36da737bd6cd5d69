using Engine;

namespace Game.Client;

/// <summary>Divides a number into parts that follow each other over a time.</summary>
public static class DelayIncrementTool
{
    /// <param name="time">Real seconds.</param>
    /// <param name="callback">Called with each part. Together they are the whole number.</param>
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
