using Engine;
using Game.Client;
using Newtonsoft.Json;

namespace Driver;

/// <summary>Prepares a data folder as if a player had accepted the privacy policy and finished all tutorials.</summary>
public static class PlayedFolder
{
    private const int MuchDriven = 1_000_000;

    public static void Prepare(string? folder)
    {
        if (folder != null)
            DataFolder.Path = folder;
        Preferences.Reload();
        if (Preferences.Has("profile"))
            return;
        var profile = new LocalProfile();
        profile.TutorialData.RoundTotalRidePath = MuchDriven;
        profile.TutorialData.RoundTotalRideTime = MuchDriven;
        Teach(profile.TutorialData);
        // Plain text is enough: the game still reads unencrypted saves of old versions.
        Preferences.Set("profile", JsonConvert.SerializeObject(profile));
        Preferences.Set("privacy_policy_accepted", 1);
        Preferences.Flush();
        Files.Flush();
    }

    /// <summary>Marks the lobby's tutorials as finished, because they would block the buttons that a script presses.</summary>
    private static void Teach(LocalProfile.Tutorial lessons)
    {
        lessons.IsCompletedTalents = lessons.IsCompletedSeasons = lessons.IsCompletedRewards = lessons.IsCompletedChest = true;
        lessons.IsCompletedEquipment = lessons.IsCompletedMerge = lessons.IsCompletedPatrol = lessons.IsCompletedLeague = true;
        lessons.CounterDefeatChest = lessons.CounterDefeatTalents = lessons.CounterDefeatRewards = MuchDriven;
    }
}
