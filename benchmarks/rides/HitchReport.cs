using System.Diagnostics.Tracing;
using Driver;
using Engine;
using Game.Client.Round.Level;

namespace Benchmarks.Rides;

/// <summary>Drives through a level in real time and prints the cause of each frame that took so long that a player would notice.</summary>
public sealed class HitchReport : IDisposable
{
    private const double Noted = 4; // milliseconds
    private const double BetweenMeetings = 2;

    private readonly string _folder = Directory.CreateTempSubdirectory("scrapway-benchmark").FullName;
    private readonly List<(DateTime Start, DateTime End, FrameCost Cost, string Place)> _frames = [];
    private readonly CompilationLog _compilation = new();
    private readonly Player _player;

    private HitchReport() => _player = new(new() { IsHeadless = true, DataFolder = _folder }, isPlayed: true);

    /// <param name="meetings">
    /// Commands of the driver that are carried out one after another, to meet things that don't occur on this road.
    /// </param>
    public static void Print(string level, int seconds, string[] meetings)
    {
        using var report = new HitchReport();
        report._player.Do("until context lobby 30");
        // About as long as a player needs to find the button.
        report._player.Do("seconds 5");
        report._player.Do("gear 5");
        report._player.Do("seed 1");
        report._player.Do($"ride {level}");
        report._player.Do("play good");
        report.Drive(seconds, new Queue<string>(meetings));
        report.Tell();
    }

    public void Dispose()
    {
        _player.Dispose();
        _compilation.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private void Drive(int seconds, Queue<string> meetings)
    {
        double start = Clock.Seconds, next = start + BetweenMeetings;
        while (Clock.Seconds < start + seconds && !_player.IsOver)
        {
            DateTime began = DateTime.UtcNow;
            if (Clock.Seconds > next && Ride.Phase == "running" && meetings.TryDequeue(out string? meeting))
            {
                next = Clock.Seconds + BetweenMeetings;
                string answer = _player.Do(meeting).ToJson();
                _frames.Add((began, DateTime.UtcNow, _player.LastFrame, $"{Clock.Seconds - start,6:0.00} s  {meeting} {answer}"));
                began = DateTime.UtcNow;
            }
            _player.Do("frames 1");
            if (_player.LastFrame.Milliseconds > Noted)
                _frames.Add((began, DateTime.UtcNow, _player.LastFrame, $"{Clock.Seconds - start,6:0.00} s  {Place()}"));
        }
        _frames.Add((DateTime.UtcNow, DateTime.UtcNow, default, (string?)Ride.State()?["phase"] ?? "over"));
    }

    private static string Place()
    {
        int sectors = Scenes.Loaded.SelectMany(scene => scene.Roots).Count(root => root.Get<SectorBehaviour>() is { IsValid: true });
        IEnumerable<string> windows = ScreenReader.OpenWindows().Where(window => window.EndsWith("Window", StringComparison.Ordinal));
        return $"{Ride.Phase}, {sectors} pieces of road, {string.Join(' ', windows)}";
    }

    private void Tell()
    {
        // The runtime reports its work a little late.
        Thread.Sleep(500);
        foreach ((DateTime start, DateTime end, FrameCost cost, string place) in _frames)
        {
            Console.WriteLine($"{cost.Milliseconds,5:0.0} ms, compiling {cost.Compiling:0.0}, collecting {cost.Collecting:0.0},"
                + $" {cost.Bytes / 1024} KB; {place}");
            foreach (string method in _compilation.Between(start, end))
                Console.WriteLine($"           {method}");
        }
    }

    /// <summary>Collects the methods that were compiled while the game was waiting for them.</summary>
    private sealed class CompilationLog : EventListener
    {
        private const EventKeywords Compiler = (EventKeywords)0x10;

        /// <summary>
        /// The runtime's codes for methods that were compiled in the background or before the start. Those don't delay a frame.
        /// </summary>
        private const uint Better = 4, Watched = 7, Ahead = 6;

        private readonly List<(DateTime Time, string Method)> _methods = [];

        public IEnumerable<string> Between(DateTime start, DateTime end)
        {
            lock (_methods)
                return [.. _methods.Where(one => one.Time >= start && one.Time <= end).Select(one => one.Method)];
        }

        protected override void OnEventSourceCreated(EventSource source)
        {
            if (source.Name == "Microsoft-Windows-DotNETRuntime")
                EnableEvents(source, EventLevel.Verbose, Compiler);
        }

        protected override void OnEventWritten(EventWrittenEventArgs written)
        {
            if (written.EventName?.StartsWith("MethodLoadVerbose", StringComparison.Ordinal) != true
                || ((uint)written.Payload![5]! >> 7 & 7) is Better or Watched or Ahead)
            {
                return;
            }
            lock (_methods)
                _methods.Add((written.TimeStamp, $"{written.Payload[6]}.{written.Payload[7]}"));
        }
    }
}
