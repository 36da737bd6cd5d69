using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Tests.App;

namespace Tests.Lobby;

/// <summary>Base of tests that start in the lobby and press its buttons.</summary>
public abstract class LobbyTest : GameTest
{
    protected LobbyTest() => StartInLobby();

    protected static UIModule UI => Game.LocalContext.Get<UIModule>()!;

    protected static LobbyLifecycleModule Lobby => Game.LocalContext.Get<LobbyLifecycleModule>()!;

    protected static int Count(InventoryItemId id) => Global<InventoryModule>().GetItem(id);

    /// <summary>Sets the amount of an item. For energy, the next unit then comes after a whole interval.</summary>
    protected static void Give(InventoryItemId id, int count)
    {
        Global<ProfileModule>().Inventory.StartEnergyTimer();
        Global<InventoryModule>().AddItem(id, count - Count(id), Source.Cheats);
    }

    protected static string Text<T>(string name) where T : Window =>
        Find<T>(name).Get<Label>()?.Text ?? Find<T>(name).Find("caption")!.Get<Label>()!.Text;

    protected static SceneObject Find<T>(string name) where T : Window => UI.GetWindow<T>()!.Object.Find(name)!;

    protected void Press<T>(string name) where T : Window
    {
        Find<T>(name).Get<Button>()!.Click();
        Frames();
    }

    /// <summary>Taps as somebody who double-clicks everything.</summary>
    protected void DoubleTap(SceneObject thing)
    {
        Tap(thing);
        Frames(10);
        Tap(thing);
    }

    protected void AssertShopShows(ShopSectionId section)
    {
        Seconds(1);
        Assert.True(UI.IsWindowOpened<ShopWindow>());
        // All of it, not only what can be seen of it below its neighbour.
        Box shown = UI.GetWindow<ShopWindow>()!.GetSection(section)!.Rect.ScreenBox;
        Assert.InRange(shown.Y, Find<LobbyInterfaceWidget>("navigation").Rect.ScreenBox.Top, Screen.Height - shown.Height);
    }
}
