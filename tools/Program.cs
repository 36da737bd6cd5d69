using Tools.Sheets;

// The makers' tools. Each tells in a sentence what it has changed or found.
switch (args)
{
    case ["sheets", "write"]:
        DataSheets.WriteSheets();
        return 0;
    case ["sheets", "read"]:
        return DataSheets.ReadSheets() ? 0 : 1;
    default:
        Console.Error.WriteLine("""
            sheets write    writes the game data into the design sheets (art/sheets)
            sheets read     writes the design sheets into the game data (resources/Configs)
            """);
        return 1;
}
