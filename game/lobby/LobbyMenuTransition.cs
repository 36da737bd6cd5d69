using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Season;

namespace Game.Client.Lobby;

/// <summary>Switches between the lobby's tabs: closes what is open and shows the new tab below the two bars.</summary>
public sealed class LobbyMenuTransition
{
    /// <summary>The tabs and the windows that belong to them, which all close when another tab opens.</summary>
    private static readonly Type[] Screens =
    [
        typeof(PatrolWindow), typeof(LobbyRoundRewardsWindow), typeof(LobbyEquipmentWidget), typeof(LobbyHangarWindow),
        typeof(LobbyBattleWidget), typeof(TalentsWindow), typeof(SeasonWindow), typeof(ShopWindow),
    ];

    [FromContext] private readonly UIModule _uiModule = null!;
    private readonly IClientContext _context;
    private bool _isHandling;

    public LobbyMenuTransition(IClientContext context)
    {
        context.Fill(this);
        _context = context;
    }

    // Each of these returns false if another switch is still running.

    public bool ShowTalents() => Process(() =>
    {
        if (!_uiModule.IsWindowOpened<TalentsWindow>())
            Open<TalentsWindow>();
    });

    public bool ShowBattle() => Process(Open<LobbyBattleWidget>);

    public bool ShowShop(InventoryItemId itemId) => ShowShop(new ShopWindowArgs(itemId));

    public bool ShowShop(ShopConfig config) => ShowShop(new ShopWindowArgs(InventoryItemId.Undefined, config));

    public bool ShowSeason(SeasonTab tab) => Process(() => Open<SeasonWindow>(new SeasonWindowArgs(tab)));

    public bool ShowEquipment() => Process(Open<LobbyEquipmentWidget>);

    private bool ShowShop(ShopWindowArgs args) => Process(() =>
    {
        if (_uiModule.IsWindowOpened<ShopWindow>())
            _uiModule.GetWindow<ShopWindow>()!.Show(args.ItemId, args.Config);
        else
            Open<ShopWindow>(args);
    });

    /// <summary>Carries out a switch. Even if it fails, touches are allowed afterwards and the bars lead to the other tabs.</summary>
    private bool Process(Action show)
    {
        if (!Lock())
            return false;
        try
        {
            show();
        }
        finally
        {
            Unlock();
            _uiModule.Up<LobbyInterfaceWidget>();
            _uiModule.Up<LobbyResourcesWidget>();
            // Keeps a reward window in front; the player couldn't close it below the new tab.
            _uiModule.Manager.ReUp();
        }
        return true;
    }

    private void Open<T>() where T : Window, new() => Open<T>(null);

    private void Open<T>(IWindowArgs? args) where T : Window, new()
    {
        foreach (Type screen in Screens.Where(_uiModule.Manager.IsWindowOpened))
            _uiModule.Manager.DirectlyHide(screen);
        _uiModule.Show<T>(args);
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
}
