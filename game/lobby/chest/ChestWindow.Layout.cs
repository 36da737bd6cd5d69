/*
 * Builds the chest window on top of the shared rewards layout and decorates the cards of rewards.
 * Drawing order matters: the chest is added after the rewards, then the title and the close button
 * are moved to the end.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class ChestWindow
{
    private const float ChestY = 980, StarSize = 128;

    protected override void Build()
    {
        BuildRewards(_title = new Plate("[chest_window_title]", 82),
            new RewardLook(TitleY: 1586, Top: 1790, Columns: 3, Card: 392, Shade: 0.98f, RaysY: ChestY, Rays: Color.Hex("34335a")));
        Content.Add(_chest = new ChestBoxWidget { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ChestY });
        // The title is in front of the chest.
        _title.SiblingIndex = int.MaxValue;
        // Set after the title, so the button ends up in front of it.
        CloseButton.Object.SiblingIndex = int.MaxValue;
    }

    /// <summary>Adds a ring of light around the card and a star to its corner.</summary>
    private static void Shine(UIObject card) => Template.Make(() =>
    {
        var star = new Picture("sparkle", StarSize) { Anchor = Anchor.TopRight.By(0.5f, 0.5f), Position = new(-18, -18), Scale = 0 };
        var ring = new Surface("halo", card.Width * 0.17f);
        card.Content.Add([ring, star]);
        // Index 0 puts the ring behind the card's other content, while the star stays on top.
        ring.SiblingIndex = 0;
        star.ScaleTo(1, 0.4f).Ease(Ease.OutBack).Real();
    });
}
