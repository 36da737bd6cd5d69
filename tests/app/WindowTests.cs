/*
 * Opens the game's windows in the lobby and uses them as a player would. Press clicks a button
 * directly and lets a frame pass, while Tap sends a touch that has to reach its target. Read
 * gathers the texts a window shows, and the tests compare them, the open windows and the modules'
 * values with what each key should have done.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.UI;

namespace Tests.App;

public class WindowTests : GameTest
{
    /// <summary>
    /// Of 28 letters the first five and the last five stay, with three dots between them. Short ids
    /// are left as they are.
    /// </summary>
    [Theory]
    [InlineData("abcdefghijklmnopqrstuvwxyzAB", "abcde...xyzAB")]
    [InlineData("abc", "abc")]
    [InlineData("", "")]
    public void Long_ids_show_their_ends(string id, string shown) => Assert.Equal(shown, SettingsWindow.Shorten(id));

    [Theory]
    [InlineData(BuildEnvironment.Development, true)]
    [InlineData(BuildEnvironment.Production, false)]
    public void Only_developers_see_how_long_frames_take(BuildEnvironment environment, bool see)
    {
        StartInLobby(environment);
        // Inactive objects are searched too, because in production the graph exists but is
        // switched off.
        Assert.Equal(see, Scenes.Find<PerformanceGraph>(includeInactive: true)!.Object.IsActive);
        Assert.Equal(see, Game.GlobalContext.GetShownVersion().EndsWith("dev"));
    }

    [Fact]
    public void Each_key_of_the_settings_does_what_it_names()
    {
        StartInLobby();
        // Switched off before the window opens, which must then show the stored state and not a
        // default.
        Global<ProfileModule>().Settings.ToggleSound();
        SettingsWindow settings = GlobalUI.Show<SettingsWindow>()!;
        // The three texts stand for sound, music and vibration in this order, as the presses below
        // show.
        Assert.Equal(["OFF", "ON", "ON"], Read<SettingsWindow>().Where(text => text is "ON" or "OFF"));
        Press(settings, "sound");
        Press(settings, "mail");
        Assert.True(GlobalUI.IsWindowOpened<UserReportWindow>());
        // Works although the report window is open, because Press doesn't care what lies on top.
        Press(settings, "globe");
        Press(GlobalUI.GetWindow<LanguageWindow>()!, "apply");
        Assert.False(GlobalUI.IsWindowOpened<LanguageWindow>());
        Press(settings, "vibration");
        Assert.Equal((true, false), (Global<ProfileModule>().Settings.SoundEnabled, Global<ProfileModule>().Settings.VibrationEnabled));
        Assert.Equal(["ON", "ON", "OFF"], Read<SettingsWindow>().Where(text => text is "ON" or "OFF"));
        Press(settings, "music");
        Assert.Equal(["ON", "OFF", "OFF"], Read<SettingsWindow>().Where(text => text is "ON" or "OFF"));
        Press(settings, "copy");
        Assert.Equal(Global<UserModule>().LocalHash, GameWindow.Clipboard);

        PrivacyPolicyWindow question = GlobalUI.Show<PrivacyPolicyWindow>()!;
        foreach (string document in (string[])["privacy", "terms"])
        {
            Press(settings, document);
            Assert.Contains(Translate($"[document_{document}]"), Read<DocumentWindow>());
            Assert.Contains(Translate($"[privacy_window_{document}]"), Read<DocumentWindow>());
            // Hidden first, or the next check could read the window that the settings opened.
            GlobalUI.DirectlyHide<DocumentWindow>();
            Press(question, $"[privacy_window_{document}]");
            Assert.Contains(Translate($"[document_{document}]"), Read<DocumentWindow>());
        }
    }

    [Fact]
    public void A_window_is_closed_by_its_key()
    {
        StartInLobby();
        SettingsWindow settings = GlobalUI.Show<SettingsWindow>()!;
        // Gives the window time to open before a touch is aimed at its key.
        Seconds(1);
        Tap(settings.Object.Find("close")!);
        Seconds(0.5f);
        Assert.False(settings.IsShowing());
    }

    [Fact]
    public void A_game_that_cannot_go_on_can_be_left()
    {
        StartInLobby();
        Press(GlobalUI.Show<FailureWindow>()!, "quit");
        // The key only begins the end; Dispose waits for the rest.
        Assert.True(AppEvents.IsQuitting);
    }

    [Fact]
    public void A_name_is_trimmed_and_never_empty()
    {
        StartInLobby();
        NameWindow window = GlobalUI.Show<NameWindow>()!;
        string old = Global<UserModule>().UserName;
        TextInput field = window.Object.GetInChildren<TextInput>()!;
        Assert.Equal(old, field.Text);
        // Typed letters go to the focused field, while setting Text works without it.
        field.Focus();
        field.Text = "";
        foreach (char letter in " Rüst_y-7 the Great  the Second")
            Input.Type(letter);
        Frames();
        // The ü, the underscore and the hyphen are dropped, and nothing is taken after the
        // sixteenth character. The leading space counts among them and is only trimmed when the
        // name is saved.
        Assert.Equal(" Rsty7 the Great", field.Text);
        Press(window, "save");
        Assert.Equal("Rsty7 the Great", Global<UserModule>().UserName);
        Assert.Contains(Global<LeagueModule>().PlayerLeague!.Records, record => record.Name == "Rsty7 the Great");

        GlobalUI.Show<NameWindow>();
        // Trimmed, this is empty, so the old name stays and is shown again at the next opening.
        // The field can be used further because the window is the same one.
        field.Text = "   ";
        Press(window, "save");
        Assert.Equal("Rsty7 the Great", Global<UserModule>().UserName);
        GlobalUI.Show<NameWindow>();
        Assert.Equal("Rsty7 the Great", field.Text);
        Assert.StartsWith("Player ", old);
    }

    [Fact]
    public void A_report_is_sent_once_it_is_filled_in_and_kept_when_it_fails()
    {
        StartInLobby();
        UserReportWindow window = GlobalUI.Show<UserReportWindow>()!;
        var fields = new List<TextInput>();
        window.Object.GetInChildren(fields);
        // The send key is active only when both fields will do; until then send_disabled is
        // pressed, which tells what is wrong.
        bool CanSend() => window.Object.Find("send")!.IsActive;

        Press(window, "send_disabled");
        Assert.Contains(Translate("[notification_report_please_fill]"), Read<MessageNotificationWidget>());
        fields[0].Text = "The boss drove into a wall.";
        // Has an @ but no dot after it, which isn't enough for an address.
        fields[1].Text = "rusty@nail";
        Assert.False(CanSend());
        Press(window, "send_disabled");
        Assert.Contains(Translate("[notification_report_email]"), Read<MessageNotificationWidget>());
        fields[1].Text = "rusty@nail.com";
        Assert.True(CanSend());
        fields[0].Text = " ";
        Assert.False(CanSend());
        fields[0].Text = "The boss drove into a wall.";

        // A failed sending must leave the window open with its texts. The report further down is
        // sent without typing them again.
        Desktop.Services.DesktopServices.Conditions("feedback").Fails = true;
        Press(window, "send");
        Seconds(1);
        Assert.True(window.IsShowing());
        Assert.Contains(Translate("[notification_report_not_sent]"), Read<MessageNotificationWidget>());
        Assert.False(GlobalUI.IsWindowOpened<PendingWindow>());

        Desktop.Services.DesktopServices.Conditions("feedback").Fails = false;
        // With a delay of one second, the second tap after half a second falls into the sending.
        // The single file in the folder shows that it sent nothing more.
        Desktop.Services.DesktopServices.Conditions("feedback").Delay = 1;
        Tap(window.Object.Find("send")!);
        Seconds(0.5f);
        Tap(window.Object.Find("send")!);
        Seconds(2);
        Assert.False(window.IsShowing());
        string report = File.ReadAllText(Assert.Single(Directory.GetFiles(DataFolder.File("reports"))));
        Assert.Contains($"[rusty@nail.com][{Global<UserModule>().LocalHash}]", report);
        Assert.Contains("The boss drove into a wall.", report);
        GlobalUI.Show<UserReportWindow>();
        Assert.Equal("", fields[0].Text);
    }

    [Fact]
    public void The_eleventh_message_takes_the_place_of_the_first()
    {
        StartInLobby();
        // Ten messages about coins fill the places, and the eleventh, about gems, must replace one
        // of them: there are still ten labels.
        for (int i = 0; i < 11; i++)
            Game.GlobalContext.ShowMessageNotification(i == 10 ? "[notification_not_enough_gems]" : "[notification_not_enough_coins]");
        Seconds(0.5f);
        var labels = new List<Label>();
        GlobalUI.GetWindow<MessageNotificationWidget>()!.Object.GetInChildren(labels);
        Assert.Equal(10, labels.Count);
        Assert.Single(labels, label => label.Text == "Not enough gems");
        Seconds(4);
        // The labels stay in the window and are only faded out, so their groups are checked.
        Assert.All(labels, label => Assert.Equal(0, label.Object.GetInParents<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void Every_message_lies_in_front_of_the_windows()
    {
        StartInLobby();
        // The second turn shows that a message window that was closed comes to the front again.
        for (int time = 0; time < 2; time++)
        {
            GlobalUI.Show<SettingsWindow>();
            Game.GlobalContext.ShowMessageNotification("[notification_not_enough_coins]");
            // The language window opens after the message and would lie over it by order of
            // opening; a higher sibling index is drawn later.
            SceneObject message = GlobalUI.GetWindow<MessageNotificationWidget>()!.Object, window = GlobalUI.Show<LanguageWindow>()!.Object;
            Assert.True(message.SiblingIndex > window.SiblingIndex);
            Seconds(4);
            Assert.False(GlobalUI.IsWindowOpened<MessageNotificationWidget>(), "it keeps other windows from opening");
        }
    }

    private static IEnumerable<string> Read<T>() where T : Window
    {
        var labels = new List<Label>();
        GlobalUI.GetWindow<T>()!.Object.GetInChildren(labels);
        // The labels are gathered at the call, but their texts are read only when the result is
        // enumerated.
        return labels.Select(label => label.Text);
    }

    private void Press(Window window, string name)
    {
        var buttons = new List<Button>();
        window.Object.GetInChildren(buttons);
        // Single fails if no button or more than one has the name, so a press can't go to the
        // wrong one unnoticed.
        buttons.Single(button => button.Name == name).Click();
        Frames();
    }
}
