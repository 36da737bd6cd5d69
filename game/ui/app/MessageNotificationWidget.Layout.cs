/*
 * Builds the two marks between which messages move, and makes the toasts that the widget reuses.
 */
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class MessageNotificationWidget
{
    protected override void Build()
    {
        InvokeAudioEvent = false;
        // Only the positions of these two are used: a message starts at the first and ends 200
        // units higher.
        UIObject below = new("from") { Anchor = Anchor.Top, Y = -980 }, place = new("to") { Anchor = Anchor.Top, Y = -780 };
        Content.Add([below, place]);
        (_anchorPositionA, _anchorPositionB) = (below.Rect, place.Rect);
    }

    private MessageNotificationItem CreateItem() => Template.Make(() =>
    {
        var toast = new Toast("");
        // Messages let touches through to what lies under them.
        CanvasGroup group = toast.Add<CanvasGroup>(group => group.CatchesTouches = false);
        Content.Add(toast);
        return toast.Add<MessageNotificationItem>(item => item.Canvas = group);
    });
}
