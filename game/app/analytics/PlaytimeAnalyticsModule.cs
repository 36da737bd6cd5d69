using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Measures the total time played and reports when it reaches certain marks, each once for an installation.</summary>
public sealed class PlaytimeAnalyticsModule : IClientContextModule
{
    private const float SecondsPerMinute = 60;
    [FromContext] private readonly ProfileModule _profileModule = null!;

    private readonly Queue<float> _marks = [];
    private IClientContext _context = null!;
    private AnalyticsData _analyticsData = null!;

    public int PlaytimeInMinutes { get; private set; }

    /// <summary>The marks in minutes. They are close together at first, when players decide whether to keep playing.</summary>
    private static IEnumerable<int> Marks =>
        [.. Steps(1, 30, 1), .. Steps(35, 60, 5), .. Steps(70, 120, 10), .. Steps(150, 720, 30)];

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _analyticsData = _profileModule.Analytics;
        SetupPlaytimeMarks();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        return Task.CompletedTask;
    }

    /// <summary>Finds the next mark. To be called again when the profile was replaced by that of another device.</summary>
    public void SetupPlaytimeMarks()
    {
        _marks.Clear();
        foreach (int minutes in Marks)
        {
            if (minutes * SecondsPerMinute >= _analyticsData.Playtime)
                _marks.Enqueue(minutes * SecondsPerMinute);
        }
    }

    private static IEnumerable<int> Steps(int from, int to, int step)
    {
        for (int value = from; value <= to; value += step)
            yield return value;
    }

    private static int ToMinutes(float seconds) => (int)MathF.Round(seconds / SecondsPerMinute, MidpointRounding.ToEven);

    private void OnUpdate(float dt)
    {
        _analyticsData.Playtime += dt;
        PlaytimeInMinutes = ToMinutes(_analyticsData.Playtime);
        if (!_marks.TryPeek(out float mark) || _analyticsData.Playtime <= mark)
            return;
        new AnalyticsEvent.Playtime(ToMinutes(mark)).Launch();
        new AnalyticsEvent.PlaytimeExplicit(ToMinutes(mark)).Launch();
        _marks.Dequeue();
        _analyticsData.ForceSave();
    }
}
