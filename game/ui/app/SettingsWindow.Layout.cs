using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class SettingsWindow
{
    protected override void Build()
    {
        CapButton language = Wide(""), feedback = Wide("[settings_window_write]");
        TileButton privacy = new("privacy", "[settings_window_privacy]") { Name = "privacy" };
        TileButton terms = new("doc", "[settings_window_terms]") { Name = "terms" };
        TileButton chat = new("chat", "[settings_window_chat]") { Name = "chat", IsActive = Config.Discord != "" };
        var id = new Caption("", Letters.Outlined(52, 0, 0)) { Name = "player_id" };
        var copy = new IconButton("copy", Cap.Steel, new CapSize(116, 32, 14, Letters.Row, 62, 30)) { Width = 204 };
        var version = new Caption("", Letters.Quiet) { Name = "version" };
        var popup = new Popup("[settings_window_title]")
        {
            Y = 192,
            Content =
            {
                new Row
                {
                    Spacing = 44,
                    Content =
                    {
                        Toggle("sound", "[settings_window_sound]", out _toggleSound),
                        Toggle("music", "[settings_window_music]", out _toggleMusic),
                        Toggle("vibration", "[settings_window_vibration]", out _toggleHaptic),
                    },
                },
                new Beads(),
                Line("globe", "[settings_window_language]", language),
                Line("mail", "[settings_window_feedback]", feedback),
                new Beads(),
                new Row { Spacing = 44, Content = { privacy, terms, chat } },
                new UIObject("id")
                {
                    Height = 148,
                    Content = { new Surface("recess"), new Row { Anchor = Anchor.Fill, Padding = new Edges(44, 0, 24, 0), Content = { id, new Gap(), copy } } },
                },
                version,
            },
        };
        Content.Add([new Shade(), popup]);
        Object.Add<WindowRegularTweenAnimator>();

        (_buttonLanguage, _labelLanguage) = (language.Button, language);
        (_buttonFeedback, _buttonPrivacy, _buttonTerms, _buttonDiscord) = (feedback.Button, privacy.Button, terms.Button, chat.Button);
        (_buttonCopyId, _labelPlayerId, _labelVersion) = (copy.Button, id.Label, version.Label);
    }

    private static CapButton Wide(string text) => new(text, Cap.Blue, CapSize.S with { Height = 146, Letters = Letters.Outlined(58, 8, 4) }) { Width = 478 };

    private static Row Line(string icon, string text, CapButton button)
    {
        button.Name = icon;
        return new Row { Spacing = 30, Content = { new Picture(icon, 112), new Caption(text, Letters.Row), new Gap(), button } };
    }

    private static Column Toggle(string icon, string text, out SettingsToggle toggle)
    {
        var key = new Switch(icon);
        toggle = key.Add<SettingsToggle>();
        return new Column { Spacing = 20, Content = { key, new Caption(text, Letters.Outlined(52, 8, 4)) } };
    }
}
