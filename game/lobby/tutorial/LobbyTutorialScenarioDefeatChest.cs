/*
 * Counts the showing, then lets OpenChest lead the player to the shop and to the chest that his
 * key fits.
 */
using Core.Client.Context;

namespace Game.Client.Lobby;

/// <summary>After a lost ride: reminds the player that he has a key for a chest.</summary>
public sealed class LobbyTutorialScenarioDefeatChest(IClientContext context) : TutorialScenarioDefeat(context)
{
    protected override bool IsShownEnough => Progress.CounterDefeatChest >= Config.DefeatChestShowCount;

    protected override bool IsHere => Navigation.IsSelectedShop;

    protected override bool IsReady =>
        HasTraveled(Config.DefeatChestTraveledLevel, Config.DefeatChestTraveledPath, Config.DefeatChestTraveledTime)
        && (HasEpicKey || _inventoryModule.GetItem(InventoryItemId.KeyCommon) > 0);

    private bool HasEpicKey => _inventoryModule.GetItem(InventoryItemId.KeyEpic) > 0;

    public override async Task Start(CancellationToken ct)
    {
        // Counted before the first wait, so a run that is broken off also uses up a showing. With
        // a limit of 2, IsShownEnough is true from the second start on.
        Progress.IncrementCounterDefeatChest();
        await Pause(0.3f, ct);
        // With both kinds of key the epic chest is chosen.
        await OpenChest(HasEpicKey, "[tutorial_defeat_chest_01]", "[tutorial_defeat_chest_02]", ct);
    }
}
