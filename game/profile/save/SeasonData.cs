/*
 * Keeps the season's part of the profile: daily rewards, calendar and chest days, claimed free and
 * premium rewards, converter claims and bought premium seasons. The properties read straight from
 * the section object that ProfileModule passes in. The methods change that object first and then
 * request an urgent save, so changes made in the same frame are written together. They don't check
 * whether a reward is due or was already claimed.
 */
using Core.Util;

namespace Game.Client;

/// <summary>Reads and changes the saved progress in the season.</summary>
public class SeasonData(LocalProfile.Season data, ProfileModule module) : LocalProfileData(module)
{
    /// <summary>
    /// Part of the profile model that is written, and TakeOver copies the cloud's values into it,
    /// so it must not be replaced by a copy.
    /// </summary>
    private readonly LocalProfile.Season _data = data;

    public int DailyRewardTotalCollected => _data.DailyRewardTotalCollected;

    public int DailyRewardDayIndex => _data.DailyRewardDayIndex;

    /// <summary>
    /// In milliseconds, unlike the shop's times, which are in seconds.
    /// </summary>
    public long DailyRewardTimestamp => _data.DailyRewardTimestamp;

    public int DailyRewardCollectedCalendarDay => _data.DailyRewardCollectedCalendarDay;

    public IReadOnlyList<int> DailyRewardCollectedChestDays => _data.DailyRewardCollectedChestDays;

    public long Timestamp => _data.Timestamp;

    public IReadOnlyList<int> ClaimedFreeRewards => _data.ClaimedFreeRewards;

    public IReadOnlyList<int> ClaimedPremiumRewards => _data.ClaimedPremiumRewards;

    public int ConverterClaimsCount => _data.ConverterClaimsCount;

    public IReadOnlyList<string> PurchasedPremiumSeasons => _data.PurchasedPremiumSeasons;

    public void IncrementDailyRewardCollected()
    {
        _data.DailyRewardTotalCollected++;
        Save(true);
    }

    /// <summary>
    /// Also restarts the day's time; the save requested by SetDailyRewardTime covers both values.
    /// </summary>
    public void IncrementDailyRewardDay()
    {
        _data.DailyRewardDayIndex++;
        SetDailyRewardTime();
    }

    /// <summary>Sets the start of the present day of daily rewards to now.</summary>
    public void SetDailyRewardTime()
    {
        _data.DailyRewardTimestamp = TimeInfo.LocalTimestamp;
        Save(true);
    }

    /// <summary>
    /// Only the last day is kept: after 3 and then 4, just 4 is stored.
    /// </summary>
    public void CollectCalendar(int day)
    {
        _data.DailyRewardCollectedCalendarDay = day;
        Save(true);
    }

    /// <summary>
    /// A repeated day leaves the list as it is.
    /// </summary>
    public void CollectChest(int day)
    {
        AddOnce(_data.DailyRewardCollectedChestDays, day);
        Save(true);
    }

    public void StartTimestamp()
    {
        _data.Timestamp = TimeInfo.LocalTimestamp;
        Save(true);
    }

    public void SetFreeClaimed(int index)
    {
        AddOnce(_data.ClaimedFreeRewards, index);
        Save(true);
    }

    public void SetPremiumClaimed(int index)
    {
        AddOnce(_data.ClaimedPremiumRewards, index);
        Save(true);
    }

    public void IncrementConverterClaims()
    {
        _data.ConverterClaimsCount++;
        Save(true);
    }

    public void SetPremiumSeasonPurchased(string seasonId)
    {
        AddOnce(_data.PurchasedPremiumSeasons, seasonId);
        Save(true);
    }
}
