using Core.Client.UI;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Merging equipment: the player chooses an item to improve, and then the items that are used up for it.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyMergeWindow : Window
{
    public LobbyMergeWindowScroll Scroll { get; private set; } = null!;

    public LobbyMergeWindowFilter Filter { get; private set; } = null!;

    public LobbyMergeWindowFactory Factory { get; private set; } = null!;

    public Button ButtonMerge => Factory.ButtonMerge;

    protected override void OnShow(IWindowArgs? args)
    {
        Scroll.Setup(Context, this);
        Filter.Setup(Context, this);
        Factory.Setup(Context, this);
    }
}
