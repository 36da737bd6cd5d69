/*
 * Presses random buttons in a well-stocked lobby and checks that it neither throws nor gets stuck.
 * Each of the 250 rounds picks among what Pressable finds at that moment, so windows and tutorials
 * that open on the way are pressed too.
 */
using Engine;
using Engine.UI;
using Game.Client;

namespace Tests.Lobby;

public class RandomPressTests : HangarTest
{
    [Fact]
    public void Whatever_is_pressed_the_hangar_goes_on()
    {
        InventoryItemId[] items = [InventoryItemId.CurrencyCoins, InventoryItemId.CurrencyGems, .. InventoryGroups.Designs];
        foreach (InventoryItemId item in items)
            Give(item, 5000);
        for (int i = 0; i < 40; i++)
            Inventory.AddEquipment(Inventory.CreateRandomEquipment(), Source.Cheats);
        Global<ProfileModule>().Tutorial.SetTotalRideTime(1000); // makes the tutorials appear
        // The fixed seed repeats the same choices in each run.
        var finger = new RandomSource(7);
        int idle = 0;
        for (int i = 0; i < 250; i++)
        {
            List<Button> buttons = [.. Pressable()];
            // Counts rounds in a row without a button. Animations may cause a few, but 40 mean a
            // dead end.
            idle = buttons.Count == 0 ? idle + 1 : 0;
            Assert.True(idle < 40, "nothing can be pressed any more");
            if (buttons.Count > 0)
            {
                Input.SetTouch(1, buttons[finger.Range(0, buttons.Count)].Rect.ScreenCenter);
                Frames(2);
                Input.EndTouch(1);
            }
            Frames(finger.Range(1, 50)); // quick taps, of which many are ignored, and slow ones
        }
        Assert.Empty(Exceptions);
        Assert.DoesNotContain(Logged, line => line.Contains("not spawned"));
    }

    /// <summary>All buttons but START, which would leave the lobby.</summary>
    private static IEnumerable<Button> Pressable()
    {
        List<Button> all = [];
        foreach (SceneObject root in Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots))
            root.GetInChildren(all);
        // A button counts only if a touch at its centre would reach it, which leaves out those
        // covered by a window.
        return all.Where(button => button.CanBePressed && button.Name != "[lobby_battle_widget_start]"
            && IsOnScreen(button.Rect.ScreenCenter) && Pointers.Find(button.Rect.ScreenCenter)?.GetInParents<Button>() == button);

        static bool IsOnScreen(System.Numerics.Vector2 place) => place is { X: > 0 and < Screen.Width, Y: > 0 and < Screen.Height };
    }
}
