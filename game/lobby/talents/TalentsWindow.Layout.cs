/*
 * Puts a recycling list under a mask that leaves room for the tab bar and gives it the ladder as
 * its content; the cells come later, through the source set in OnShow.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class TalentsWindow
{
    protected override void Build()
    {
        InvokeAudioEvent = false;
        var ladder = new UIObject("ladder") { Anchor = Anchor.TopEdge };
        var view = new UIObject("list") { Anchor = Anchor.Fill, Inset = new Edges(0, 140, 0, Theme.TabBar), Content = { ladder } };
        view.Add<Mask>();
        _scroll = view.Add<RecyclingList>(list => list.Content = ladder.Rect);
        Content.Add([new Surface("wall") { CatchesTouches = true }, view]);
    }
}
