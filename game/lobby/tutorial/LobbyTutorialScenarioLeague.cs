/*
 * Leads the player to the battle tab and the leagues button, then shows a closing text that any
 * tap dismisses.
 */
using Core.Client.Context;

namespace Game.Client.Lobby;

/// <summary>Explains the league.</summary>
public sealed class LobbyTutorialScenarioLeague(IClientContext context) : TutorialScenarioBase(context)
{
    /// <summary>
    /// Depends only on the stored progress and the league's availability, not on distance or
    /// levels.
    /// </summary>
    public override bool CanStart() => !Progress.IsCompletedLeague && _leagueModule.IsAvailable;

    public override void Complete() => Progress.CompleteLeague();

    public override async Task Start(CancellationToken ct)
    {
        await Pause(0.3f, ct);
        await ShowTab(Navigation.IsSelectedBattle, LobbyTutorialAnchorType.NavigationBattle, "[tutorial_league_01]", 0.2f, ct);
        await FocusAndClickWait(GetOpened<LobbyBattleWidget>().ButtonLeagues, "[tutorial_league_02]", ct);
        await Pause(0.3f, ct);
        await ShowAndClickWait("[tutorial_league_03]", ct);
        Complete();
    }
}
