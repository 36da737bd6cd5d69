using Driver;
using Game.Client;

namespace Benchmarks.Days;

/// <summary>Chooses a player's next level: the newest one; after two defeats in a row an older one, until he wins again.</summary>
public sealed class LevelChoice(Player player)
{
    private const int Patience = 2, MostSwipes = 20;
    private int _defeats;

    private static CampaignModule Campaign => Application.Instance!.GlobalContext.Get<CampaignModule>()!;

    public void Remember(bool isWon) => _defeats = isWon ? 0 : _defeats + 1;

    /// <summary>Selects the level with the real buttons.</summary>
    public void Choose()
    {
        List<string> roads = [.. Campaign.Levels.Keys];
        int newest = Campaign.Levels.Values.Count(road => !road.IsDemo && !Campaign.IsLocked(road.LevelId)) - 1;
        int wanted = Math.Max(0, newest - _defeats / Patience);
        for (int swipe = 0; swipe < MostSwipes && roads.IndexOf(Campaign.CurrentLevelId) is var chosen && chosen != wanted; swipe++)
        {
            player.Do("press levels");
            player.Do("seconds 1");
            player.Do("touch 0.5 0.6");
            player.Do(FormattableString.Invariant($"move {(chosen > wanted ? 0.95 : 0.05)} 0.6 0.3"));
            player.Do("seconds 0.2");
            player.Do("release");
            player.Do("seconds 1.5");
            player.Do("press select");
            player.Do("seconds 1");
        }
    }
}
