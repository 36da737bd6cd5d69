using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.UI;

namespace Tests.App;

public class WindowTests : GameTest
{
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
        Assert.Equal(see, Scenes.Find<PerformanceGraph>(includeInactive: true)!.Object.IsActive);
        Assert.Equal(see, Game.GlobalContext.GetShownVersion().EndsWith("dev"));
    }

    [Fact]
    public void The_copied_id_is_whole()
    {
        StartInLobby();
        Press(GlobalUI.Show<SettingsWindow>()!, "copy");
        Assert.Equal(GameServices.Authentication.PlayerId, GameWindow.Clipboard);
    }

    [Fact]
    public void A_name_is_trimmed_and_never_empty()
    {
        StartInLobby();
        NameWindow window = GlobalUI.Show<NameWindow>()!;
        string old = Global<UserModule>().UserName;
        TextInput field = window.Object.GetInChildren<TextInput>()!;
        field.Focus();
        field.Text = "";
        foreach (char letter in " Rüst_y-7 ")
            Input.Type(letter);
        Frames();
        Assert.Equal(" Rsty7 ", field.Text);
        Press(window, "save");
        Assert.Equal("Rsty7", Global<UserModule>().UserName);
        Assert.Contains(Global<LeagueModule>().PlayerLeague!.Records, record => record.Name == "Rsty7");

        GlobalUI.Show<NameWindow>();
        field.Text = "   ";
        Press(window, "save");
        Assert.Equal("Rsty7", Global<UserModule>().UserName);
        Assert.StartsWith("Player ", old);
    }

    [Fact]
    public void A_report_is_sent_once_it_is_filled_in_and_kept_when_it_fails()
    {
        StartInLobby();
        UserReportWindow window = GlobalUI.Show<UserReportWindow>()!;
        var fields = new List<TextInput>();
        window.Object.GetInChildren(fields);
        bool CanSend() => window.Object.Find("send")!.IsActive;

        fields[0].Text = "The boss drove into a wall.";
        fields[1].Text = "rusty@nail";
        Assert.False(CanSend());
        fields[1].Text = "rusty@nail.com";
        Assert.True(CanSend());

        Desktop.Services.DesktopServices.Conditions("feedback").Fails = true;
        Press(window, "send");
        Seconds(1);
        Assert.True(window.IsShowing());
        Assert.False(GlobalUI.IsWindowOpened<PendingWindow>());

        Desktop.Services.DesktopServices.Conditions("feedback").Fails = false;
        Press(window, "send");
        Seconds(1);
        Assert.False(window.IsShowing());
        string report = File.ReadAllText(Assert.Single(Directory.GetFiles(DataFolder.File("reports"))));
        Assert.Contains($"[rusty@nail.com][{Global<UserModule>().LocalHash}]", report);
        Assert.Contains("The boss drove into a wall.", report);
    }

    [Fact]
    public void The_eleventh_message_takes_the_place_of_the_first()
    {
        StartInLobby();
        for (int i = 0; i < 11; i++)
            Game.GlobalContext.ShowMessageNotification(i == 10 ? "[notification_not_enough_gems]" : "[notification_not_enough_coins]");
        Seconds(0.5f);
        var labels = new List<Label>();
        GlobalUI.GetWindow<MessageNotificationWidget>()!.Object.GetInChildren(labels);
        Assert.Equal(10, labels.Count);
        Assert.Single(labels, label => label.Text == "Not enough gems");
        Seconds(4);
        Assert.All(labels, label => Assert.Equal(0, label.Object.GetInParents<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void Every_message_lies_in_front_of_the_windows()
    {
        StartInLobby();
        for (int time = 0; time < 2; time++)
        {
            GlobalUI.Show<SettingsWindow>();
            Game.GlobalContext.ShowMessageNotification("[notification_not_enough_coins]");
            SceneObject message = GlobalUI.GetWindow<MessageNotificationWidget>()!.Object, window = GlobalUI.Show<LanguageWindow>()!.Object;
            Assert.True(message.SiblingIndex > window.SiblingIndex);
            Seconds(4);
        }
    }

    private void Press(Window window, string name)
    {
        window.Object.Find(name)!.Get<Button>()!.Click();
        Frames();
    }
}
