using System.Diagnostics;

namespace Tests.App;

/// <summary>Plays the real program by a script, in a process of its own.</summary>
public static class DriverProcess
{
    /// <param name="folder">Where the script's pictures go; usually the present folder.</param>
    public static void Play(string script, string[] options, string folder = "")
    {
        string driver = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Scrapway.Driver.exe" : "Scrapway.Driver");
        using Process game = Process.Start(new ProcessStartInfo(driver, ["--fast", "--played", .. options])
        {
            WorkingDirectory = folder, RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;
        game.StandardInput.Write(script);
        game.StandardInput.Close();
        string answers = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        Assert.True(game.ExitCode == 0, $"the game ended with {game.ExitCode}: {answers}");
    }
}
