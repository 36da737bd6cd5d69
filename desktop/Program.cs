using Desktop;

var program = new GameProgram(GameOptions.Parse(args));
try
{
    program.Start();
}
catch (InvalidDataException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
program.ObeySignals();
while (program.Frame())
    program.AwaitTurn();
program.Close();
return 0;
