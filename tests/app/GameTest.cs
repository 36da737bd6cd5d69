using System.Numerics;
using Core.Client.Context;
using Core.Client.UI;
using Desktop.Services;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Round;
using Tests.Engine;

namespace Tests.App;

/// <summary>Runs the real game with the desktop's services, in a data folder of the test's own.</summary>
public abstract class GameTest : EngineTest
{
    protected static IApplication Game => Application.Instance!;

    protected static UIModule GlobalUI => Global<UIModule>();

    protected static T Global<T>() where T : class => Game.GlobalContext.Get<T>()!;

    /// <summary>Starts with a player who has accepted the privacy policy and finished the tutorial ride.</summary>
    protected static void StartAsPlayed()
    {
        Preferences.Set("privacy_policy_accepted", 1);
        Preferences.Set("profile", """{ "tutorial": { "round_total_ride_path": 100000 } }""");
    }

    protected void StartGame(BuildEnvironment environment = BuildEnvironment.Development)
    {
        DesktopServices.PlugIn();
        Until(GameEntry.Start(environment));
    }

    protected void StartInLobby(BuildEnvironment environment = BuildEnvironment.Development)
    {
        StartAsPlayed();
        StartGame(environment);
        ReachLobby();
    }

    /// <summary>Gives the player a new part and fits it.</summary>
    protected static void Fit(string equipment)
    {
        var inventory = Global<InventoryModule>();
        Global<EquipmentModule>().GearOnEquipment(inventory.AddEquipment(inventory.CreateEquipment(equipment), Source.Cheats));
    }

    protected void ReachLobby() => Reach<LobbyContext>("scene_lobby");

    protected void ReachRound() => Reach<RoundContext>("scene_round");

    protected static string Translate(string key) => Global<LocalizationModule>().Translate(key);

    /// <summary>Taps where a thing is; whatever lies over it catches the finger.</summary>
    protected void Tap(SceneObject thing) => Tap(thing.Rect.ScreenCenter);

    protected void Tap(Vector2 place)
    {
        Input.SetTouch(1, place);
        Frames(2);
        Input.EndTouch(1);
        Frames(2);
    }

    protected void Seconds(float seconds) => Frames((int)(seconds * 60));

    protected void UntilTrue(Func<bool> condition) => Until(Wait.Until(condition));

    /// <summary>Waits until the game is unloaded; otherwise it would still react to the events of the next test's game.</summary>
    public override void Dispose()
    {
        QuitGame();
        base.Dispose();
    }

    /// <summary>Quits the game. Another one can be started afterwards.</summary>
    protected void QuitGame()
    {
        AppEvents.Quit();
        UntilTrue(() => !AppEvents.IsEndHeld);
        AppEvents.Reset();
    }

    private void Reach<T>(string scene)
    {
        UntilTrue(() => Game.LocalContext is T && Game.LocalContext.IsLoaded);
        Assert.Equal(scene, Scenes.Loaded[0].Name);
    }
}
