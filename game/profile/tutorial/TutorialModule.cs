using Core;
using Core.Client.Context;
using Core.Client.UI;

namespace Game.Client.Tutorial;

/// <summary>What the lessons need to know of the player: how much he has driven, and what he has found out by himself.</summary>
public class TutorialModule : IClientContextModule
{
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly UIModule _uiGlobalModule = null!;
    private IClientContext _context = null!;
    private TutorialData _tutorialData = null!;

    /// <summary>Metres in all rounds, the one under way included.</summary>
    public int RoundTraveledPath => _tutorialData.RoundCurrentRidePath + _tutorialData.RoundTotalRidePath;

    /// <summary>Seconds in all rounds, the one under way included.</summary>
    public int RoundTraveledTime => _tutorialData.RoundCurrentRideTime + _tutorialData.RoundTotalRideTime;

    public int CounterChestOpened => _tutorialData.CounterChestOpened;

    public int CounterMergeCompleted => _tutorialData.CounterMergeCompleted;

    public int CounterWeaponEquipped => _tutorialData.CounterWeaponEquipped;

    public int CounterPatrolClaimed => _tutorialData.CounterPatrolClaimed;

    /// <summary>The last round was lost, and the lobby has not yet given its hint. Forgotten at the end of the program.</summary>
    public bool IsTriggerDefeat { get; private set; }

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _tutorialData = _profileModule.Tutorial;
        _uiGlobalModule.Show<TutorialShadingWidget>();
        _uiGlobalModule.Up<TutorialShadingWidget>(true);
        _context.AddDisposable(new EventObserver<TutorialChestOpenedEvent>(OnChestOpened));
        _context.AddDisposable(new EventObserver<TutorialWeaponEquippedEvent>(OnWeaponEquipped));
        _context.AddDisposable(new EventObserver<TutorialPatrolClaimedEvent>(OnPatrolClaimed));
        _context.AddDisposable(new EventObserver<InventoryMergeEvent>(OnMerged));
        return Task.CompletedTask;
    }

    /// <summary>The player has driven far enough or long enough.</summary>
    public bool IsRoundTutorialCompleted()
    {
        CommonConfig.TutorialConfig config = _context.GetCommonConfig().Tutorial;
        return RoundTraveledPath >= config.RoundConditionTraveledPath || RoundTraveledTime >= config.RoundConditionTraveledTime;
    }

    public void SetCurrentRidePath(int path) => _tutorialData.SetCurrentRidePath(path);

    public void SetCurrentRideTime(int time) => _tutorialData.SetCurrentRideTime(time);

    /// <summary>At a round's start and end, so that a round which was broken off counts too, and none counts twice.</summary>
    public void CommitRound()
    {
        int path = RoundTraveledPath, time = RoundTraveledTime;
        _tutorialData.SetCurrentRidePath(0);
        _tutorialData.SetCurrentRideTime(0);
        _tutorialData.SetTotalRidePath(path);
        _tutorialData.SetTotalRideTime(time);
    }

    public void SetDefeatTrigger(bool isDefeat) => IsTriggerDefeat = isDefeat;

    private void OnChestOpened(TutorialChestOpenedEvent e) => _tutorialData.IncrementCounterChestOpened();

    private void OnWeaponEquipped(TutorialWeaponEquippedEvent e) => _tutorialData.IncrementCounterWeaponEquipped();

    private void OnPatrolClaimed(TutorialPatrolClaimedEvent e) => _tutorialData.IncrementCounterPatrolClaimed();

    private void OnMerged(InventoryMergeEvent e) => _tutorialData.IncrementCounterMergeCompleted();
}
