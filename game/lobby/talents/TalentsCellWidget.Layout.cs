using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class TalentsCellWidget
{
    private const float PipeX = 231, TileHeight = 184, HintDistance = 120;

    /// <summary>Above the rungs beside it.</summary>
    private const int HintLayer = 100;

    private static readonly Color Quiet = Color.Hex("8ea5ad");

    private UIObject Body => (UIObject)_buttonMain.Object;

    public static ListCell Make()
    {
        var cell = new UIObject("talent");
        return cell.Add<TalentsCellWidget>(widget => widget.Build(cell));
    }

    private void Build(UIObject cell)
    {
        (LineUp, LineDown) = (new TalentsPipe(true, PipeX), new TalentsPipe(false, PipeX));
        (_jointUp, _jointDown) = (new TalentsJoint(Anchor.TopEdge, PipeX), new TalentsJoint(Anchor.BottomEdge, PipeX));
        _tile = new Surface("tile-steel") { Inset = new Edges(PipeX, 0, Theme.ScreenEdge, 0) };
        _labelTitle = new Caption("", Letters.Heading) { Anchor = Anchor.Left, X = 416 };
        _labelShortDescription = new Caption("", Letters.Row) { Anchor = Anchor.Right, X = -96 };
        _imageNode = new Picture(Art.Surface("node-on")) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = PipeX };
        _imageIcon = new Picture((Sprite?)null, 128) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = PipeX };
        _objectNextUpgrade = new Picture("up", 112) { Anchor = Anchor.Left.By(0.5f, 0.5f), Position = new(346, -72) };
        var body = new UIObject("body")
        {
            Anchor = Anchor.Belt, Height = TileHeight,
            Content = { _tile, _labelTitle, _labelShortDescription, _imageNode, _imageIcon, _objectNextUpgrade },
        };
        // Its node stays on the pipe when the rung gives way or pops up.
        body.Rect.Pivot = new(PipeX / 1440, 0.5f);
        _buttonMain = body.Add<ExtendedButton>();
        cell.Content.Add([LineDown, LineUp, _jointDown, _jointUp, body, Hint()]);
        _shineBackground = _imageNode.Add<UIShineElement>();
        _shineIcon = _imageIcon.Add<UIShineElement>();
    }

    private UIObject Hint()
    {
        var text = new Paper(" ", Letters.Reading with { Size = 52 });
        _labelFullDescription = text.Caption;
        var price = new Price("coin", "0", Cap.Yellow, 70);
        var learn = new CapButton("[talents_window_learn]", Cap.Yellow, CapSize.Pay) { Name = "learn", Width = 790, IsActive = false, Content = { price } };
        _buttonUpgrade = learn.Add<BuyButton>(button => button.Label = price);
        learn.Add<LobbyTutorialAnchor>(lesson => lesson.Type = LobbyTutorialAnchorType.TalentsCommit);
        _hintPoint = new Picture(Art.Surface("pointer-steel")) { IgnoresLayout = true };
        _hintContainer = new Panel("frame")
        {
            Name = "hint", Anchor = Anchor.Right.By(1, 1), X = -Theme.ScreenEdge, Width = 1032, Padding = new Edges(46, 42, 46, 48), Spacing = 34,
            CatchesTouches = true, IsActive = false, Content = { Wide(text), learn, _hintPoint },
        };
        _hintContainer.Add<Canvas>(canvas => canvas.Order = HintLayer);
        return _hintContainer;
    }

    private static Paper Wide(Paper text)
    {
        text.Width = 940;
        return text;
    }

    /// <summary>Below the rung, or above it where the screen ends.</summary>
    private void PlaceHint()
    {
        float scale = this.Rect.WorldScale.Y;
        bool isBelow = this.Rect.ScreenCenter.Y - (HintDistance + _hintContainer.Height) * scale > TalentsWindow.BarHeight * scale;
        _hintContainer.Anchor = Anchor.Right.By(1, isBelow ? 1 : 0);
        _hintContainer.Y = isBelow ? -HintDistance : HintDistance;
        _hintPoint.Anchor = isBelow ? Anchor.TopLeft.By(0.5f, 0) : Anchor.BottomLeft.By(0.5f, 1);
        _hintPoint.Position = new(188, isBelow ? -24 : 24);
        _hintPoint.Angle = isBelow ? 0 : 180;
        // It grows out of its point.
        _hintContainer.Rect.Pivot = new(0.18f, isBelow ? 1 : 0);
    }

    private void SetState(bool isLearned, bool isNext)
    {
        string state = isLearned ? "on" : isNext ? "next" : "off";
        _imageNode.Sprite = Art.Surface($"node-{state}");
        _imageIcon.IsGrey = !isLearned;
        _tile.Image.Sprite = Art.Surface(isNext ? "tile-bone" : isLearned ? "tile-lit" : "tile-steel");
        _tile.Color = isLearned || isNext ? Color.White : Color.Hex("b4b4b4");
        LetterStyle plain = Letters.Plate with { Size = 72 };
        _labelTitle.Label.Style = isNext ? plain : Letters.Heading with { Color = isLearned ? Color.White : Quiet };
        _labelShortDescription.Label.Style = isNext
            ? plain with { Size = 60, Color = Color.Hex("2f7a17") }
            : Letters.Row with { Color = isLearned ? Theme.Gain : Quiet };
    }
}
