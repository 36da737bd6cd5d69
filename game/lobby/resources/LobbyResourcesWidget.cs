using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>The bar at the upper edge of the lobby with the player's name, level and currencies.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyResourcesWidget : Window
{
    [FromContext] private readonly LobbyLifecycleModule _lifecycleModule = null!;
    [FromContext] private readonly UserModule _userModule = null!;
    private readonly List<LobbyResourcesItemWidget> _resourceWidgets = [];
    private LobbyExperienceWidget _experienceWidget = null!;
    private Caption _name = null!;
    private string _userName = "";

    protected override void OnShow(IWindowArgs? args)
    {
        _experienceWidget.Setup(Context);
        foreach (LobbyResourcesItemWidget widget in _resourceWidgets)
            widget.Setup(Context);
        ShowName();
    }

    protected override void OnUpdated()
    {
        if (_userName != _userModule.UserName)
            ShowName();
    }

    /// <summary>Shows the player's name. A long one is written smaller, and shortened with dots if it still doesn't fit.</summary>
    private void ShowName()
    {
        _name.Text = _userName = _userModule.UserName;
        for (int letters = _userName.Length - 1; letters > 0 && _name.Label.TextWidth > NameWidth + 1; letters--)
            _name.Text = _userName[..letters].TrimEnd() + "…";
    }
}
