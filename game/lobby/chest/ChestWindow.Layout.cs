using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class ChestWindow
{
    private const float ChestY = 980, StarSize = 128;

    private static readonly Color Gold = Color.Hex("d9a520");

    protected override void Build()
    {
        var caption = new Plate("[chest_window_title]", 82);
        BuildRewards(caption, new RewardLook(TitleY: 1586, Top: 1790, Columns: 3, Card: 392, Shade: 0.98f, RaysY: ChestY, Rays: Color.Hex("34335a")));
        _transformDescription = caption;

        var chest = new Picture((Sprite?)null) { Name = "picture", Size = new(1080, 1026), Scale = 1 };
        // The point they fly from lies in the chest's mouth.
        var burst = new Surface("chest-burst") { Anchor = Anchor.Center, Size = new(1560, 930), Y = 440 };
        var light = new Surface("sunburst") { Anchor = Anchor.Center, Size = new(1380), Color = Gold };
        light.Add<ElementRotation>(rotation => (rotation.Duration, rotation.Lasting) = (60, 6));
        var box = new UIObject("chest") { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ChestY, Size = new(1080, 1026), Content = { light, burst, chest } };
        _theBoxWidget = box.Add<ChestBoxWidget>(widget => (widget.Chest, widget.Burst, widget.Light) = (chest, burst, light));
        Content.Add(box);
        // The plate hangs over the chest, the whole screen closes the window.
        caption.SiblingIndex = int.MaxValue;
        CloseButton.Object.SiblingIndex = int.MaxValue;
    }

    /// <summary>A ring of light round the card and a star on its corner.</summary>
    private static void Shine(UIObject card) => Template.Make(() =>
    {
        var star = new Picture("sparkle", StarSize) { Anchor = Anchor.TopRight.By(0.5f, 0.5f), Position = new(-18, -18), Scale = 0 };
        var ring = new Surface("halo", card.Width * 0.17f);
        card.Content.Add([ring, star]);
        ring.SiblingIndex = 0;
        star.ScaleTo(1, 0.4f).Ease(Ease.OutBack).Real();
    });
}
