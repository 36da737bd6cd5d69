using Core.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The bar with tabs at the lower edge of the lobby.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyInterfaceWidget : Window
{
    public LobbyInterfaceNavigation Navigation { get; private set; } = null!;

    protected override void OnShow(IWindowArgs? args) => Navigation.Setup(Context, this);
}
