namespace Game.Client;

/// <summary>Messages shown between rounds in older versions. Only kept so that their profiles can be read.</summary>
public class ScenarioData(LocalProfile.Scenario data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Scenario _data = data;

    public int InterruptionRateShowCount => _data.InterruptionRateShownLevels.Count;

    public int InterruptionDiscordShowCount => _data.InterruptionDiscordShownLevels.Count;

    public void OnRateShown(string levelId) => _data.InterruptionRateShownLevels.Add(levelId);

    public void OnDiscordShow(string levelId) => _data.InterruptionDiscordShownLevels.Add(levelId);

    public void DisabledRate() => _data.InterruptionRateDisabled = true;

    public void DisableDiscord() => _data.InterruptionDiscordDisabled = true;
}
