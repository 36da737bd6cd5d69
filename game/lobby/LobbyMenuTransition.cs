using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Season;

namespace Game.Client.Lobby;

/// <summary>One change of the lobby's tab: closes what is open, shows the new tab below the two bars.</summary>
public sealed class LobbyMenuTransition
{
    private readonly IClientContext _context;
    private readonly UIModule _uiModule;
    private bool _isHandling;

    public LobbyMenuTransition(IClientContext context)
    {
        _context = context;
        _uiModule = context.Get<UIModule>()!;
    }

    // Each gives false when another change is under way.

    public bool ShowTalents() => NotOpenYet();

    public bool ShowBattle() => Process(() => _uiModule.Show<LobbyBattleWidget>());

    public bool ShowShop(InventoryItemId itemId) => NotOpenYet();

    public bool ShowShop(ShopConfig config) => NotOpenYet();

    public bool ShowSeason(SeasonTab tab) => NotOpenYet();

    public bool ShowEquipment() => NotOpenYet();

    private bool NotOpenYet()
    {
        _context.ShowMessageNotification("[notification_not_open_yet]");
        return false;
    }

    /// <summary>Whatever goes wrong in it, the player can press again.</summary>
    private bool Process(Action show)
    {
        if (!Lock())
            return false;
        try
        {
            CloseAll();
            show();
            _uiModule.Up<LobbyInterfaceWidget>();
            _uiModule.Up<LobbyResourcesWidget>();
        }
        finally
        {
            Unlock();
        }
        return true;
    }

    private bool Lock()
    {
        if (_isHandling)
            return false;
        _uiModule.SwitchBlocker(true);
        return _isHandling = true;
    }

    private void Unlock()
    {
        _uiModule.SwitchBlocker(false);
        _isHandling = false;
    }

    private void CloseAll()
    {
        Close<LobbyBattleWidget>();
    }

    private void Close<T>() where T : Window
    {
        if (_uiModule.IsWindowOpened<T>())
            _uiModule.DirectlyHide<T>();
    }
}
