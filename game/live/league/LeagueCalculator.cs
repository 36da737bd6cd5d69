using Engine;

namespace Game.Client;

/// <summary>
/// Invents the other players of the league. The same points at the same time give the same table on every computer, so it isn't
/// saved. All divisions round down, and a division by 0 gives 0.
/// </summary>
public class LeagueCalculator(IReadOnlyList<string> names, LeagueCalculator.NameDelegate getHeroName)
{
    public delegate string NameDelegate();

    /// <summary>Creates the rows around the player, the best one first.</summary>
    /// <param name="recordsCount">The number of rows above and below the player.</param>
    public List<LeagueRecord> CreateRecords(League league, int heroScore, int ticks, int recordsCount)
    {
        string heroName = getHeroName();
        List<LeagueRecord> records = GetRecords(league.LocalPlayers, league.MinPoints, league.MaxPoints, heroScore, recordsCount, ticks);
        if (records.Count == 0)
            records.Add(new LeagueRecord(0, heroScore, isHero: true));

        int first = records[0].Place - 1;
        foreach (LeagueRecord record in records)
        {
            if (record.IsHero)
                record.SetName(heroName);
            else
                record.SetTicks(ticks, names);
        }
        // Names depend on the places before sorting; the places shown are those after it.
        records.Sort(static (a, b) =>
            a.Score != b.Score ? b.Score.CompareTo(a.Score) : string.Compare(a.Name, b.Name, StringComparison.OrdinalIgnoreCase));
        for (int i = 0; i < records.Count; i++)
            records[i].UpdateIndex(first + i);
        return records;
    }

    public static List<LeagueRecord> GetRecords(int leagueSize, int scoreMin, int scoreMax, int heroScore, int recordsCount, int ticks)
    {
        int range = scoreMax - scoreMin;
        int place = Math.Clamp(Divide((leagueSize - 1) * (scoreMax - heroScore), range), 0, leagueSize - 1);
        // If several places have the same points, the player is in their middle.
        int heroIndex = place + Divide(leagueSize, range + 1) / 2;

        var records = new List<LeagueRecord>(2 * recordsCount + 1);
        int last = Math.Min(leagueSize - 1, heroIndex + recordsCount);
        for (int i = Math.Max(0, heroIndex - recordsCount); i <= last; i++)
        {
            bool isHero = i == heroIndex;
            records.Add(new LeagueRecord(i, isHero ? heroScore : GetScore(leagueSize, scoreMin, scoreMax, i, ticks), isHero));
        }
        return records;
    }

    /// <summary>The points of a place: they fall evenly from the first place to the last. With time only those at the top rise.</summary>
    public static int GetScore(int leagueSize, int scoreMin, int scoreMax, int index, int ticks)
    {
        int fromBelow = Math.Clamp(leagueSize - index, 0, leagueSize - 1);
        int score = Math.Min(scoreMin + Divide(fromBelow * (scoreMax - scoreMin), leagueSize - 1), scoreMax);
        return score == scoreMax ? scoreMax - ticks % 3 - fromBelow * (ticks % 2) : score;
    }

    /// <summary>Shuffles a list; always in the same way for the same seed.</summary>
    public static void Shuffle<T>(List<T> list, int seed) => new RandomSource(seed).Shuffle(list);

    private static int Divide(int a, int b) => b == 0 ? 0 : a / b;
}
