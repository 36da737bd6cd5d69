/*
 * Keeps one entry in the day's FirstBossFights for each boss that arrives while the campaign's
 * current level is the one named here.
 */
using Core;
using Driver;
using Game.Client;
using Game.Client.Round;

namespace Benchmarks.Days;

/// <summary>Remembers how a new player's fights with the first boss that holds the road end.</summary>
public sealed class FirstBossObserver : IDisposable
{
    private const string Level = "level_02";

    private readonly DayRecord _day;
    private readonly EventObserver<IncomingBossEvent> _bosses = new();

    public FirstBossObserver(DayRecord day)
    {
        _day = day;
        _bosses.Subscribe(OnBoss);
    }

    public void Dispose() => _bosses.Dispose();

    private void OnBoss(IncomingBossEvent e)
    {
        if (Application.Instance!.GlobalContext.Get<CampaignModule>()!.CurrentLevelId != Level)
            return;
        // An arriving boss adds false, and its defeat turns the last entry into true, so an
        // unfinished fight stays lost. A defeat needs an earlier arrival, because [^1] throws on
        // an empty list.
        if (e.Message == IncomingBossEvent.Type.Boss)
            _day.FirstBossFights.Add(false);
        else if (e.Message == IncomingBossEvent.Type.BossDefeat)
            _day.FirstBossFights[^1] = true;
    }
}
