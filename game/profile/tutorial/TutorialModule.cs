using Core;
using Core.Client.Context;
using Core.Client.UI;

namespace Game.Client.Tutorial;

/// <summary>The player's progress as far as tutorials depend on it: how much he has driven and what he has already done.</summary>
public class TutorialModule : IClientContextModule
{
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly UIModule _uiGlobalModule = null!;
    private IClientContext _context = null!;
    private TutorialData _tutorialData = null!;

    /// <summary>Metres driven in all rounds, including the present one.</summary>
    public int RoundTraveledPath => _tutorialData.RoundCurrentRidePath + _tutorialData.RoundTotalRidePath;

    /// <summary>Seconds driven in all rounds, including the present one.</summary>
    public int RoundTraveledTime => _tutorialData.RoundCurrentRideTime + _tutorialData.RoundTotalRideTime;

    public int CounterChestOpened => _tutorialData.CounterChestOpened;

    public int CounterMergeCompleted => _tutorialData.CounterMergeCompleted;

    public int CounterWeaponEquipped => _tutorialData.CounterWeaponEquipped;

    public int CounterPatrolClaimed => _tutorialData.CounterPatrolClaimed;

    /// <summary>Whether the last round was lost and the lobby hasn't given a hint for that yet. Not saved.</summary>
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

    /// <summary>Whether the player has driven far or long enough to skip the tutorial ride.</summary>
    public bool IsRoundTutorialCompleted()
    {
        CommonConfig.TutorialConfig config = _context.GetCommonConfig().Tutorial;
        return RoundTraveledPath >= config.RoundConditionTraveledPath || RoundTraveledTime >= config.RoundConditionTraveledTime;
    }

    public void SetCurrentRidePath(int path) => _tutorialData.SetCurrentRidePath(path);

    public void SetCurrentRideTime(int time) => _tutorialData.SetCurrentRideTime(time);

    /// <summary>
    /// Adds the present round to the total. Called at the start and end of each round, so that an interrupted one counts too, but
    /// only once.
    /// </summary>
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
