/*
 * Runs one command and ends with its exit code. Run matches the whole argument list against
 * patterns, turns optional arguments into values through Road, Time and Count, and calls the tool.
 * The code is 0 on success, and 1 for a failed check, an unknown command or an argument that is
 * refused.
 */
using System.Globalization;
using Tools.Levels;
using Tools.Sheets;

// Tools for those who make levels and game data. Each prints what it has changed or found.
try
{
    return Run(args);
}
catch (Exception problem) when (problem is ArgumentException or InvalidOperationException)
{
    Console.Error.WriteLine(problem.Message);
    return 1;
}

static int Run(string[] args)
{
    switch (args)
    {
        case ["sheets", "write"]:
            DataSheets.WriteSheets();
            return 0;
        case ["sheets", "read"]:
            return DataSheets.ReadSheets() ? 0 : 1;
        // Without a road FirstOrDefault gives null, which makes Check go through all roads.
        case ["road", "check", .. var road]:
            return LevelTools.Check(road.FirstOrDefault()) ? 0 : 1;
        case ["road", "colours", var model]:
            LevelTools.TellColors(model);
            return 0;
        case ["road", "path", var model]:
            return LevelTools.FindPath(model) ? 0 : 1;
        case ["road", "mark", var model]:
            return LevelTools.MarkRoad(model) ? 0 : 1;
        case ["road", "edges", var model, .. var road]:
            LevelTools.FindEdges(model, road.FirstOrDefault() ?? LevelTools.DefaultRoad);
            return 0;
        case ["obstacles", var mask, .. var where]:
            LevelTools.ShowObstacles(mask, where.Length > 0 ? Count(where[0], most: 20) : 3, Road(where), Time(where));
            return 0;
        case ["enemies", ("rows" or "scattered") and var how, var count, .. var where]:
            // The count goes back to the front, so that the road stands at index 1 and the time at
            // 2, as Road and Time expect and as they stand after an obstacle mask.
            LevelTools.PlaceEnemies(how == "scattered", Count(count, most: 500), Road([count, .. where]), Time([count, .. where]));
            return 0;
        default:
            Console.Error.WriteLine("""
                sheets write    writes the game data into the design sheets (art/sheets)
                sheets read     writes the design sheets into the game data (resources/Configs)
                road check [ROAD]             looks over one road or all of them (resources/Scenes)
                road colours MODEL            tells in which colours a model is painted
                road path MODEL               finds the path of a road in a model painted red (start), yellow and green (end)
                road mark MODEL               makes a model a road that can be driven on
                road edges MODEL [ROAD]       finds the edges by which parts of the surroundings are switched off unseen
                obstacles MASK [LANES [ROAD [TIME]]]          shows how a mask stands on a road
                enemies rows|scattered COUNT [ROAD [TIME]]    finds places for a group
                """);
            return 1;
    }
}

static string Road(string[] where) => where.Length > 1 ? where[1] : LevelTools.DefaultRoad;

static float Time(string[] where)
{
    if (where.Length < 3)
        return 0.5f;
    // The invariant culture reads "0.25" alike on every machine. Both ends of the road are
    // allowed, and NaN fails the range.
    return float.TryParse(where[2], CultureInfo.InvariantCulture, out float time) && time is >= 0 and <= 1
        ? time : throw new ArgumentException($"a road runs from 0 to 1, and \"{where[2]}\" is not on it");
}

// Accepts 1 up to and including most. Anything else throws, and the catch at the top prints the
// message and returns 1.
static int Count(string text, int most) =>
    int.TryParse(text, CultureInfo.InvariantCulture, out int count) && count >= 1 && count <= most
        ? count : throw new ArgumentException($"\"{text}\" is no number from 1 to {most}");
