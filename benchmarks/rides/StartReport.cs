using System.Diagnostics;
using Driver;
using Game.Client;
using Newtonsoft.Json;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks.Rides;

/// <summary>Measures how long a player waits in the real window: for the lobby, and for the first ride.</summary>
public sealed class StartReport
{
    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(30);

    private readonly Player _player;
    private double _longestFrame;

    private StartReport(string folder) => _player = new Player(new() { DataFolder = folder }, isPlayed: true);

    public static void Print()
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-benchmark").FullName;
        // The first run isn't measured: it fills the system's caches.
        GameProcess.Run<StartTimes>("start-once", folder);
        if (GameProcess.Run<StartTimes>("start-once", folder) is [var times])
        {
            Console.WriteLine($"program to lobby {times.Lobby,6:0.00} s   (1.5 at most),"
                + $" the longest still picture {times.LobbyStill * 1000,4:0} ms (100)");
            Console.WriteLine($"START to wheel   {times.Wheel,6:0.00} s   (3 at most),"
                + $" the longest still picture {times.WheelStill * 1000,4:0} ms (100)");
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Measures one start: until the player can press START or must answer a window before it, and then until the wheel of
    /// fortune appears.
    /// </summary>
    public static void Play(string folder)
    {
        var report = new StartReport(folder);
        var times = new StartTimes();
        report.Await(() => ScreenReader.Find("[lobby_battle_widget_start]") != null
            && ScreenReader.OpenWindows().SelectMany(ScreenReader.Pressable).Any());
        times.Lobby = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        times.LobbyStill = report._longestFrame;
        // About as long as a player needs to find the button.
        report._player.Must("seconds 3");
        report._longestFrame = 0;
        Application.Instance!.GlobalContext.Get<RoundSwitchingModule>()!.LoadRound("level_01", false);
        times.Wheel = report.Await(() => ScreenReader.IsOpen("RoundLotteryWindow"));
        times.WheelStill = report._longestFrame;
        report._player.Dispose();
        Console.WriteLine(JsonConvert.SerializeObject(times));
    }

    private double Await(Func<bool> isReached)
    {
        long begin = Stopwatch.GetTimestamp();
        while (!isReached())
        {
            if (Stopwatch.GetElapsedTime(begin) > Limit)
                throw new TimeoutException($"there was nothing to press within {Limit.TotalSeconds} s");
            _player.Must("frames 1");
            _longestFrame = Math.Max(_longestFrame, _player.LastFrame.Milliseconds / 1000);
        }
        return Stopwatch.GetElapsedTime(begin).TotalSeconds;
    }

    /// <summary>The measured times in seconds.</summary>
    private sealed record StartTimes
    {
        public double Lobby { get; set; }
        public double LobbyStill { get; set; }
        public double Wheel { get; set; }
        public double WheelStill { get; set; }
    }
}
