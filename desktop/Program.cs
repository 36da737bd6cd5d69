using Desktop;
using Engine;

GameProgram program;
GameOptions options = new();
try
{
    options = GameOptions.Parse(args);
    program = new GameProgram(options);
    program.Start();
}
catch (Exception error) when (error is ArgumentException or InvalidOperationException or IOException or UnauthorizedAccessException)
{
    string reason = error is IOException or UnauthorizedAccessException ? $"Scrapway cannot read or save its files. {error.Message}" : error.Message;
    Console.Error.WriteLine(reason);
    if (!options.IsHeadless)
        ErrorWindow.Show("Scrapway", reason);
    return 1;
}
program.ObeySignals();
while (program.Frame())
    program.AwaitTurn();
program.Close();
return 0;
