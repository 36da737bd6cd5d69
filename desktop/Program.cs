using Desktop;

var program = new GameProgram(GameOptions.Parse(args));
program.Start();
while (program.Frame())
{
}
program.Close();
