using Engine;

namespace Game.Client;

public class AnalyticsData(LocalProfile.Analytics data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Analytics _data = data;

    public DateTime FirstStartDate => new(_data.FirstStartDateTicks);

    /// <summary>The number of complete days since the first start.</summary>
    public int PlayDayIndex => (int)(Clock.Now - FirstStartDate).TotalDays;

    /// <summary>The total time played, in seconds. A change doesn't cause a save but is written with the next one.</summary>
    public float Playtime
    {
        get => _data.Playtime;
        set => _data.Playtime = value;
    }

    public int SessionIndex
    {
        get => _data.SessionIndex;
        set
        {
            _data.SessionIndex = value;
            Save(false);
        }
    }

    public override void Load()
    {
        if (_data.IsFirstStartDateInitialized)
            return;
        _data.IsFirstStartDateInitialized = true;
        _data.FirstStartDateTicks = Clock.Now.Ticks;
    }

    public void ForceSave() => Save(true);
}
