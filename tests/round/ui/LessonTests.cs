/*
 * Loads the first level, loads it again, and checks which lesson text the tutorial widget shows at
 * each stage: the greeting, the first touch, a pause, two level-ups and the second sector of the
 * road. It is one long sequence in which each step starts from the state the step before it left,
 * so the steps can't be reordered.
 */
using Engine;
using Game.Client;
using Game.Client.Round;

namespace Tests.Round.UI;

public class LessonTests : ScreenTest
{
    [Fact]
    public void The_mechanic_speaks_until_the_ordinary_road_begins()
    {
        HasWheels = true;
        Ride("level_01");
        Global<RoundSwitchingModule>().LoadRound("level_01", true);
        // The same level is loaded again, so the old context is kept to tell the new one apart;
        // IsLoaded alone could already be true for the old ride.
        RoundContext former = Round;
        Until(Wait.Until(() => Application.Instance!.LocalContext is RoundContext { IsLoaded: true } round && round != former));
        Seconds(1);
        Assert.False(UI.IsWindowOpened<RoundLotteryWindow>());
        Assert.StartsWith("Engine is warm", Assert.Single(Read<RoundTutorialWidget>()));
        Assert.False(HasPause());
        Touch(frames: 30);
        Assert.StartsWith("Grab the crystals", Assert.Single(Read<RoundTutorialWidget>()));
        Live.Pause();
        Live.Resume();
        Assert.StartsWith("Grab the crystals", Assert.Single(Read<RoundTutorialWidget>()));
        Release();
        Seconds(6);
        Assert.Empty(Read<RoundTutorialWidget>());
        // The first level-up shows the crystal lesson once more, the second doesn't.
        foreach (bool isFirst in (bool[])[true, false])
        {
            Round.Get<ExperienceModule>()!.AddExperienceForNewLevel();
            Seconds(0.7f);
            Assert.Equal(isFirst ? 1 : 0, Read<RoundTutorialWidget>().Count(text => text.StartsWith("Grab the crystals")));
            List<AbilityWidgetSelection> cards = [];
            Window<RoundLevelUpWindow>().Object.GetInChildren(cards);
            Press<RoundLevelUpWindow>(cards[0].Object.Name);
            Seconds(0.5f);
            Assert.Empty(Read<RoundTutorialWidget>());
        }
        Assert.True(Window<RoundTutorialWidget>().IsHandling);
        Drive(Road.Sectors[0].Length + 20);
        Seconds(0.5f);
        Assert.False(Window<RoundTutorialWidget>().IsHandling);
        Assert.Empty(Read<RoundTutorialWidget>());
        Assert.True(HasPause());
        Assert.Empty(Exceptions);

        static bool HasPause() => Window<RoundInterfaceWidget>().Object.Find("pause")!.IsActive;
    }
}
