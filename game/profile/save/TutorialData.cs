/*
 * Keeps the progress of the tutorials in the profile: times and distances of rides, a flag for
 * each completed tutorial and counters of the player's actions. Changes go through Set, which
 * stores the value and requests a save that isn't urgent; only the two setters for the present
 * ride request none. Here flags only change to true and counters only go up by one. No counter
 * completes a tutorial by itself, so callers compare the counts and call the Complete methods.
 */
namespace Game.Client;

/// <summary>Reads and changes what is saved about tutorials.</summary>
public class TutorialData(LocalProfile.Tutorial data, ProfileModule module) : LocalProfileData(module)
{
    /// <summary>
    /// Its members must stay public fields: Set takes them by reference, which a property doesn't
    /// allow, and TakeOver finds the values to copy from the cloud with GetFields.
    /// </summary>
    private readonly LocalProfile.Tutorial _data = data;

    public int RoundTotalRideTime => _data.RoundTotalRideTime;

    public int RoundCurrentRideTime => _data.RoundCurrentRideTime;

    public int RoundTotalRidePath => _data.RoundTotalRidePath;

    public int RoundCurrentRidePath => _data.RoundCurrentRidePath;

    public bool IsCompletedRewards => _data.IsCompletedRewards;

    public bool IsCompletedPatrol => _data.IsCompletedPatrol;

    public bool IsCompletedEquipment => _data.IsCompletedEquipment;

    public bool IsCompletedMerge => _data.IsCompletedMerge;

    public bool IsCompletedTalents => _data.IsCompletedTalents;

    public bool IsCompletedSeasons => _data.IsCompletedSeasons;

    public bool IsCompletedChest => _data.IsCompletedChest;

    public bool IsCompletedLeague => _data.IsCompletedLeague;

    public bool IsCompletedFirstRide => _data.IsCompletedFirstRide;

    public int CounterWeaponEquipped => _data.CounterWeaponEquipped;

    public int CounterChestOpened => _data.CounterChestOpened;

    public int CounterMergeCompleted => _data.CounterMergeCompleted;

    public int CounterPatrolClaimed => _data.CounterPatrolClaimed;

    public int CounterDefeatChest => _data.CounterDefeatChest;

    public int CounterDefeatTalents => _data.CounterDefeatTalents;

    public int CounterDefeatRewards => _data.CounterDefeatRewards;

    /// <summary>Sets the time of the present ride. Changes every second, so it is only written with the next save.</summary>
    public void SetCurrentRideTime(int value) => _data.RoundCurrentRideTime = value;

    /// <summary>Sets the distance of the present ride. Changes every second, so it is only written with the next save.</summary>
    public void SetCurrentRidePath(int value) => _data.RoundCurrentRidePath = value;

    /// <summary>
    /// Replaces the total and adds nothing: if 120 is stored, a call with 30 leaves 30.
    /// </summary>
    public void SetTotalRideTime(int value) => Set(ref _data.RoundTotalRideTime, value);

    public void SetTotalRidePath(int value) => Set(ref _data.RoundTotalRidePath, value);

    /// <summary>
    /// Can be repeated; the flag stays true, but a save is requested again.
    /// </summary>
    public void CompleteRewards() => Set(ref _data.IsCompletedRewards, true);

    public void CompletePatrol() => Set(ref _data.IsCompletedPatrol, true);

    public void CompleteEquipment() => Set(ref _data.IsCompletedEquipment, true);

    public void CompleteMerge() => Set(ref _data.IsCompletedMerge, true);

    public void CompleteTalents() => Set(ref _data.IsCompletedTalents, true);

    public void CompleteSeasons() => Set(ref _data.IsCompletedSeasons, true);

    public void CompleteChest() => Set(ref _data.IsCompletedChest, true);

    public void CompleteLeague() => Set(ref _data.IsCompletedLeague, true);

    public void CompleteFirstRide() => Set(ref _data.IsCompletedFirstRide, true);

    /// <summary>
    /// The old count is read before Set stores the new one, so 2 becomes 3.
    /// </summary>
    public void IncrementCounterWeaponEquipped() => Set(ref _data.CounterWeaponEquipped, _data.CounterWeaponEquipped + 1);

    public void IncrementCounterChestOpened() => Set(ref _data.CounterChestOpened, _data.CounterChestOpened + 1);

    public void IncrementCounterMergeCompleted() => Set(ref _data.CounterMergeCompleted, _data.CounterMergeCompleted + 1);

    public void IncrementCounterPatrolClaimed() => Set(ref _data.CounterPatrolClaimed, _data.CounterPatrolClaimed + 1);

    public void IncrementCounterDefeatChest() => Set(ref _data.CounterDefeatChest, _data.CounterDefeatChest + 1);

    public void IncrementCounterDefeatTalents() => Set(ref _data.CounterDefeatTalents, _data.CounterDefeatTalents + 1);

    public void IncrementCounterDefeatRewards() => Set(ref _data.CounterDefeatRewards, _data.CounterDefeatRewards + 1);

    /// <summary>
    /// Changes the section's own field through the reference. The request only starts the save
    /// timer if it isn't running yet, so later calls don't postpone the write: it comes about five
    /// seconds after the first request, or sooner with an urgent one. If a write is in progress,
    /// ProfileModule notes the request and repeats it as an urgent save.
    /// </summary>
    private void Set<T>(ref T field, T value)
    {
        field = value;
        Save(false);
    }
}
