using Desktop;

GameProgram program;
try
{
    program = new GameProgram(GameOptions.Parse(args));
    program.Start();
}
catch (Exception error) when (error is ArgumentException or InvalidDataException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
program.ObeySignals();
while (program.Frame())
    program.AwaitTurn();
program.Close();
return 0;
