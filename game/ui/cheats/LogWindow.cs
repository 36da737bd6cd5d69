/*
 * Shows log messages as one text on a scrolling page. Build makes the page, and OnShow fills it
 * with the messages held at that moment, so the window has to be shown again to get newer ones.
 */
using Core.Client;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Shows developers the latest messages of the log, the newest on top.</summary>
[Window(WindowItemType.Widget)]
public sealed class LogWindow : Window
{
    private const int Messages = 100, MaxLength = 300;

    private Paper _text = null!;
    private ScrollPage _page = null!;

    protected override void Build()
    {
        _text = new Paper(" ", Letters.Reading with { Size = 34 });
        _page = new ScrollPage { Inset = new Edges(Theme.ScreenEdge, 220, Theme.ScreenEdge, 40) };
        _page.Column.Content.Add(_text);
        Content.Add([
            new Shade(0.86f),
            _page,
            new Plate("Log", 72) { Anchor = Anchor.Top, Y = -50 },
            new CloseKey { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge) },
        ]);
    }

    protected override void OnShow(IWindowArgs? args) =>
        _text.Text = string.Join('\n', LogMonitor.GetMessages(Messages).Reverse().Select(Show));

    /// <summary>Errors and warnings are coloured.</summary>
    private static string Show(string message)
    {
        // Cuts before the colour tags are added, so that these stay whole, and replaces opening
        // angle brackets so that part of a message isn't taken for a tag.
        string text = (message.Length > MaxLength ? message[..MaxLength] : message).Replace('<', '(');
        return text.StartsWith("Log", StringComparison.Ordinal) ? text : $"<color=#C02010>{text}</color>";
    }
}
