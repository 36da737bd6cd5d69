using Core.Client.Context;
using Core.Client.UI;

namespace Game.Client.Round;

/// <summary>Asks whether the player really wants to leave the ride and lose its rewards.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundExitWindow : Window
{
    [FromContext] private readonly LobbySwitchingModule _lobbySwitchingModule = null!;
}
