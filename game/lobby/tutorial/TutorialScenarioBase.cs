using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Season;
using Game.Client.Tutorial;

namespace Game.Client.Lobby;

/// <summary>
/// Base of the lobby's tutorials, which point at one button after another and explain it. If a button disappears, the tutorial
/// ends and can come again later.
/// </summary>
public abstract partial class TutorialScenarioBase
{
    [FromContext] protected readonly UIModule _uiModule = null!;
    [FromContext(IsGlobal = true)] protected readonly UIModule _uiGlobalModule = null!;
    [FromContext] protected readonly TutorialModule _globalTutorialModule = null!;
    [FromContext] protected readonly TalentsModule _talentsModule = null!;
    [FromContext] protected readonly SeasonModule _seasonModule = null!;
    [FromContext] protected readonly LeagueModule _leagueModule = null!;
    [FromContext] protected readonly PatrolModule _patrolModule = null!;
    [FromContext] protected readonly CampaignModule _campaignModule = null!;
    [FromContext] protected readonly EquipmentModule _equipmentModule = null!;
    [FromContext] protected readonly InventoryModule _inventoryModule = null!;
    [FromContext] protected readonly LobbyTutorialModule _lobbyTutorialModule = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    protected readonly IClientContext _context;

    protected TutorialScenarioBase(IClientContext context)
    {
        _context = context;
        context.Fill(this);
    }

    /// <summary>
    /// Whether the tutorial may start now. It doesn't lead the player away from a tab where there is still something to do.
    /// </summary>
    public bool IsWelcome => IsHere || !Navigation.IsSelectedLit;

    /// <summary>Whether the open tab is the one that the tutorial explains.</summary>
    protected virtual bool IsHere => false;

    protected TutorialData Progress => _profileModule.Tutorial;

    protected CommonConfig.TutorialConfig Config => _context.GetCommonConfig().Tutorial;

    protected LobbyInterfaceNavigation Navigation => _uiModule.GetWindow<LobbyInterfaceWidget>()!.Navigation;

    private TutorialShadingWidget Shading => _uiGlobalModule.GetWindow<TutorialShadingWidget>()!;

    /// <summary>Marks the tutorial as finished, so that it doesn't come again.</summary>
    public abstract void Complete();

    /// <summary>Whether the tutorial can start. If the player already knows what it explains, it is marked as finished.</summary>
    public abstract bool CanStart();

    public abstract Task Start(CancellationToken ct);

    public virtual void Reset()
    {
        SetBlocker(false);
        TouchCounter.SetEnabled(true);
        Shading.Reset(false);
    }

    /// <summary>Whether the player has completed so many levels and driven so many metres and seconds.</summary>
    protected bool HasTraveled(int level, int path, int time) =>
        _campaignModule.CompletedLevelsCount >= level
        && _globalTutorialModule.RoundTraveledPath >= path
        && _globalTutorialModule.RoundTraveledTime >= time;
}
