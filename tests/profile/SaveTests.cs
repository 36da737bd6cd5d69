/*
 * Checks when the profile is written, which copy wins at the start and what is left after an
 * abrupt end. Saved states lie in Preferences on this computer and in Cloud.Values, and the tests
 * damage, empty or block either to see what the next start makes of it. Names given to the player
 * mark which state was kept. Writing goes on in the background, so most tests call Settle before
 * they look at a stored copy.
 */
using Engine;
using Game.Client;
using Newtonsoft.Json.Linq;

namespace Tests.Profile;

public class SaveTests : EconomyTest
{
    [Fact]
    public void Nothing_is_written_before_the_copies_were_compared()
    {
        // Make and Load stop short of a full start, so the test itself decides when saving is
        // enabled.
        EconomyGame economy = Make();
        Until(economy.Global.Load());
        economy.Profile.User.SetTalentsCount(3);
        Frames(5);
        Assert.Equal((0, false), (economy.Profile.GetSaveCounter(), Preferences.Has("profile")));
        economy.Profile.EnableSave();
        economy.Profile.User.SetCollectedReward("any");
        Settle();
        Assert.Equal((1, true), (economy.Profile.GetSaveCounter(), Preferences.Has("profile")));
    }

    [Fact]
    public void Requests_that_may_wait_are_written_once()
    {
        Start();
        Settle();
        long counter = Game.Profile.GetSaveCounter();
        string before = Preferences.GetString("profile");
        for (int i = 0; i < 3; i++)
        {
            // Each request raises the counter at once but leaves the stored text alone. The write
            // follows five seconds after the first request and three after the last, and raises
            // the counter once more, hence + 4.
            Game.Profile.Settings.ToggleMusic();
            Pass(1);
            Frames();
        }
        Pass(1.9);
        Frames(3);
        Assert.Equal((counter + 3, before), (Game.Profile.GetSaveCounter(), Preferences.GetString("profile")));
        Pass(0.1);
        Settle();
        Assert.Equal(counter + 4, Game.Profile.GetSaveCounter());
        Assert.NotEqual(before, Preferences.GetString("profile"));
    }

    /// <summary>
    /// A tie goes to the local copy. A damaged one loses even to a cloud copy ten saves behind, but
    /// with no cloud copy its readable sections are still used.
    /// </summary>
    [Theory]
    [InlineData(+1, false, "cloud")]
    [InlineData(0, false, "local")]
    [InlineData(-10, false, "local")]
    [InlineData(-10, true, "cloud")]
    [InlineData(null, true, "local")]
    public void The_copy_with_more_saves_wins_if_it_is_whole(int? lead, bool isDamaged, string winner)
    {
        Play("cloud");
        Settle();
        JObject json = JObject.Parse(Game.Profile.GetReadableSaveData());
        Play("local");
        Until(Game.Quit());
        if (isDamaged)
        {
            JObject damaged = JObject.Parse(Game.Profile.GetReadableSaveData());
            // Text in place of an object makes this one section unreadable while the file stays
            // valid JSON.
            damaged["campaign"] = "lost";
            Preferences.Set("profile", damaged.ToString());
        }
        json["user"]!["save_counter"] = Game.Profile.GetSaveCounter() + lead;
        Cloud.Values["profile"] = lead == null ? "" : json.ToString();

        EconomyGame economy = Make();
        Until(economy.Global.Load());
        (UserData user, QuestsData missions) = (economy.Profile.User, economy.Profile.Quests[QuestCategoryId.Weakly]);
        Until(economy.Profile.LoadRemoteAsync());
        Assert.Equal((winner, winner), (user.UserName, missions.Tasks.Single()));
        economy.Profile.EnableSave();
        economy.Profile.Save(true);
        Settle();
        Assert.Equal(economy.Profile.GetReadableSaveData(), Cloud.Values["profile"]);

        void Play(string place)
        {
            Game.Profile.User.SetUserName(place);
            Game.Profile.Quests[QuestCategoryId.Weakly].SetTasks([place]);
        }
    }

    [Fact]
    public void A_silent_cloud_is_given_up_and_left_alone()
    {
        Cloud.IsReachable = false;
        Game.Profile.User.SetUserName("alone");
        Settle();
        Cloud.IsReachable = true;
        Assert.Equal("alone", Game.Profile.User.UserName);
        Assert.Equal(0, Cloud.Saves);
    }

    [Fact]
    public void What_changes_in_the_last_moment_is_there_at_the_next_start()
    {
        // The three names tell which write got lost: "after" at the next start would mean that
        // SaveAtEnd stored nothing, "before" that the change during Unload was missed too.
        Game.Profile.User.SetUserName("before");
        Task end = Game.Global.Unload();
        Game.Profile.User.SetUserName("after");
        Until(end);
        Game.Profile.User.SetUserName("last");
        Until(Game.Profile.SaveAtEnd());
        Files.Flush();
        // Only what is on this computer now: the cloud's copy, or another save, could make up for a missing one.
        SavedState saved = Keep();
        Until(Game.Leave());
        saved.Cloud.Clear();
        Use(saved);
        Assert.Equal("last", Start().Profile.User.UserName);
    }

    [Fact]
    public void A_cloud_that_never_answers_costs_nothing_on_this_computer()
    {
        Cloud.IsStuck = true;
        Game.Profile.User.SetUserName("before");
        Settle();
        Game.Profile.User.SetUserName("last");
        Until(Game.Global.Unload());
        // Not awaited, because with a stuck cloud it may not finish; the local write must get
        // through all the same.
        Game.Profile.SaveAtEnd().Forget();
        Settle();
        Preferences.Reload();
        Assert.Equal("last", Start().Profile.User.UserName);
    }

    /// <summary>
    /// Refused are empty text, text that is no JSON, an array, an object without a profile's
    /// sections, and a profile whose counter is no number. The restart shows that nothing was
    /// stored either.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("no json")]
    [InlineData("[]")]
    [InlineData("{\"data\": {\"coins\": 5}}")]
    [InlineData("{\"user\": {\"save_counter\": \"many\"}, \"inventory\": {}}")]
    public void Only_a_profile_can_take_the_profiles_place(string text)
    {
        Game.Profile.User.SetUserName("mine");
        var apply = Game.Profile.ApplyExternalSave(text);
        Until(apply);
        Assert.False(apply.Result);
        Assert.Equal("mine", Restart().Profile.User.UserName);
    }

    [Fact]
    public void Another_profile_takes_over_at_the_next_start()
    {
        Game.Profile.User.SetUserName("other");
        string other = Game.Profile.GetReadableSaveData();
        Game.Profile.User.SetUserName("mine");
        Until(Game.Profile.ApplyExternalSave(other));
        // The running game still holds the old profile. Its later saves must not overwrite the one
        // that waits for the next start.
        Game.Profile.User.SetUserName("too late");
        Settle();
        Assert.Equal("other", Restart().Profile.User.UserName);

        Game.Profile.ResetSave();
        Assert.StartsWith("Player ", Restart().Profile.User.UserName);
    }

    /// <summary>Waits until everything has been written to the disk.</summary>
    private void Settle()
    {
        // One round is not enough, as a frame can start background work whose result needs a
        // further frame before it reaches the files. A save that waits for its delay needs Pass
        // first.
        for (int i = 0; i < 10; i++)
        {
            Frames();
            MainThread.WaitForBackground();
            Files.Flush();
        }
    }
}
