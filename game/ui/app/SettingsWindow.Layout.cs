/*
 * Builds the settings popup: three switches, lines for language and feedback, tiles for documents
 * and chat, and the player's id with a copy button. Build also stores the controls that change
 * later in fields, so it has to run before OnShow, UpdateLanguage and Redraw write to them. Wide
 * makes a button, Line sets it beside a picture and a text, and Named puts a text below a switch.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class SettingsWindow
{
    /// <summary>
    /// The language button and the player's id get their texts later, from UpdateLanguage and
    /// OnShow, because these depend on data read when the window is shown.
    /// </summary>
    protected override void Build() => Content.Add([
        new Shade(),
        new Popup("[settings_window_title]")
        {
            Y = 192,
            Content =
            {
                new Row
                {
                    // Each switch's lambda reads _settings only when clicked, since OnShow sets
                    // that field after the layout is built. Toggle then makes the change and
                    // redraws all three switches.
                    Spacing = 44,
                    Content =
                    {
                        Named("[settings_window_sound]",
                            _toggleSound = new Switch("sound") { Clicked = () => Toggle(_settings.ToggleSound) }),
                        Named("[settings_window_music]",
                            _toggleMusic = new Switch("music") { Clicked = () => Toggle(_settings.ToggleMusic) }),
                        Named("[settings_window_vibration]",
                            _toggleHaptic = new Switch("vibration") { Clicked = () => Toggle(_settings.ToggleVibration) }),
                    },
                },
                new Beads(),
                Line("[settings_window_language]", _labelLanguage = Wide("globe", "", () => UIModule.Show<LanguageWindow>())),
                Line("[settings_window_feedback]", Wide("mail", "[settings_window_write]", () => UIModule.Show<UserReportWindow>())),
                new Beads(),
                new Row
                {
                    Spacing = 44,
                    Content =
                    {
                        new TileButton("privacy", "[settings_window_privacy]")
                        {
                            Name = "privacy", Clicked = () => ShowDocument("privacy"),
                        },
                        new TileButton("doc", "[settings_window_terms]")
                        {
                            Name = "terms", Clicked = () => ShowDocument("terms"),
                        },
                        new TileButton("chat", "[settings_window_chat]")
                        {
                            Name = "chat", IsActive = Config.Discord != "", Clicked = () => GameServices.System.OpenLink(Config.Discord),
                        },
                    },
                },
                new UIObject("id")
                {
                    Height = 148,
                    Content =
                    {
                        new Surface("recess"),
                        new Row
                        {
                            Anchor = Anchor.Fill, Padding = new Edges(44, 0, 24, 0),
                            Content =
                            {
                                (_labelPlayerId = new Caption("", Letters.Outlined(52, 0, 0)) { Name = "player_id" }),
                                new Gap(),
                                new IconButton("copy", Cap.Steel, new CapSize(116, 32, 14, Letters.Row, 62, 30))
                                {
                                    Width = 204, Clicked = CopyId,
                                },
                            },
                        },
                    },
                },
                new Caption("Version: " + Context.GetShownVersion(), Letters.Quiet) { Name = "version" },
            },
        },
    ]);

    private static CapButton Wide(string name, string text, Action clicked) =>
        new(text, Cap.Blue, CapSize.S with { Height = 146, Letters = Letters.Outlined(58, 8, 4) })
        {
            // Line reads this name back to choose its picture, so globe also puts the globe
            // picture at the start of the language line; changing the name changes the picture.
            Name = name, Width = 478, Clicked = clicked,
        };

    /// <summary>One setting. Its icon has the same name as the button.</summary>
    private static Row Line(string text, CapButton button) =>
        new() { Spacing = 30, Content = { new Picture(button.Name, 112), new Caption(text, Letters.Row), new Gap(), button } };

    /// <summary>
    /// The switch comes first in the column and so stands above its text. The caller creates it,
    /// because it also keeps it in a field for Redraw.
    /// </summary>
    private static Column Named(string text, Switch key) =>
        new() { Spacing = 20, Content = { key, new Caption(text, Letters.Outlined(52, 8, 4)) } };
}
