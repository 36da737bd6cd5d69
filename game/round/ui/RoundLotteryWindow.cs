/*
 * Runs one lottery per showing: OnShow pauses the ride, resets what the last showing left, settles
 * on abilities or coins, and fixes the slots and the prizes before anything moves. The play button
 * starts the light in _animation, the blocker can skip it, and OnComplete starts ShowResults,
 * which grants the prizes and then reveals them. The exit button commits the bonus and closes the
 * window. _animation holds the slots and the winning slot numbers; _rewards holds the prize
 * widgets in the order of _animation.Results.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>
/// A wheel of fortune over the paused ride: it gives coins before the ride and abilities during it. A light runs around the wheel
/// and stops on each prize; a tap skips that.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundLotteryWindow : Window
{
    /// <summary>
    /// Caps the drawn number of prizes, whatever the config asks for. _rewards is indexed by prize
    /// number, so it must hold at least as many widgets as are won.
    /// </summary>
    private const int MaxRewards = 5;
    private const float FadeAlpha = 0.88f;

    private readonly LotteryAnimation _animation = new();
    private readonly List<RoundLotteryRewardWidget> _rewards = [];
    private readonly Restartable _cts = new();

    [FromContext] private readonly AbilityModule _abilityModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    private RoundLotteryBonusGold _bonus = null!;
    private Plate _title = null!;
    private UIObject _wheel = null!;
    private UIObject _playPlace = null!;
    private UIObject _exitPlace = null!;
    private UIObject _blocker = null!;
    private UIObject _containerIcons = null!;
    private CanvasGroup _canvasFade = null!;
    private CommonConfig.LotteryConfig _lotteryConfig = null!;
    private LotteryType _lotteryType;
    /// <summary>
    /// The number that CalculateRewards returned, which may differ from the number asked for. It
    /// bounds the loops over _rewards and _animation.Results.
    /// </summary>
    private int _rewardsCount;

    protected override void OnSetup(IClientContext context)
    {
        _lotteryConfig = context.GetCommonConfig().Lottery;
        _bonus.Setup(_scoreModule, _animation);
        foreach (RoundLotteryRewardWidget reward in _rewards)
            reward.Setup(_abilityModule, _scoreModule, _localizationModule);
    }

    protected override void OnShow(IWindowArgs? args)
    {
        _liveModule.Pause();
        _lotteryType = ((RoundLotteryWindowArgs)args!).LotteryType;
        AudioEvent.Play(AudioType.RoundLotteryOpen);
        ResetAll();
        // When all abilities are learnt, the wheel gives coins instead.
        if (_lotteryType == LotteryType.Abilities && !DrawAbilities())
            _lotteryType = LotteryType.Coins;
        if (_lotteryType == LotteryType.Abilities)
            SetupAbilities();
        else
            SetupCoins();
        Arrange();
        ShowAll(_cts.Restart(Life)).Forget();
    }

    protected override void OnDisabled()
    {
        new AudioStopEvent(AudioType.RoundLotteryRun).Launch();
        _animation.Reset();
        _cts.Cancel();
    }

    private void ResetAll()
    {
        _bonus.Reset();
        _animation.Reset();
        _canvasFade.Alpha = 0;
        _blocker.IsActive = _exitPlace.IsActive = false;
        // A tween still running from an earlier showing would overwrite the zero scale, so it is
        // stopped first.
        Tween.KillAll(_playPlace);
        _playPlace.Scale = 0;
        _containerIcons.Content.Clear();
        foreach (RoundLotteryRewardWidget reward in _rewards)
        {
            reward.Reset();
            reward.IsActive = false;
        }
    }

    /// <summary>The wheel of abilities has a coin counter above it, so it lies lower.</summary>
    private void Arrange()
    {
        bool hasBonus = _lotteryType == LotteryType.Abilities;
        _bonus.IsActive = hasBonus;
        _title.Y = hasBonus ? -418 : -588;
        _wheel.Y = hasBonus ? -1697 : -1628;
    }

    /// <summary>Fills the slots with abilities. False when there is none left to learn.</summary>
    private bool DrawAbilities()
    {
        IReadOnlyList<AbilityId> ids = _abilityModule.GetForLottery(_animation.Slots.Count);
        for (int i = 0; i < ids.Count; i++)
            _animation.Slots[i].SetupAsAbility(ids[i], _abilityModule);
        return ids.All(id => GetLevelsLeft(id) > 0);
    }

    /// <summary>
    /// Zero means that the ability is at its maximum level and must not be won again.
    /// </summary>
    private int GetLevelsLeft(AbilityId id) => _abilityModule.GetMaxLevel(id) - _abilityModule.GetLevel(id);

    /// <summary>
    /// Draws the prizes through a filter that counts what this same lottery has already given,
    /// because levels are not granted until ShowResults. An ability with two levels left passes the
    /// filter for two slots; for a third, 2 &lt;= 2 holds and the slot is refused.
    /// </summary>
    private void SetupAbilities()
    {
        List<AbilityId> taken = [];
        int wanted = Chance.Range(_lotteryConfig.RewardsAbilitiesMin, _lotteryConfig.RewardsAbilitiesMax + 1);
        _rewardsCount = _animation.CalculateRewards(Math.Min(wanted, MaxRewards), slot =>
        {
            AbilityId id = _animation.Slots[slot].AbilityId;
            if (GetLevelsLeft(id) <= taken.Count(other => other == id))
                return false;
            taken.Add(id);
            return true;
        });
        // Needs the final number of prizes, so it follows CalculateRewards.
        _bonus.Calculate(_rewardsCount, _lotteryConfig);
        for (int i = 0; i < _rewardsCount; i++)
            _rewards[i].SetAbility(_animation.Slots[_animation.Results[i]]);
    }

    private void SetupCoins()
    {
        // A copy, because DrawGrade counts the quota down and the config must stay intact for the
        // next lottery.
        List<int> quota = [.. _lotteryConfig.LimitGradeCount];
        // Evaluated into an array at once, so each slot is drawn once and all draws share one
        // quota. The index of a grade is the index of its slot.
        int[] grades = [.. _animation.Slots.Select(_ => DrawGrade(quota))];
        for (int i = 0; i < grades.Length; i++)
            _animation.Slots[i].SetupAsCoins(grades[i]);
        int drawn = Chance.Range(_lotteryConfig.RewardsCoinsMin, _lotteryConfig.RewardsCoinsMax + 1);
        _rewardsCount = _animation.CalculateRewards(Math.Min(drawn, MaxRewards));
        for (int i = 0; i < _rewardsCount; i++)
        {
            int slot = _animation.Results[i];
            // A grade beyond the end of CoinsGrade yields the default value instead of an
            // exception.
            _rewards[i].SetCoins(_animation.Slots[slot], grades[slot], _lotteryConfig.CoinsGrade.ElementAtOrDefault(grades[slot]));
        }
    }

    /// <summary>Draws how valuable a slot's coins are. Valuable grades may appear only on few slots; the lowest one always can.</summary>
    private int DrawGrade(List<int> quota)
    {
        // A grade whose quota is used up falls to the next lower one until one has room or grade 0
        // is reached, which is not counted. With quotas 0, 2, 1, 0 for grades 0 to 3, a draw of 3
        // finds no room, takes the single place of grade 2 and returns 2; the next draw of 3 ends
        // at grade 1.
        int grade = Chance.Range(0, _lotteryConfig.CoinsGrade.Count);
        for (; grade > 0 && grade < quota.Count; grade--)
        {
            if (quota[grade] < 1)
                continue;
            quota[grade]--;
            break;
        }
        return grade;
    }

    /// <summary>
    /// Brings in the wheel first and the play button last. The waits and the tween use real time,
    /// as the ride is paused meanwhile.
    /// </summary>
    private async Task ShowAll(CancellationToken token)
    {
        _animation.HideAll();
        await Wait.RealSeconds(0.1f, token);
        _animation.ShowAll();
        await Wait.RealSeconds(0.4f, token);
        await _playPlace.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Real().ToTask(token);
    }

    private void OnButtonPlay()
    {
        // The active blocker marks a running lottery, so a second tap on play does nothing.
        if (_blocker.IsActive)
            return;
        new AudioEvent(AudioType.RoundLotteryRun, isLoop: true).Launch();
        _blocker.IsActive = true;
        _playPlace.ScaleTo(0, 0.5f).Ease(Ease.InSine).Real();
        _bonus.Play();
        _animation.StartLottery();
    }

    /// <summary>
    /// Ends the run early. Light and coin counter are skipped together, so that neither goes on
    /// without the other.
    /// </summary>
    private void OnButtonBlocker()
    {
        if (!_animation.CanSkip)
            return;
        new AudioStopEvent(AudioType.RoundLotteryRun).Launch();
        _animation.Skip();
        _bonus.Skip();
    }

    private void OnComplete()
    {
        // Brings the bonus to its end as well, in case the light stopped first.
        _bonus.Skip();
        _blocker.IsActive = false;
        ShowResults(_cts.Restart(Life)).Forget();
    }

    private async Task ShowResults(CancellationToken token)
    {
        // Grants all prizes before the first await, so that closing the window during the reveal,
        // which cancels the token, can't cost the player any of them.
        for (int i = 0; i < _rewardsCount; i++)
        {
            _rewards[i].IsActive = true;
            _rewards[i].Grant();
        }
        _exitPlace.Scale = 0;
        _exitPlace.IsActive = true;
        await _canvasFade.FadeTo(FadeAlpha, 0.3f).Ease(Ease.InOutSine).Real().ToTask(token);
        List<Task> reveals = [];
        for (int i = 0; i < _rewardsCount; i++)
        {
            await Wait.RealSeconds(0.15f, token);
            // The reveals start 0.15 seconds apart and overlap; WhenAll then waits for the last
            // one before the exit button grows. Each works on a duplicate of the winning slot in
            // _containerIcons, which ResetAll empties.
            reveals.Add(_rewards[i].Show(_rewards[i].Slot.DuplicateObject(_containerIcons), token));
        }
        await Task.WhenAll(reveals);
        await _exitPlace.ScaleTo(1, 0.3f).Ease(Ease.InOutSine).Real().ToTask(token);
    }

    private void OnButtonExit()
    {
        // ShowResults activates the exit place and the first tap deactivates it, so the bonus is
        // committed once per showing.
        if (!_exitPlace.IsActive)
            return;
        _exitPlace.IsActive = false;
        _bonus.Commit();
        DirectlyHide();
        // With cruise control the kart drives without a finger, so no touch would resume the ride.
        if (_lotteryType == LotteryType.Abilities && _heroModule.IsCruiseControl)
            _liveModule.Resume();
    }
}
