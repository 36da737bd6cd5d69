/*
 * Runs the desktop program's own loop and reads its command line. The loop is driven by a clock
 * that moves when it is read, so frame lengths and the end of the program can be measured without
 * real waiting. Options are parsed from whole argument lines and compared or refused.
 */
using Desktop;
using Engine;
using Game.Client;

namespace Tests.App;

public class ProgramTests : GameTest
{
    [Fact]
    public void A_second_of_play_takes_a_second_and_sixty_frames()
    {
        var clock = new WatchedClock();
        Clock.Source = clock;
        var program = new GameProgram(new GameOptions { IsHeadless = true, DataFolder = Folder, ContentServer = "http://localhost:1" });
        program.Start();
        Assert.Equal("http://localhost:1", ConfigPath.RemotePath);
        ConfigPath.RemotePath = "";
        // Two frames go ahead, so that the start isn't measured.
        Run(program, 2);
        (double real, double game) = (Clock.Seconds, Time.Now);
        Run(program, 12);
        // Twelve frames at sixty a second take 0.2 seconds, on the clock as well as in the game.
        Assert.InRange(Clock.Seconds - real, 0.19, 0.25);
        Assert.InRange(Time.Now - game, 0.19, 0.25);

        AppEvents.Quit();
        // Holds the end for six seconds. Each turn of the loop below adds 0.1, so Frame has to
        // keep returning true for about sixty turns.
        Task save = Wait.RealSeconds(6);
        AppEvents.HoldEnd(save);
        while (program.Frame())
            clock.Seconds += 0.1;
        program.Close();
        Assert.True(save.IsCompletedSuccessfully, "it ends before everything is saved");
    }

    [Fact]
    public void The_program_obeys_its_options()
    {
        // The slash at the end of the content address is dropped. Sheets are accepted here because
        // of --development.
        const string Arguments = "--data here --content https://example.org/ --size 270x600 --development --sheets --headless --fast";
        var expected = new GameOptions
        {
            DataFolder = "here", ContentServer = "https://example.org", Width = 270, Height = 600,
            Environment = BuildEnvironment.Development, ReadsSheets = true, IsHeadless = true, IsFast = true,
        };
        Assert.Equal(expected, GameOptions.Parse(Arguments.Split(' ')));
    }

    /// <summary>
    /// The first lacks its value, the second its height.
    /// </summary>
    [Theory]
    [InlineData("--data")]
    [InlineData("--size 270")]
    [InlineData("--sheets")] // which players can't read
    public void What_it_cannot_do_is_refused(string arguments) =>
        Assert.Throws<ArgumentException>(() => GameOptions.Parse(arguments.Split(' ')));

    private static void Run(GameProgram program, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            // Frame does the work and AwaitTurn waits for the rest of the frame's time; without it
            // the frames would follow each other at once.
            program.Frame();
            program.AwaitTurn();
        }
    }

    /// <summary>Goes on a little each time somebody looks at it, so that whoever waits for it needn't wait for long.</summary>
    private sealed class WatchedClock : IClockSource
    {
        /// <summary>
        /// Reading also changes the value, so even += adds the small step besides its own amount.
        /// </summary>
        public double Seconds
        {
            get => field += 0.00002;
            set;
        }

        public DateTime UtcNow => new(2030, 5, 6, 19, 0, 0, DateTimeKind.Utc);
    }
}
