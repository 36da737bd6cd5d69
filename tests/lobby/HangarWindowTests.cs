using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.UI;

namespace Tests.Lobby;

public class HangarWindowTests : HangarTest
{
    [Fact]
    public void A_vehicle_is_looked_at_unlocked_for_its_gems_and_driven()
    {
        int price = Game.LocalContext.GetVehicleConfigStorage().GetConfig(VehicleId.Vehicle04Tank)!.PriceGems;
        Give(InventoryItemId.CurrencyGems, price - 1);
        VehicleId own = Equipment.CurrentVehicleId;
        Model shown = OnTurntable();
        OpenVehicles();
        Press<LobbyHangarWindow>("vehicle_04_tank");
        Assert.Equal((false, true), (Find<LobbyHangarWindow>("select").IsActive, Find<LobbyHangarWindow>("unlock").IsActive));
        Press<LobbyHangarWindow>("unlock");
        Press<LobbyHangarUnlockWindow>("buy");
        Assert.Equal((price - 1, own), (Count(InventoryItemId.CurrencyGems), Equipment.CurrentVehicleId));

        Give(InventoryItemId.CurrencyGems, price);
        Seconds(1);
        Assert.Same(shown, OnTurntable());
        OpenVehicles();
        Press<LobbyHangarWindow>("vehicle_04_tank");
        Press<LobbyHangarWindow>("unlock");
        Press<LobbyHangarUnlockWindow>("buy");
        Assert.Equal((0, VehicleId.Vehicle04Tank), (Count(InventoryItemId.CurrencyGems), Equipment.CurrentVehicleId));
        Assert.True(UI.IsWindowOpened<LobbyHangarWindow>());
        Assert.False(Find<LobbyHangarWindow>("unlock").IsActive);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_skill_costs_its_price_and_its_account_level()
    {
        var talents = Global<TalentsModule>();
        Give(InventoryItemId.CurrencyCoins, 1_000_000);
        Open<TalentsWindow>("talents");
        for (int i = 0; i < TalentsModule.TalentsPerLevel; i++)
        {
            int coins = Count(InventoryItemId.CurrencyCoins);
            Learn(i);
            Assert.Equal(coins - talents.GetPrice(i), Count(InventoryItemId.CurrencyCoins));
            Seconds(2);
            Assert.Equal(i + 1, talents.LearnedTalents);
            Assert.False(UI.Creator.Blocker.IsActive);
        }
        SceneObject next = Find<TalentsWindow>("talent_3").Parent!;
        Assert.False(next.Find("learn")!.IsActive);
        Assert.Equal($"{Global<PlayerExperienceModule>().Level + 1}", next.Find("badge")!.GetInChildren<Label>()!.Text);

        Give(InventoryItemId.CurrencyExperience, 1_000_000);
        Frames(2);
        Assert.True(next.Find("learn")!.IsActive, "the new level counts only when the tab is opened again");
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Patrol_loot_is_claimed_once_and_a_rush_leaves_it_alone()
    {
        var patrol = Global<PatrolModule>();
        patrol.SetRewind(-Game.LocalContext.GetCommonConfig().Patrol.TickTime);
        Give(InventoryItemId.CurrencyEnergy, 50);
        UI.Show<PatrolWindow>();
        Seconds(1);
        int waiting = patrol.Rewards[InventoryItemId.CurrencyCoins];
        int energy = Count(InventoryItemId.CurrencyEnergy), coins = Count(InventoryItemId.CurrencyCoins);
        Press<PatrolWindow>("rush");
        Seconds(1);
        Press<PatrolRewindWindow>("buy");
        Assert.Equal(energy - Game.LocalContext.GetCommonConfig().Patrol.RewindEnergyPrice, Count(InventoryItemId.CurrencyEnergy));
        int rushed = Collect(coins);
        Assert.True(rushed > 0);
        Assert.Equal(waiting, patrol.Rewards[InventoryItemId.CurrencyCoins]);

        Assert.True(Find<PatrolWindow>("claim").IsActive);
        Press<PatrolWindow>("claim");
        Press<PatrolWindow>("claim");
        Assert.Equal(waiting, Collect(coins + rushed));
        Assert.False(Find<PatrolWindow>("claim").IsActive);
        Assert.Empty(Exceptions);
    }

    private static Model OnTurntable() => Scenes.Find<KartMarkup>()!.Visual.Model!;

    private void Learn(int index)
    {
        Press<TalentsWindow>($"talent_{index}");
        Seconds(0.6f);
        Find<TalentsWindow>($"talent_{index}").Parent!.Find("learn")!.Get<Button>()!.Click();
        Frames();
    }

    /// <summary>Closes the reward window.</summary>
    /// <returns>The coins that it has brought.</returns>
    private int Collect(int before)
    {
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        Seconds(4);
        return Count(InventoryItemId.CurrencyCoins) - before;
    }

    private void OpenVehicles()
    {
        Open<LobbyEquipmentWidget>("garage");
        Press<LobbyEquipmentWidget>("vehicles");
        Seconds(0.5f);
    }
}
