using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Season;
using Game.Client.Tutorial;

namespace Game.Client.Lobby;

/// <summary>
/// A lesson: points at one real button after the other and says why. It ends early, and may come again, when what it points at
/// goes away.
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

    /// <summary>Nobody is led away from a tab where something waits for him.</summary>
    public bool IsWelcome => IsHere || !Navigation.IsSelectedLit;

    /// <summary>What it teaches lies in the open tab.</summary>
    protected virtual bool IsHere => false;

    protected TutorialData Progress => _profileModule.Tutorial;

    protected CommonConfig.TutorialConfig Config => _context.GetCommonConfig().Tutorial;

    protected LobbyInterfaceNavigation Navigation => _uiModule.GetWindow<LobbyInterfaceWidget>()!.Navigation;

    private TutorialShadingWidget Shading => _uiGlobalModule.GetWindow<TutorialShadingWidget>()!;

    /// <summary>Never again.</summary>
    public abstract void Complete();

    /// <summary>May note that the player knows its matter already.</summary>
    public abstract bool CanStart();

    public abstract Task Start(CancellationToken ct);

    public virtual void Reset()
    {
        SetBlocker(false);
        TouchCounter.SetEnabled(true);
        Shading.Reset(false);
    }

    /// <summary>So many levels won, metres and seconds ridden.</summary>
    protected bool HasTraveled(int level, int path, int time) =>
        _campaignModule.CompletedLevelsCount >= level && _globalTutorialModule.RoundTraveledPath >= path && _globalTutorialModule.RoundTraveledTime >= time;
}
