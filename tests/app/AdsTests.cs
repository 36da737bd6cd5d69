using Core;
using Desktop.Services;
using Game.Client;

namespace Tests.App;

public class AdsTests : GameTest
{
    private int _showed;

    [Theory]
    [InlineData(AdsCompletion.Completed, true)]
    [InlineData(AdsCompletion.Skipped, false)]
    public void Only_an_advert_watched_to_its_end_pays(AdsCompletion completion, bool pays)
    {
        StartInLobby();
        ((PracticeAdverts)GameServices.Ads).Play = () => Task.FromResult(completion);
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));
        using var observer = new EventObserver<AdsShowedEvent>(OnShowed);

        bool? result = null;
        Until(Global<AdsModule>().Show(AdsType.Reward, Source.Energy, isEarned => result = isEarned));
        Assert.Equal(pays, result);
        Assert.Equal(pays ? 1 : 0, _showed);

        Assert.False(Global<AdsModule>().CanShow(AdsType.Reward));
        Seconds(2);
        Assert.True(Global<AdsModule>().CanShow(AdsType.Reward));
    }

    [Fact]
    public void A_second_show_ends_the_first_without_reward()
    {
        StartInLobby();
        var never = new TaskCompletionSource<AdsCompletion>();
        ((PracticeAdverts)GameServices.Ads).Play = () => never.Task;
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));

        var answers = new List<string>();
        Global<AdsSdkModule>().ShowRewarded(isEarned => answers.Add($"first {isEarned}"));
        Global<AdsSdkModule>().ShowRewarded(isEarned => answers.Add($"second {isEarned}"));
        never.SetResult(AdsCompletion.Completed);
        Frames(5);
        Assert.Equal(["first False", "second False"], answers);
    }

    private void OnShowed(AdsShowedEvent e)
    {
        Assert.Equal("energy", e.Placement);
        _showed++;
    }
}
