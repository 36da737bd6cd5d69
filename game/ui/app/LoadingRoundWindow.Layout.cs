/*
 * Builds the curtain that covers the screen and the round hole through which the scene is seen.
 * The curtain is masked by the inverted shape of the hole, so resizing the hole is enough to open
 * or close it. Build also stores the parts that the animations and OnUpdated work on.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class LoadingRoundWindow
{
    /// <summary>The wheel's rim is slightly larger than the hole, so that it covers its edge.</summary>
    private const float RimPerHole = 1240 / 845f;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        // The anchors reach beyond the hole on each side, from about -0.23 to 1.23, so the rim
        // keeps its proportion while the hole is resized.
        var rim = new Surface("iris")
        {
            Anchor = new Anchor(new Vector2(0.5f - RimPerHole / 2), new Vector2(0.5f + RimPerHole / 2), new Vector2(0.5f)),
        };
        // OnCreated keeps this size as the base of the animation: 300 times CutoutMaxScale, 12, is
        // 3600 when fully open.
        var hole = new UIObject("hole") { Size = new Vector2(300), Content = { rim } };
        var shade = new UIObject("shade") { Anchor = Anchor.Fill };
        _imageCutout = shade.Add<Image>(image => (image.IsPlain, image.Color) = (true, Color.Black));
        var sand = new UIObject("sand")
        {
            Content =
            {
                new Surface("curtain"),
                Track(-560, 300),
                Track(420, -300),
            },
        };
        var curtain = new UIObject("curtain") { Anchor = Anchor.Fill, CatchesTouches = true, Content = { shade, sand } };
        curtain.Add<Mask>(mask => (mask.Shape, mask.IsInverted, mask.Radius) = (hole.Rect, true, 10_000));
        // OnUpdated copies the place and size of this object to the sand, which would otherwise
        // have none of its own.
        var anchor = new UIObject("anchor") { Anchor = Anchor.Fill };
        _loading = new Picture(Art.Surface("wheel"), 660) { Name = "loading" };

        // The hole and the wheel stand beside the curtain, not inside it, so its mask doesn't cut
        // them.
        Content.Add([anchor, curtain, hole, _loading]);
        (_backgroundAnchor, _backgroundScreenSpace, _backgroundCutout) = (anchor.Rect, sand.Rect, hole.Rect);
    }

    private static UIObject Track(float x, float y) =>
        new Surface("track") { Anchor = Anchor.Center, Position = new Vector2(x, y), Size = new Vector2(256, 4400), Angle = -24 };
}
