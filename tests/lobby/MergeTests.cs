using Game.Client;
using Game.Client.Lobby;

namespace Tests.Lobby;

public class MergeTests : HangarTest
{
    private const string SuperGun = "equipment_weapon_sci_fi_S";

    [Fact]
    public void Three_parts_become_a_better_one_that_stays_fitted()
    {
        EquipmentItem[] guns = [Add(Gun, level: 4), Add(Gun), Add(Gun), Add(Gun)];
        EquipmentItem other = Add(Shotgun);
        Equipment.GearOnEquipment(guns[0]);
        OpenMerge();

        Press<LobbyMergeWindow>(guns[0]);
        Press<LobbyMergeWindow>(other);
        Press<LobbyMergeWindow>(guns[1]);
        Assert.False(Find<LobbyMergeWindow>("merge").IsActive);
        Press<LobbyMergeWindow>("merge");
        Assert.Equal(5, Inventory.EquipmentCount);

        Press<LobbyMergeWindow>(guns[2]);
        Assert.True(Find<LobbyMergeWindow>("merge").IsActive);
        Press<LobbyMergeWindow>("merge");
        Seconds(0.5f);
        Press<MergeSingleAnimationWindow>("close");
        Assert.True(UI.IsWindowOpened<MergeSingleAnimationWindow>(), "it can be closed before it has shown anything");
        Seconds(3);
        Press<MergeSingleAnimationWindow>("close");
        Seconds(0.5f);
        Assert.False(UI.IsWindowOpened<MergeSingleAnimationWindow>());

        EquipmentItem made = Equipment.GetEquipmentItem(EquipmentTypeId.EquipmentWeapon)!;
        Assert.Equal((Gun, 1, 4), (made.EquipmentId, made.Grade, made.Level));
        Assert.Equal([made, other, guns[3]], Shown<LobbyMergeWindow>());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_fitted_part_is_swallowed_by_none_and_a_choice_can_be_taken_back()
    {
        EquipmentItem[] guns = [Add(Gun), Add(Gun), Add(Gun)];
        EquipmentItem dice = Add(Dice);
        Equipment.GearOnEquipment(guns[0]);
        OpenMerge();
        Press<LobbyMergeWindow>("filter");
        Press<LobbyMergeWindow>("equipment_talisman");
        Assert.Equal([dice], Shown<LobbyMergeWindow>());
        Press<LobbyMergeWindow>("filter");
        Press<LobbyMergeWindow>("all");

        Press<LobbyMergeWindow>(guns[1]);
        Press<LobbyMergeWindow>(guns[0]);
        Press<LobbyMergeWindow>(guns[2]);
        Assert.DoesNotContain(dice, Shown<LobbyMergeWindow>());
        Assert.False(Find<LobbyMergeWindow>("merge").IsActive);
        Press<LobbyMergeWindow>(guns[1]);
        Assert.Equal(4, Shown<LobbyMergeWindow>().Count);
        Assert.True(Find<LobbyMergeWindow>("header").IsActive);

        Press<LobbyMergeWindow>(guns[1]);
        Press<LobbyMergeWindow>("back");
        Seconds(0.5f);
        Press<LobbyEquipmentWidget>("merge");
        Assert.Equal(4, Shown<LobbyMergeWindow>().Count);
    }

    [Fact]
    public void One_press_merges_everything_that_fits()
    {
        for (int i = 0; i < 10; i++)
            Add(i < 9 ? Gun : Dice);
        OpenMerge();
        Press<LobbyMergeWindow>("merge_all");
        Seconds(2);
        Assert.Equal("A new part", Text<MergeBatchAnimationWindow>("made"));
        Press<MergeBatchAnimationWindow>("close");
        Seconds(0.5f);
        Assert.Equal([2, 0], Shown<LobbyMergeWindow>().Select(item => item.Grade));
        Press<LobbyMergeWindow>("merge_all");
        Assert.False(UI.IsWindowOpened<MergeBatchAnimationWindow>());
    }

    [Theory]
    [InlineData(Gun, 2, false)]
    [InlineData(SuperGun, 2, true)]
    [InlineData(SuperGun, 1, false)]
    public void Merging_everything_warns_who_owns_an_S_part(string other, int guns, bool isWarned)
    {
        Add(other, grade: 3);
        for (int i = 0; i <= guns; i++)
            Add(Gun);
        OpenMerge();
        Assert.Equal(isWarned, Find<LobbyMergeWindow>("warning").IsActive);
    }

    [Fact]
    public void A_double_tap_opens_the_filters_and_does_not_close_them_again()
    {
        OpenMerge();
        Seconds(0.5f);
        DoubleTap(Find<LobbyMergeWindow>("filter"));
        Assert.True(Find<LobbyMergeWindow>("choice").IsActive);
    }

    private void OpenMerge()
    {
        Open<LobbyEquipmentWidget>("garage");
        Press<LobbyEquipmentWidget>("merge");
        Seconds(0.5f);
    }
}
