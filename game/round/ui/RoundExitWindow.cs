using Core.Client.UI;

namespace Game.Client.Round;

/// <summary>Asks whether the player really gives up what the ride has brought.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundExitWindow : Window
{
    protected override void OnShow(IWindowArgs? args)
    {
    }
}
