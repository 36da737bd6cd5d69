/*
 * Covers everything that keeps data: the cipher, text files in the data folder, preferences, the
 * profile key and the local and remote profile storages. A local save goes from the model through
 * encryption into Preferences and from there through Files to the disk, and the tests damage,
 * delay or block single stages of that path. Two rules recur: unreadable data is put aside under
 * another name before anything replaces it, and writes keep their order. Files, Preferences and
 * DataFolder are static, so a restart is imitated by flushing and reloading them.
 */
using Core.Client.Encryption;
using Core.Client.Services;
using Core.Client.Storage;
using Core.Util;
using Desktop.Services;
using Engine;
using Game.Client;
using Newtonsoft.Json;
using Tests.Engine;

namespace Tests.Framework;

public class StorageTests : EngineTest
{
    /// <summary>
    /// Shared by the tests that encrypt or decrypt records themselves; it has to match the key
    /// given to the storage.
    /// </summary>
    private const string Key = "0123456789ABCDEF0123456789ABCDEF";

    [Fact]
    public void The_stored_format_never_changes()
    {
        var cipher = new AES(Key);
        // A fixed result for a fixed key and text. If it changes, records that players already
        // have can no longer be read.
        Assert.Equal("9DFn/EqT9kU7q2krb4ATGg==", cipher.Encrypt("scrap"));
        // Even an empty text is padded to one full block of 16 bytes, which is 24 characters in
        // Base64.
        Assert.Equal(24, cipher.Encrypt("").Length);
        Assert.Equal("", cipher.Decrypt(cipher.Encrypt("")));
        Assert.ThrowsAny<Exception>(() => cipher.Decrypt("{\"level\":3}"));
        // Ten bytes are no whole number of blocks. The byte overload answers with an empty result
        // and a log line, whereas the string overload above throws.
        Assert.Empty(cipher.Decrypt(new byte[10]));
        Assert.Equal("error :: aes cipher bytes length = 10", Logged[0]);
    }

    [Fact]
    public void Texts_stay_inside_the_data_folder_and_are_whole()
    {
        // Shells complete a folder's name with a separator.
        DataFolder.Path += Path.DirectorySeparatorChar;
        Assert.True(PersistentStorage.SaveText("Configs/config_common", "first"));
        Assert.True(PersistentStorage.SaveText("Configs/config_common", "second"));
        Assert.Equal("second", PersistentStorage.LoadText("Configs/config_common"));
        // The name may contain a folder, which is created when needed, and ".persistent" is added
        // to it. The second save replaced the first.
        Assert.Equal("second", File.ReadAllText(Path.Combine(DataFolder.Path, "Configs/config_common.persistent")));
        Assert.Equal("", PersistentStorage.LoadText("Configs/config_none"));

        // Names that lead out of the data folder are refused with false. The count of one file
        // below shows that nothing else was written inside it either.
        Assert.False(PersistentStorage.SaveText("../escaped", "x"));
        Assert.False(PersistentStorage.SaveText("/tmp/escaped", "x"));
        Assert.Single(Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories));

        // The declarations run in order, so File already sees the root as the data folder. A root
        // ends with a separator, and no second one may be added. The folder is set back before the
        // check, so that a failure doesn't leave the root in place.
        string drive = DataFolder.Path = Path.GetPathRoot(Folder)!, file = DataFolder.File("here");
        DataFolder.Path = Folder;
        Assert.Equal(drive + "here", file);
    }

    [Fact]
    public void The_key_is_made_once_for_its_owner_alone_and_a_wrong_one_is_put_aside()
    {
        string key = ProfileKey.Load();
        Assert.Equal(32, key.Length);
        Assert.Equal(key, ProfileKey.Load());
        string file = Directory.GetFiles(DataFolder.Path).Single();
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        // Five characters cannot be a key of 32, so a new one is made and stays the same from then
        // on, while the old content moves to ".broken".
        File.WriteAllText(file, "short");
        Assert.NotEqual(key, ProfileKey.Load());
        Assert.Equal(ProfileKey.Load(), ProfileKey.Load());
        Assert.Equal("short", File.ReadAllText(file + ".broken"));
    }

    /// <summary>
    /// Level 7 means that the record was understood, level 1 that the defaults remained. An empty
    /// record also gives the defaults, but there is nothing to keep.
    /// </summary>
    [Theory]
    [InlineData("", 1, false)]
    [InlineData("plain", 7, false)]
    [InlineData("own key", 7, false)]
    [InlineData("other key", 1, true)]
    [InlineData("garbage", 1, true)]
    [InlineData("cut off", 1, true)]
    [InlineData("newer", 1, true)]
    public void Any_stored_record_gives_a_running_game_and_none_is_lost(string stored, int level, bool isKept)
    {
        const string text = "{\"level\":7,\"coins\":[5]}";
        // "cut off" encrypts {"level":7,"coi, so it decrypts well but is no whole JSON. "newer" is
        // whole, but has an object where a number is expected. The empty and "garbage" cases are
        // stored as they stand.
        string record = stored switch
        {
            "plain" => text,
            "own key" => new AES(Key).Encrypt(text),
            "other key" => new AES(new string('x', 32)).Encrypt(text),
            "cut off" => new AES(Key).Encrypt(text[..15]),
            "newer" => new AES(Key).Encrypt("{\"level\":{\"main\":7}}"),
            _ => stored,
        };
        Preferences.Set("profile", record);
        var storage = new LocalProfileStorage<SavedProgress>("profile", Key);
        // Taken before loading, because the storage must fill this very object and not swap it for
        // another; code that already holds it would otherwise go on with old values.
        SavedProgress model = storage.Model;
        Until(storage.LoadAsync());

        Assert.True(storage.IsLoaded);
        Assert.Same(model, storage.Model);
        Assert.Equal(level, model.Level);
        Assert.Equal(level == 7 ? [5] : [], model.Coins);
        Assert.Equal(isKept ? record : "", Preferences.GetString("profile_broken"));
        Assert.Equal(isKept, Logged.Any(line => line.StartsWith("local profile storage :: cant load not encrypted json ")));

        // The file gets damaged a second time.
        Preferences.Set("profile", "worse");
        Until(storage.LoadAsync());
        // An earlier kept record is never overwritten: if "profile_broken" is taken, the new one
        // goes to "profile_broken_2".
        Assert.Equal(isKept ? (record, "worse") : ("worse", ""),
            (Preferences.GetString("profile_broken"), Preferences.GetString("profile_broken_2")));
    }

    [Fact]
    public void A_field_of_another_form_costs_that_field_alone_and_a_flipped_bit_is_noticed()
    {
        // An object stands where the list of coins is expected. The level is read all the same,
        // but the storage counts as damaged and the raw text is kept.
        Preferences.Set("profile", "{\"coins\":{\"a\":1},\"level\":7}");
        var storage = new LocalProfileStorage<SavedProgress>("profile", Key);
        Until(storage.LoadAsync());
        Assert.Equal((7, true), (storage.Model.Level, storage.IsDamaged));
        Assert.Equal("{\"coins\":{\"a\":1},\"level\":7}", Preferences.GetString("profile_broken"));

        Until(storage.SaveAsync(force: true));
        Until(storage.LoadAsync());
        Assert.False(storage.IsDamaged);
        string saved = Preferences.GetString("profile");
        // Swaps the first character for another valid Base64 one, so the text still decodes and
        // the damage has to be noticed later.
        Preferences.Set("profile", (saved[0] == 'A' ? 'B' : 'A') + saved[1..]);
        Until(storage.LoadAsync());
        Assert.True(storage.IsDamaged);
        // Readable, but not what was saved.
        Preferences.Set("profile", "{\"level\":8,\"coins\":null}");
        Until(storage.LoadAsync());
        Assert.Equal((true, 8), (storage.IsDamaged, storage.Model.Level));
        // The stored null must not replace the list, since code that uses Coins expects one.
        Assert.Empty(storage.Model.Coins);
    }

    [Fact]
    public void A_damaged_file_is_put_aside_before_it_is_written_again()
    {
        string file = DataFolder.File("preferences.json");
        File.WriteAllText(file, "{\"profile\":\"years of");
        Preferences.Reload();
        // The unfinished JSON gives no values, and this change would write a new file over it, so
        // the old content has to be moved first.
        Preferences.Set("profile", "new");
        Preferences.Flush();
        Files.Flush();
        Assert.Equal("{\"profile\":\"years of", File.ReadAllText(file + ".broken"));
    }

    [Fact]
    public void What_cannot_be_written_waits_until_it_can()
    {
        // The folder "closed" doesn't exist, so writing fails until the test creates it. Meanwhile
        // Read answers with the waiting text.
        string path = Path.Combine(DataFolder.Path, "closed", "text");
        Files.Write(path, "first");
        Files.Flush();
        Assert.Equal((true, true, "first"), (Files.IsFailing, Files.HasWork, Files.Read(path)));

        string other = Path.Combine(DataFolder.Path, "other");
        Files.Write(other, "not held up");
        Files.Flush();
        // A path that fails doesn't block others, and it stays marked as failing after another one
        // succeeds.
        Assert.Equal((true, "not held up"), (Files.IsFailing, File.ReadAllText(other)));

        // The next text comes while this one is being written, which fails.
        Files.Write(path, () =>
        {
            Files.Write(path, "third");
            return "second";
        });
        // Fails on "second" while "third" is already queued for the same path. The failed text
        // must not return to the queue over the newer one, so "third" is what gets written in the
        // end.
        Files.Flush();
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        Files.Flush();
        Assert.Equal((false, false, "third"), (Files.IsFailing, Files.HasWork, File.ReadAllText(path)));
    }

    [Fact]
    public void A_file_that_is_in_use_for_a_moment_is_written_all_the_same()
    {
        // A folder in its place stands for a file that Windows doesn't replace because another program reads it.
        string path = DataFolder.File("busy");
        Directory.CreateDirectory(path);
        Files.Write(path, "kept");
        // The text is first written to a ".new" file beside the target and then moved over it.
        // Seeing that file means that the background write has reached the blocked step.
        while (!File.Exists(path + ".new"))
            Thread.Yield();
        Thread.Sleep(30);
        Directory.Delete(path);
        Files.Flush();
        // A short obstacle is overcome by trying again, without a failure state or a log line.
        Assert.Equal((false, "kept", 0), (Files.IsFailing, File.ReadAllText(path), Logged.Count));
    }

    [Fact]
    public void One_game_holds_the_folder()
    {
        // While the first holder lives, a second request gives null. Leaving the block releases
        // the folder for the next one.
        using (IDisposable? first = DataFolder.Hold("running"))
            Assert.Equal((true, false), (first != null, DataFolder.Hold("running") != null));
        using IDisposable? next = DataFolder.Hold("running");
        Assert.NotNull(next);
    }

    [Fact]
    public void What_is_saved_is_there_after_a_restart_and_cannot_be_read_on_the_disk()
    {
        var storage = new LocalProfileStorage<SavedProgress>("profile", Key);
        storage.Model.Level = 5;
        storage.Save(force: true);
        storage.Model.Level = 6;
        // Comes while the first save is still running and leaves no trace: after the restart the
        // level is 5, not 6. A caller who needs the later state stored cannot rely on Save at such
        // a moment.
        storage.Save(force: true);
        Assert.True(storage.IsSaving);
        Until(Wait.Until(() => !storage.IsSaving));
        Restart();
        Assert.DoesNotContain("level", File.ReadAllText(Path.Combine(DataFolder.Path, "preferences.json")));

        var next = new LocalProfileStorage<SavedProgress>("profile", Key);
        Until(next.LoadAsync());
        Assert.Equal(5, next.Model.Level);
    }

    [Fact]
    public void A_long_list_is_saved_as_it_was_when_asked_for()
    {
        var profile = new LocalProfile();
        List<EquipmentItem> gear = profile.InventoryData.Equipments;
        // The quote and the control character need escaping in JSON, which SavedText has to do
        // exactly as JsonConvert does.
        gear.AddRange([new EquipmentItem { ItemId = 1, EquipmentId = "\"\u0001" }, new EquipmentItem { ItemId = 2 }]);
        string expected = JsonConvert.SerializeObject(profile);
        var text = new SavedText(profile);
        // Changes made after SavedText was created must not show in its text, although it is
        // turned into a string only later.
        gear[0].Level = 9;
        gear.RemoveAt(1);
        Assert.Equal(expected, text.ToString());
    }

    [Fact]
    public void A_save_never_overtakes_an_earlier_one()
    {
        var storage = new SlowStorage();
        // Starts all three without waiting. The loop then finishes the latest pending encryption
        // first, so saves that ran side by side would be written in the wrong order. The limit of
        // 100 rounds keeps a stuck save from hanging the test.
        Task saves = Task.WhenAll(new[] { "1", "2", "3" }.Select(text => storage.SaveAsync(text, force: true)));
        for (int i = 0; i < 100 && !saves.IsCompleted; i++)
        {
            if (storage.Encrypting.TryPop(out Action? finish))
                finish();
            Frames();
        }
        Assert.Equal(["1", "2", "3"], storage.Written);
    }

    [Fact]
    public void A_reset_is_written_after_the_save_that_is_running()
    {
        var storage = new LocalProfileStorage<SavedProgress>("profile", Key);
        storage.Model.Level = 5;
        storage.Save(force: true);
        // Resets the model at once, while the save of level 5 is still running. If that save were
        // written last, the old progress would return.
        storage.Reset();
        Assert.Equal(1, storage.Model.Level);
        storage.Reset("{\"level\":9}");
        Until(Wait.Until(() => !storage.IsSaving));
        Assert.Equal("{\"level\":9}", new AES(Key).Decrypt(Preferences.GetString("profile")));
    }

    [Fact]
    public void What_belongs_together_reaches_the_disk_in_one_write()
    {
        var profile = new LocalProfileStorage<SavedProgress>("profile", Key);
        var journal = new LocalProfileStorage<SavedProgress>("journal", Key);
        for (int round = 1; round <= 20; round++)
        {
            profile.Model.Level = journal.Model.Level = round;
            Task save = ProfileStorage.SaveTogether(profile, journal);
            while (!save.IsCompleted)
            {
                Frames();
                Files.Flush();
                string? text = Files.Read(DataFolder.File("preferences.json"));
                var stored = JsonConvert.DeserializeObject<Dictionary<string, string>>(text ?? "{}")!;
                // Both models hold the same level and use the same key, so their encrypted records
                // are equal. A write that carried just one of them would show here as a
                // difference; before the first write both are null.
                Assert.Equal(stored.GetValueOrDefault("profile"), stored.GetValueOrDefault("journal"));
            }
        }
        Assert.Contains("20", new AES(Key).Decrypt(Preferences.GetString("journal")));
    }

    [Fact]
    public void An_unseen_cloud_copy_is_never_overwritten()
    {
        DesktopServices.PlugIn();
        ServiceConditions cloud = DesktopServices.Conditions("cloud");
        Until(GameServices.Authentication.SignInAnonymously());
        Until(PlatformServices.CloudSave.Save("profile", "{\"level\":7}"));
        Until(PlatformServices.CloudSave.Save("profile_broken", "{"));

        // Longer than the 11,000 milliseconds the storage is willing to wait, so loading gives up
        // and returns false.
        cloud.Delay = 12;
        double start = Time.Now;
        var late = new RemoteProfileStorage<SavedProgress>("profile", 11_000);
        Task<bool> load = late.LoadAsync();
        Until(load);
        Assert.False(load.Result);
        Assert.True(Time.Now - start >= 11);
        cloud.Delay = 0;
        // Even a forced save is refused after the failed load, since the model holds defaults and
        // would replace level 7.
        Until(late.SaveAsync(force: true));
        Assert.Equal("remote profile storage :: trying to save not loaded model", Logged[^1]);

        var storage = new RemoteProfileStorage<SavedProgress>("profile", 11_000);
        Until(storage.LoadAsync());
        Assert.Equal(7, storage.Model.Level);
        storage.Model.Level = 8;
        // Without force the new level hasn't reached the cloud when it is read below. The forced
        // save after it meets a failing cloud and doesn't throw either, so level 7 is still there.
        Until(storage.SaveAsync(force: false));
        cloud.Fails = true;
        Until(storage.SaveAsync(force: true));
        cloud.Fails = false;
        Assert.Equal("{\"level\":7}", ReadCloud());
        Until(storage.SaveAsync(force: true));
        Assert.Equal("{\"level\":8,\"coins\":[]}", ReadCloud());
    }

    [Fact]
    public void A_cut_cloud_copy_is_put_aside_and_the_next_save_is_whole()
    {
        DesktopServices.PlugIn();
        Until(GameServices.Authentication.SignInAnonymously());
        Until(PlatformServices.CloudSave.Save("profile", "{\"level\":7}"));
        string copy = Assert.Single(Directory.GetFiles(DataFolder.File("cloud")));
        string cut = File.ReadAllText(copy)[..12];
        File.WriteAllText(copy, cut);

        var storage = new RemoteProfileStorage<SavedProgress>("profile", 11_000);
        Until(storage.LoadAsync());
        // An unreadable copy counts as loaded, unlike one that never arrived, so the next save is
        // allowed. The cut text is by then in a second file.
        Assert.True(storage.IsLoaded);
        storage.Model.Level = 8;
        Until(storage.SaveAsync(force: true));
        Assert.Equal("{\"level\":8,\"coins\":[]}", ReadCloud());
        Assert.Equal(cut, File.ReadAllText(Directory.GetFiles(DataFolder.File("cloud")).Single(file => file != copy)));
    }

    private string ReadCloud()
    {
        Task<IReadOnlyDictionary<string, string>> values = PlatformServices.CloudSave.LoadAll();
        Until(values);
        return values.Result["profile"];
    }

    private static void Restart()
    {
        // Comes first, so that waiting writes are on the disk before the preferences are read
        // anew.
        Files.Flush();
        Preferences.Reload();
    }

    /// <summary>Encrypts a text only when the test lets it, the latest first.</summary>
    private sealed class SlowStorage() : ProfileStorage<SavedProgress>(null)
    {
        public readonly Stack<Action> Encrypting = [];
        public readonly List<string> Written = [];

        protected override Task<string> Encrypt(SavedText text)
        {
            var source = new TaskCompletionSource<string>();
            // The text is produced only when the test runs this action; until then the save waits
            // on the unfinished task.
            Encrypting.Push(() => source.SetResult(text.ToString()));
            return source.Task;
        }

        protected override Task ProcessSaveRawData(string data, bool force)
        {
            Written.Add(data);
            return Task.CompletedTask;
        }

        /// <summary>
        /// The test that uses this storage never loads, so a call here would be a mistake and
        /// should fail loudly.
        /// </summary>
        protected override Task<(string? RawData, bool IsValid)> ProcessLoadRawData() => throw new NotSupportedException();

        protected override Task KeepUnreadable(string rawData) => throw new NotSupportedException();
    }

    private sealed class SavedProgress
    {
        /// <summary>
        /// The defaults, level 1 and no coins, are what the tests expect when a record cannot be
        /// read.
        /// </summary>
        [JsonProperty("level")] public int Level = 1;
        [JsonProperty("coins")] public List<int> Coins = [];
    }
}
