/*
 * Creates the elements of a talent's cell and controls their looks and the place of its
 * explanation. Make builds a cell for the recycling list, and Build fills the fields that the rest
 * of the class works with, so it has to run before Setup. Afterwards ReDraw and Animate call
 * SetState to switch between the looks of learned, next and later talents, and ShowHint calls
 * PlaceHint each time the explanation opens.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class TalentsCellWidget
{
    /// <summary>
    /// PipeX is shared by the pipes, the joints, the node, the tile's left edge and the pivot of
    /// the body, so these stay in line when it changes.
    /// </summary>
    private const float PipeX = 231, TileHeight = 208, NextRise = 16, HintDistance = 136;

    /// <summary>In front of the neighbouring cells.</summary>
    private const int HintLayer = 100;

    private static readonly Color Quiet = Color.Hex("8ea5ad");

    private TalentsJoint _jointUp = null!, _jointDown = null!;
    private UIObject _body = null!, _node = null!, _hintContainer = null!;
    private Surface _tile = null!;
    private Picture _imageNode = null!, _imageIcon = null!, _objectNextUpgrade = null!, _hintPoint = null!;
    private Caption _labelTitle = null!, _labelShortDescription = null!;
    private Paper _fullDescription = null!;
    private UIShineElement _shineBackground = null!, _shineIcon = null!;
    private BuyButton _buttonUpgrade = null!;

    public static ListCell Make(IClientContext context)
    {
        var cell = new UIObject("talent");
        return cell.Add<TalentsCellWidget>(widget => cell.Content.Add(widget.Build(context)));
    }

    private UIObject[] Build(IClientContext context)
    {
        _body = new UIObject("body")
        {
            Anchor = Anchor.Belt, Height = TileHeight,
            Content =
            {
                (_tile = new Surface("tile-steel")),
                (_labelTitle = new Caption("", Letters.Heading) { Anchor = Anchor.Left, X = 420 }),
                (_labelShortDescription = new Caption("", Letters.Row) { Anchor = Anchor.Right, X = -96 }),
                (_node = new UIObject("node")
                {
                    Anchor = Anchor.Left.By(0.5f, 0.5f), X = PipeX,
                    Content =
                    {
                        (_imageNode = new Picture(Art.Surface("node-on"))),
                        (_imageIcon = new Picture((Sprite?)null, 146)),
                        (_objectNextUpgrade = new Picture("up", 112) { Position = new(121, -88) }),
                    },
                }),
            },
        };
        // Shrinks towards the pipe when pressed, so that its node stays in place.
        _body.Rect.Pivot = new(PipeX / Theme.CanvasWidth, 0.5f);
        _body.Add<ExtendedButton>().Clicked += OnButtonMain;
        (_shineBackground, _shineIcon) = (_imageNode.Add<UIShineElement>(), _imageIcon.Add<UIShineElement>());
        // The order puts the tile and its node over the pipe and the joints.
        return
        [
            LineDown = new TalentsPipe(false, PipeX), LineUp = new TalentsPipe(true, PipeX),
            _jointDown = new TalentsJoint(Anchor.BottomEdge, PipeX), _jointUp = new TalentsJoint(Anchor.TopEdge, PipeX),
            _body, _hintContainer = Hint(context),
        ];
    }

    private Panel Hint(IClientContext context)
    {
        var price = new Price("coin", "0", Cap.Yellow, 70);
        _buttonUpgrade = new BuyButton(context, Source.Talents, price, CapSize.Pay, "[talents_window_learn]", Cap.Yellow)
        {
            Name = "learn", Width = 790, IsActive = false, Bought = OnBought, TooDear = OnTooDear,
        };
        _buttonUpgrade.Add<LobbyTutorialAnchor>(lesson => lesson.Type = LobbyTutorialAnchorType.TalentsCommit);
        var hint = new Panel("frame")
        {
            Name = "hint", Anchor = Anchor.Right.By(1, 1), X = -Theme.ScreenEdge, Width = 1032,
            Padding = new Edges(46, 42, 46, 48), Spacing = 34, CatchesTouches = true, IsActive = false,
            Content =
            {
                (_fullDescription = new Paper(" ", Letters.Reading with { Size = 52 }) { Width = 940 }),
                _buttonUpgrade,
                (_hintPoint = new Picture(Art.Surface("pointer-steel")) { IgnoresLayout = true }),
            },
        };
        hint.Add<Canvas>(canvas => canvas.Order = HintLayer);
        return hint;
    }

    /// <summary>Places the explanation below the talent, or above it at the lower end of the screen.</summary>
    private void PlaceHint()
    {
        float scale = this.Rect.WorldScale.Y;
        // Tests whether the lower edge would stay above the tab bar. At scale 1 and a height of
        // 600 that edge lies 736 below the cell's middle, so the middle must be more than 736 +
        // Theme.TabBar from the bottom of the screen.
        bool isBelow = this.Rect.ScreenCenter.Y - (HintDistance + _hintContainer.Height) * scale > Theme.TabBar * scale;
        // The pivot picks the panel's edge that faces the talent, and Y keeps it 136 from the
        // cell's middle. Half the tile takes 104 of that, or 120 when NextRise enlarges it, which
        // leaves 32 or 16.
        _hintContainer.Anchor = Anchor.Right.By(1, isBelow ? 1 : 0);
        _hintContainer.Y = isBelow ? -HintDistance : HintDistance;
        _hintPoint.Anchor = isBelow ? Anchor.TopLeft.By(0.5f, 0) : Anchor.BottomLeft.By(0.5f, 1);
        // 188 on a panel 1032 wide is about 0.18 of its width, the pivot set below, so the two
        // must change together.
        _hintPoint.Position = new(188, isBelow ? -24 : 24);
        _hintPoint.Angle = isBelow ? 0 : 180;
        // The explanation grows out of its arrow.
        _hintContainer.Rect.Pivot = new(0.18f, isBelow ? 1 : 0);
    }

    private void SetState(bool isLearned, bool isNext)
    {
        // With 3 talents learned, 0 to 2 are "on", 3 is "next" and 4 is "off". The node tests
        // isLearned first and the tile isNext first, but the callers never pass both as true, so
        // the two agree.
        string state = isLearned ? "on" : isNext ? "next" : "off";
        _imageNode.Sprite = Art.Surface($"node-{state}");
        _imageIcon.IsGrey = !isLearned;
        _tile.Image.Sprite = Art.Surface(isNext ? "tile-bone" : isLearned ? "tile-lit" : "tile-steel");
        _tile.Color = isLearned || isNext ? Color.White : Color.Hex("b4b4b4");
        // The talent that can be learned next is larger.
        float rise = isNext ? NextRise : 0;
        // Negative insets let the tile stick out 16 above and below the body without resizing the
        // body itself.
        _tile.Inset = new Edges(PipeX, -rise, Theme.ScreenEdge, -rise);
        _labelTitle.Label.Style = isNext
            ? Letters.Plate with { Size = 84 }
            : Letters.Outlined(76, 10, 5) with { Color = isLearned ? Color.White : Quiet };
        _labelShortDescription.Label.Style = isNext
            ? Letters.Plate with { Size = 76, Color = Color.Hex("2f7a17") }
            : Letters.Outlined(68, 9, 4) with { Color = isLearned ? Theme.Gain : Quiet };
    }
}
