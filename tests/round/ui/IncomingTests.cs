/*
 * Checks when a horde is announced and how RoundIncomingWidget shows such messages. The first two
 * tests use Enter to pretend that the kart reaches a harder sector, while the observer counts each
 * IncomingEvent. The last launches the events itself and reads the text on screen.
 */
using Core;
using Game.Client;
using Game.Client.Level;
using Game.Client.Round;
using Game.Client.Round.Level;

namespace Tests.Round.UI;

public class IncomingTests : ScreenTest
{
    private readonly EventObserver<IncomingEvent> _observer = new();
    /// <summary>
    /// xUnit creates a new instance for each case, so the count starts at zero.
    /// </summary>
    private int _announced;

    public IncomingTests() => _observer.Subscribe(OnIncoming);

    [Theory]
    [InlineData("1.04 1.06", false, 1)]
    [InlineData("1.04 1.08 1.1 1.15", false, 2)]
    [InlineData("0.5 0.9 1", false, 0)]
    [InlineData("1.04 1.08 1.1 1.15", true, 0)]
    public void Only_a_marked_rise_of_real_enemies_is_announced(string modifiers, bool isEmpty, int times)
    {
        Ride("level_01");
        Round.GetCommonConfig().RoundDebug.IsEnemiesDisabled = isEmpty;
        // Small rises add up: 1.04 and 1.06 give one message between them, and four steps to 1.15
        // give two. Going from 0.5 to 0.9 and 1 gives none, since that never exceeds the first
        // sector.
        foreach (string modifier in modifiers.Split(' '))
            Enter(float.Parse(modifier, System.Globalization.CultureInfo.InvariantCulture));
        Assert.Equal(times, _announced);
    }

    [Fact]
    public void A_boss_is_no_horde_and_hides_none_nor_does_the_finish()
    {
        Ride("level_01");
        Enter(1);
        Enter(3, "boss_buggy");
        Road.Sectors[0].Config.IsLast = true;
        Enter(3);
        Assert.Equal(0, _announced);
        Road.Sectors[0].Config.IsLast = false;
        // Neither the boss sector nor the last one, both at 3, may have raised the mark, or 1.1
        // would go unnoticed.
        Enter(1.1f);
        Assert.Equal(1, _announced);
    }

    [Fact]
    public void A_message_stands_still_with_the_ride_and_gives_way_to_the_next()
    {
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", ""), ("sector_desert_straight", ""));
        Touch(frames: 10);
        new IncomingEvent().Launch();
        Seconds(2);
        Assert.Equal(["HORDE INCOMING!"], Read<RoundIncomingWidget>());
        Live.Pause();
        // Without the pause the message would be long gone by now.
        Seconds(20);
        Assert.Equal(["HORDE INCOMING!"], Read<RoundIncomingWidget>());
        Live.Resume();
        new IncomingBossEvent(IncomingBossEvent.Type.Boss).Launch();
        Seconds(1);
        Assert.Equal(["BOSS INCOMING!"], Read<RoundIncomingWidget>());
        new IncomingBossEvent(IncomingBossEvent.Type.MiniBoss).Launch();
        // Launched right after the other, so the later message has to win.
        new IncomingBossEvent(IncomingBossEvent.Type.BossDefeat).Launch();
        Seconds(1);
        Assert.Equal(["BOSS WRECKED!"], Read<RoundIncomingWidget>());
        Seconds(2);
        Assert.Empty(Read<RoundIncomingWidget>());
        new IncomingEvent().Launch();
        Seconds(1);
        Round.Get<IncomingModule>()!.Stop();
        Assert.Empty(Read<RoundIncomingWidget>());
    }

    /// <summary>Enters a sector that is this many times as hard as the first one.</summary>
    private static void Enter(float modifier, string boss = "")
    {
        // Borrows the first sector's configuration for the event and then puts the damage back, so
        // factors do not multiply from call to call.
        LevelConfig config = Road.Sectors[0].Config;
        float first = config.ModifierDamage;
        (config.ModifierDamage, config.BossId) = (first * modifier, boss);
        new SectorBehaviourChangedEvent(Road.Sectors[0]).Launch();
        (config.ModifierDamage, config.BossId) = (first, "");
    }

    private void OnIncoming(IncomingEvent e) => _announced++;
}
