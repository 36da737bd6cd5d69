/*
 * Drives the developer panel of the lobby and the file import of a profile. The tests start the
 * lobby themselves because the build environment matters: production must ignore the short cuts,
 * while the default start opens the panel on the key C. Strike sends a key and Keys reads the
 * buttons of the panel, which must have been spawned before.
 */
using Core.Client.Configs.Sheets;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.UI;
using Tests.App;

namespace Tests.Lobby;

public class CheatTests : GameTest
{
    private static Core.Client.UI.UIModule UI => Game.LocalContext.Get<Core.Client.UI.UIModule>()!;

    [Fact]
    public void Players_have_no_short_cuts()
    {
        StartInLobby(BuildEnvironment.Production);
        Seconds(1.5f);
        foreach (Key key in (Key[])[Key.C, Key.X, Key.L, Key.K])
            Strike(key);
        // Four fingers stay down at once, at x = 200, 400, 600 and 800, since none of the touches
        // is ended.
        for (int i = 0; i < 4; i++)
            Input.SetTouch(10 + i, new(200 + i * 200, 1200));
        Seconds(1.5f);
        Assert.False(UI.IsWindowSpawned<LobbyCheatWindow>());
        Assert.False(UI.IsWindowSpawned<LeagueWindow>());
    }

    [Fact]
    public void Every_key_of_the_panel_works()
    {
        StartInLobby();
        Seconds(1.5f);
        Strike(Key.C);
        // The names are kept, not the buttons, because the panel is shown anew for each key and
        // its buttons are looked up again.
        List<string> titles = [.. Keys().Select(key => key.Name)];
        Assert.True(titles.Count > 40);
        foreach (string title in titles.Except(["test anal. events", "reset profile", "update configs and reload"]))
        {
            UI.Show<LobbyCheatWindow>();
            Frames(2);
            Keys().Single(key => key.Name == title).Click();
            Frames(20);
            // The title is in the message because one loop tries all the keys, and the first
            // exception stops it.
            Assert.True(Exceptions.Count == 0, $"{title}: {string.Join('\n', Exceptions)}");
        }
        // One of the keys pressed above has to write the profile to a file.
        Assert.NotEmpty(Directory.GetFiles(DataFolder.File("profiles"), "profile_save_*.txt"));
    }

    [Fact]
    public void A_wrong_sheet_is_told_on_the_screen()
    {
        StartInLobby();
        Seconds(1.5f);
        DebugSettings.Instance.IsUpdateConfigs = true;
        // The spreadsheet id "none" leads to no sheet, so the update has to fail, and the failure
        // must open the log window.
        GoogleSheetsSettings.Provide(() => new GoogleSheetsSettings
        {
            SheetsFolderPath = Folder,
            Configs = [new() { ConfigFileName = "config_shop", SheetName = "shop", DownloadSpreadsheetId = "none" }],
        });
        Strike(Key.C);
        Keys().Single(key => key.Name == "update configs and reload").Click();
        Until(Wait.Until(UI.IsWindowOpened<LogWindow>));
    }

    [Fact]
    public void Only_a_profile_takes_the_old_ones_place()
    {
        StartInLobby();
        ProfileModule profile = Global<ProfileModule>();
        Directory.CreateDirectory(DataFolder.File("profiles"));
        string import = DataFolder.File("profiles/import.txt");
        // Text that is no profile must leave the game running; IsQuitting tells whether an import
        // was accepted.
        File.WriteAllText(import, "a letter to a friend");
        Until(ProfileFiles.Import(profile));
        Assert.False(AppEvents.IsQuitting);

        File.WriteAllText(import, profile.GetReadableSaveData());
        Until(ProfileFiles.Import(profile));
        Assert.True(AppEvents.IsQuitting);
    }

    private static List<Button> Keys()
    {
        List<Button> keys = [];
        UI.GetWindow<LobbyCheatWindow>()!.Object.Find("grid")!.GetInChildren(keys);
        return keys;
    }

    private void Strike(Key key)
    {
        Input.Press(key);
        Frames(2);
    }
}
