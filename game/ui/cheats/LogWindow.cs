using Core.Client;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>For developers: the latest lines of the log, the newest at the top.</summary>
[Window(WindowItemType.Widget)]
public sealed class LogWindow : Window
{
    private const int Lines = 120, LineLength = 300;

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

    protected override void OnShow(IWindowArgs? args) => _text.Caption.Text = string.Join('\n', LogMonitor.GetLines(Lines)
        .Reverse().Select(line => line.Length > LineLength ? line[..LineLength] : line).Select(line => line.Replace('<', '‹')));
}
