/*
 * Tests merging in the garage, where a part and two partners become one part of the next grade.
 * Most tests add parts, enter through OpenMerge, press cards and buttons, and then compare the
 * state of the cards or the list that is shown with the parts expected. Single merges, the merge
 * of everything at once, the filters and the warning about S parts are each covered. Parts are
 * added before the window opens, or the merge button is pressed again afterwards.
 */
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Tests.Lobby;

public class MergeTests : HangarTest
{
    /// <summary>
    /// A part whose card is marked as super. Owning one decides whether merging everything warns.
    /// </summary>
    private const string SuperGun = "equipment_weapon_sci_fi_S";

    /// <summary>
    /// One merge from the first choice to the closed animation, with wrong turns on the way that
    /// must change nothing.
    /// </summary>
    [Fact]
    public void Three_parts_become_a_better_one_that_stays_fitted()
    {
        // One gun to improve, two to use up and one to be left over. Only the first has level 4,
        // so the level of the result shows which one it came from.
        EquipmentItem[] guns = [Add(Gun, level: 4), Add(Gun), Add(Gun), Add(Gun)];
        EquipmentItem other = Add(Shotgun);
        Equipment.GearOnEquipment(guns[0]);
        OpenMerge();

        // Changes his mind about what to improve.
        Press<LobbyMergeWindow>(other);
        // The second press on the chosen part takes the choice back, after which no gun may be
        // barred any longer.
        Press<LobbyMergeWindow>(other);
        Assert.DoesNotContain(guns, gun => Card(gun).IsUnusable);
        Press<LobbyMergeWindow>(guns[0]);
        Assert.Equal((true, false), (Card(guns[0]).IsChosen, Card(guns[1]).IsChosen));
        Assert.Equal((true, false), (Card(guns[0]).IsFitted, Card(guns[1]).IsFitted));
        Assert.Equal((true, false), (Card(other).IsUnusable, Card(guns[1]).IsUnusable));
        Assert.Equal(1, Find<LobbyMergeWindow>("result").GetInChildren<EquipmentItemWidget>()!.Item.Grade);
        // The window shows four numbers in this order: attack now and after the merge, then the
        // highest level now and after it.
        Assert.Equal(
            [
                Equipment.GetSummary(guns[0]).Attack, Equipment.GetSummary(Equipment.GetNextGrade(guns[0])).Attack,
                Equipment.GetMaxLevel(guns[0]), Equipment.GetMaxLevel(Equipment.GetNextGrade(guns[0])),
            ],
            Numbers(Find<LobbyMergeWindow>("stats")));
        // The shotgun is barred while a gun is chosen, so this press must do nothing.
        Press<LobbyMergeWindow>(other);
        Press<LobbyMergeWindow>(guns[1]);
        Assert.True(Card(guns[1]).IsChosen);
        Assert.False(Find<LobbyMergeWindow>("merge").IsActive);
        // Press clicks the button even though it is hidden. One of two partners is missing, so all
        // 5 parts must still be there.
        Press<LobbyMergeWindow>("merge");
        Assert.Equal(5, Inventory.EquipmentCount);

        Press<LobbyMergeWindow>(guns[2]);
        Assert.True(Find<LobbyMergeWindow>("merge").IsActive);
        // Takes the last one back, by its card above, and chooses another.
        Tap(Find<LobbyMergeWindow>("cards").Find($"equipment_item_{guns[2].ItemId}")!);
        Assert.False(Find<LobbyMergeWindow>("merge").IsActive);
        Assert.False(Card(guns[2]).IsChosen);
        Press<LobbyMergeWindow>(guns[2]);
        Press<LobbyMergeWindow>("merge");
        Seconds(0.5f);
        // Half a second in, the animation ignores the close button. After three more seconds it
        // obeys.
        Press<MergeSingleAnimationWindow>("close");
        Assert.True(UI.IsWindowOpened<MergeSingleAnimationWindow>(), "it can be closed before it has shown anything");
        Seconds(3);
        Press<MergeSingleAnimationWindow>("close");
        Seconds(0.5f);
        Assert.False(UI.IsWindowOpened<MergeSingleAnimationWindow>());

        // Read from the weapon slot, which shows that the result took the place of the fitted gun.
        // It went from grade 0 to 1 and kept level 4.
        EquipmentItem made = Equipment.GetEquipmentItem(EquipmentTypeId.EquipmentWeapon)!;
        Assert.Equal((Gun, 1, 4), (made.EquipmentId, made.Grade, made.Level));
        // Three of the 5 parts went in and one came out, so 5 - 3 + 1 = 3 are listed.
        Assert.Equal([made, other, guns[3]], Shown<LobbyMergeWindow>());

        // The next merge shows only its own parts.
        UI.Show<MergeSingleAnimationWindow>(new MergeSingleAnimationWindowArgs(new MergeResult(made, other, [guns[3]])));
        List<EquipmentItemWidget> cards = [];
        // Inactive cards are included, so that a card left over from the first merge would be
        // found even if it were hidden.
        UI.GetWindow<MergeSingleAnimationWindow>()!.Object.GetInChildren(cards, includeInactive: true);
        // Sorting by grade puts the made part first. The other two share grade 0 and keep their
        // order, as the sort is stable.
        Assert.Equal([made, other, guns[3]], cards.Select(card => card.Item).OrderByDescending(item => item.Grade));
        Assert.Empty(Exceptions);
    }

    /// <summary>
    /// Also follows the filters: choosing one closes the list of filters, and leaving the window
    /// forgets it.
    /// </summary>
    [Fact]
    public void A_fitted_part_is_swallowed_by_none_and_a_choice_can_be_taken_back()
    {
        EquipmentItem[] guns = [Add(Gun), Add(Gun), Add(Gun)];
        EquipmentItem dice = Add(Dice, grade: 1);
        Equipment.GearOnEquipment(guns[0]);
        OpenMerge();
        // What can be merged comes first and has a lamp.
        Assert.Equal(dice, Shown<LobbyMergeWindow>()[^1]);
        Assert.Equal((true, false), (Card(guns[1]).Find("lamp") is { IsActive: true }, Card(dice).Find("lamp") is { IsActive: true }));
        Press<LobbyMergeWindow>("filter");
        Press<LobbyMergeWindow>("equipment_talisman");
        Assert.Equal([dice], Shown<LobbyMergeWindow>());
        Assert.False(Find<LobbyMergeWindow>("choice").IsActive);
        Press<LobbyMergeWindow>("filter");
        Assert.Equal((true, false), (IsTicked("equipment_talisman"), IsTicked("all")));
        Press<LobbyMergeWindow>("all");

        Press<LobbyMergeWindow>(guns[1]);
        // The fitted gun is refused as a partner. Had it been taken, guns[2] would complete the
        // merge and the button would show.
        Press<LobbyMergeWindow>(guns[0]);
        Press<LobbyMergeWindow>(guns[2]);
        Assert.DoesNotContain(dice, Shown<LobbyMergeWindow>());
        Assert.False(Find<LobbyMergeWindow>("merge").IsActive);
        // Pressing the part that was chosen first undoes the whole choice: all 4 parts and the
        // header are back.
        Press<LobbyMergeWindow>(guns[1]);
        Assert.Equal(4, Shown<LobbyMergeWindow>().Count);
        Assert.True(Find<LobbyMergeWindow>("header").IsActive);

        Press<LobbyMergeWindow>("filter");
        Press<LobbyMergeWindow>("equipment_talisman");
        Press<LobbyMergeWindow>("back");
        Seconds(0.5f);
        Assert.False(UI.IsWindowOpened<LobbyMergeWindow>());
        Press<LobbyEquipmentWidget>("merge");
        // The window was left with the talisman filter on. All 4 parts show that it opens without
        // it.
        Assert.Equal(4, Shown<LobbyMergeWindow>().Count);

        static bool IsTicked(string filter) => Find<LobbyMergeWindow>(filter).Find("check")!.IsActive;
    }

    /// <summary>A part of the first epic grade with a number swallows plain epic ones of its slot, whichever they are.</summary>
    [Fact]
    public void An_empty_place_shows_what_is_still_needed()
    {
        EquipmentItem gun = Add(Gun, grade: (int)GradeId.Epic01);
        OpenMerge();
        Press<LobbyMergeWindow>(gun);
        SceneObject place = Find<LobbyMergeWindow>("partners").Find($"equipment_item_{gun.ItemId}")!;
        // The place shows the picture of the slot and not of this gun, because other weapons would
        // fit as well.
        Assert.Equal(Art.Slot("equipment_weapon"), ((ItemCard)place).Picture);
        Assert.False(place.Find("nut-epic")!.IsActive);
        // The place holds no real part, so a tap on it must not open the window about one.
        Tap(place);
        Assert.False(UI.IsWindowOpened<EquipmentItemWindow>());
    }

    [Fact]
    public void One_press_merges_everything_that_fits()
    {
        // Nine guns become three of grade 1 and those become one of grade 2. The single dice stays
        // as it is.
        for (int i = 0; i < 10; i++)
            Add(i < 9 ? Gun : Dice);
        int best = Equipment.MaxMergeGrade;
        Add(Shotgun, best);
        Add(Shotgun, best - 1);
        OpenMerge();
        Assert.True(Find<LobbyEquipmentWidget>("merge").Find("lamp")!.IsActive);
        Press<LobbyMergeWindow>("merge_all");
        Seconds(2);
        Assert.Equal("A new part", Text<MergeBatchAnimationWindow>("made"));
        Press<MergeBatchAnimationWindow>("close");
        Seconds(0.5f);
        // The shotguns have no partners. The one of the highest grade is missing here, since it
        // can't be merged any further.
        Assert.Equal([best - 1, 2, 0], Shown<LobbyMergeWindow>().Select(item => item.Grade));
        Assert.False(Find<LobbyEquipmentWidget>("merge").Find("lamp")!.IsActive);
        Press<LobbyMergeWindow>("merge_all");
        Assert.False(UI.IsWindowOpened<MergeBatchAnimationWindow>());

        // With the dice left from before there are four: three are merged and one stays, so a
        // single part is made.
        for (int i = 0; i < 3; i++)
            Add(Dice);
        Press<LobbyEquipmentWidget>("merge");
        Press<LobbyMergeWindow>("merge_all");
        Assert.Single(Find<MergeBatchAnimationWindow>("parts").Children);
    }

    /// <summary>
    /// Three plain guns can be merged, two can't. The warning needs both an S part and something to
    /// merge, which only the second row has.
    /// </summary>
    [Theory]
    [InlineData(Gun, 2, false)]
    [InlineData(SuperGun, 2, true)]
    [InlineData(SuperGun, 1, false)]
    public void Merging_everything_warns_who_owns_an_S_part(string other, int guns, bool isWarned)
    {
        EquipmentItem best = Add(other, grade: 3);
        // Counts up to and including the number, so 2 adds three guns: one to improve and two
        // partners.
        for (int i = 0; i <= guns; i++)
            Add(Gun);
        OpenMerge();
        Assert.Equal(isWarned, Find<LobbyMergeWindow>("warning").IsActive);
        Assert.Equal(other == SuperGun, Card(best).IsSuper);
    }

    [Fact]
    public void A_double_tap_opens_the_filters_and_does_not_close_them_again()
    {
        OpenMerge();
        Seconds(0.5f);
        DoubleTap(Find<LobbyMergeWindow>("filter"));
        Assert.True(Find<LobbyMergeWindow>("choice").IsActive);
        // Gives the list of filters time to settle, as a tap that follows too soon is meant to be
        // ignored.
        Seconds(1);
        Tap(Find<LobbyMergeWindow>("choice").Find("close")!);
        Assert.False(Find<LobbyMergeWindow>("choice").IsActive);
    }

    private static ItemCard Card(EquipmentItem item) => UI.GetWindow<LobbyMergeWindow>()!.Scroll.Equipments.GetCard(item)!.Card;

    /// <summary>
    /// Collects the labels that are whole numbers, in the order of the tree, and skips other text.
    /// A sign is accepted, so "+5" counts as 5.
    /// </summary>
    private static List<int> Numbers(SceneObject thing)
    {
        List<Label> labels = [];
        thing.GetInChildren(labels);
        return [.. labels.Where(label => int.TryParse(label.Text, out _)).Select(label => int.Parse(label.Text))];
    }

    /// <summary>
    /// Leaves the merge window open over the garage and waits until it can be used.
    /// </summary>
    private void OpenMerge()
    {
        Open<LobbyEquipmentWidget>("garage");
        Press<LobbyEquipmentWidget>("merge");
        Seconds(0.5f);
    }
}
