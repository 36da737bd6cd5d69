/*
 * Runs commands line by line, from a script or from standard input, against one Player, prints
 * each answer as JSON, and tells by the exit code whether all were good.
 */
using Desktop;
using Driver;

// "--played" and the script's name are for the driver; all other arguments go to the game.
string? script = args.Length > 0 && !args[^1].StartsWith("--", StringComparison.Ordinal)
    && (args.Length < 2 || args[^2] is not ("--data" or "--size" or "--content")) ? args[^1] : null;
bool isPlayed = args.Contains("--played");
GameOptions options = GameOptions.Parse(args.Where(argument => argument != "--played" && argument != script).ToList());

using TextReader commands = script == null ? Console.In : new StreamReader(script);
using var player = new Player(options, isPlayed);
bool passed = true;
while (!player.IsOver && commands.ReadLine() is { } line)
{
    line = line.Trim();
    if (line.Length == 0 || line.StartsWith('#'))
        continue;
    CommandResult answer = player.Do(line);
    Console.WriteLine(answer.ToJson());
    // A bad answer doesn't end the run; later commands are still carried out.
    passed &= answer.IsGood;
}
return passed ? 0 : 1;
