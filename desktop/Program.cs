using Desktop;
using Engine;
using Game.Client;

GameProgram program;
GameOptions options = new();
try
{
    options = GameOptions.Parse(args);
    if (options.Environment == BuildEnvironment.Development)
        Log.Written += TellTrouble;
    program = new GameProgram(options);
    program.Start();
}
catch (Exception error) when (error is ArgumentException or InvalidOperationException or IOException or UnauthorizedAccessException)
{
    string reason = error is IOException or UnauthorizedAccessException
        ? $"{Device.Title} cannot read or save its files. {error.Message}"
        : error.Message;
    Console.Error.WriteLine(reason);
    if (!options.IsHeadless)
        ErrorWindow.Show(Device.Title, reason);
    return 1;
}
catch (DllNotFoundException)
{
    // Nor can an error window be opened without it.
    Console.Error.WriteLine($"{Device.Title} can't load its library for windows, pictures and sound on this system ({Device.Model}).");
    return 1;
}
GameProgram.ObeySignals();
while (program.Frame())
    program.AwaitTurn();
program.Close();
return 0;

// Prints mistakes in the game data to the terminal, where their author sees them. Some messages end with the whole file.
static void TellTrouble(string text, string stack, LogKind kind)
{
    if (kind != LogKind.Log)
        Console.Error.WriteLine(string.Join('\n', text.Split('\n').Take(2)));
}
