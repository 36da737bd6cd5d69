using Desktop.Services;
using Engine;

namespace Tests.Engine;

/// <summary>Starts each test with a new engine, whose time only passes with frames, and an empty data folder.</summary>
public abstract class EngineTest : IDisposable
{
    /// <summary>Where the player lives. Not in Greenwich, so that nothing can confuse his time with that of the world.</summary>
    private static readonly TimeZoneInfo Home = TimeZoneInfo.CreateCustomTimeZone("home", TimeSpan.FromHours(-7), "home", "home");

    private readonly SynchronizationContext? _runner = SynchronizationContext.Current;

    protected EngineTest()
    {
        GameLoop.Reset();
        (Clock.Source, Clock.Zone) = (StepClock, Home);
        DataFolder.Path = Folder;
        Preferences.Reload();
        Chance.Seed(1);
        Log.Written += Note;
    }

    /// <summary>The test's data folder, deleted afterwards.</summary>
    protected string Folder { get; } = Directory.CreateTempSubdirectory("scrapway-test").FullName;

    /// <summary>Begins at the player's noon.</summary>
    protected SteppedClock StepClock { get; } = new(new DateTime(2030, 5, 6, 19, 0, 0, DateTimeKind.Utc));

    /// <summary>Errors and exceptions logged since the test began.</summary>
    protected List<string> Logged { get; } = [];

    protected List<string> Exceptions { get; } = [];

    protected void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            StepClock.Advance(1 / 60.0);
            GameLoop.Frame(1 / 60f);
        }
    }

    /// <summary>Runs frames until a task is finished, and gives other threads time to work.</summary>
    protected void Until(Task task, int limit = 10_000)
    {
        for (int i = 0; i < limit && !task.IsCompleted; i++)
        {
            Frames();
            // The game's time must not pass faster than the work on other threads.
            MainThread.WaitForBackground();
            // Not all of that can be noticed, so wait a little now and then anyway.
            if (Files.HasWork || i % 16 == 15 || i > 2000)
                Thread.Sleep(1);
        }
        Assert.True(task.IsCompleted, "the flow never ended");
        task.GetAwaiter().GetResult();
    }

    public virtual void Dispose()
    {
        Log.Written -= Note;
        GameLoop.Reset();
        Files.Flush();
        AnalyticsOutbox.Flush();
        Directory.Delete(Folder, recursive: true);
        // The test runner's own waiting must not depend on frames.
        SynchronizationContext.SetSynchronizationContext(_runner);
        GC.SuppressFinalize(this);
    }

    private void Note(string text, string stack, LogKind kind)
    {
        lock (Logged)
        {
            if (kind == LogKind.Exception)
                Exceptions.Add(stack);
            if (kind != LogKind.Log)
                Logged.Add(text);
        }
    }
}
