using Core.Client.UI;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Asks whether the player really gives up what the ride has brought.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundExitWindow : Window
{
    private Button _buttonExit = null!;
    private Button _buttonContinue = null!;

    protected override void OnCreated()
    {
        _buttonExit.Clicked += () => Context.GetGlobal<LobbySwitchingModule>().LoadLobby();
        _buttonContinue.Clicked += DirectlyHide;
    }

    protected override void OnShow(IWindowArgs? args)
    {
    }
}
