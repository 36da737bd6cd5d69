using Engine;
using Game.Client;
using Newtonsoft.Json;

namespace Driver;

/// <summary>Makes a new data folder that of a player who has accepted the privacy page and finished the tutorial ride and all lessons.</summary>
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
        // A save from before encryption is plain text, and still read.
        Preferences.Set("profile", JsonConvert.SerializeObject(profile));
        Preferences.Set("privacy_policy_accepted", 1);
        Preferences.Flush();
        Files.Flush();
    }

    /// <summary>He knows the lobby too: its lessons would catch what a script presses.</summary>
    private static void Teach(LocalProfile.Tutorial lessons)
    {
        lessons.IsCompletedTalents = lessons.IsCompletedSeasons = lessons.IsCompletedRewards = lessons.IsCompletedChest = true;
        lessons.IsCompletedEquipment = lessons.IsCompletedMerge = lessons.IsCompletedPatrol = lessons.IsCompletedLeague = true;
        lessons.CounterDefeatChest = lessons.CounterDefeatTalents = lessons.CounterDefeatRewards = MuchDriven;
    }
}
