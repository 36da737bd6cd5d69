using Engine;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Scenery;
using Game.Client.UI;
using Game.Client.UI.Kit;
using Game.Client.Vehicle;
using Game.Client.Vehicle.Development;

namespace Game.Client;

/// <summary>Starts the game; called by the program.</summary>
public static class GameEntry
{
    /// <summary>Finishes when everything needed to draw the first window has been loaded.</summary>
    public static Task FirstPicture { get; private set; } = Task.CompletedTask;

    /// <summary>Loads what the first window needs, while the program's window is still opening.</summary>
    public static void Preload()
    {
        FirstPicture = Task.WhenAll(
            MainThread.Offload(Engine.UI.Font.Preload),
            MainThread.Offload(Art.Preload),
            MainThread.Offload(LoadingGameWindow.Preload));
        FirstPicture.Forget();
        MainThread.Offload(HangarModule.Preload).Forget();
    }

    /// <summary>Registers the built-in settings and scenes and loads the first scene, which starts everything else.</summary>
    /// <param name="readsSheets">Whether the game data is read from the design sheets. Only for development.</param>
    public static Task Start(BuildEnvironment environment, bool readsSheets = false)
    {
        BuildSettings.Provide(() => new BuildSettings(environment));
        DebugSettings.Provide(() => new DebugSettings { IsUpdateConfigs = readsSheets });
        AudioRegistry.Provide(() => new AudioRegistry());
        Scenes.Register("scene_entry", scene =>
        {
            PerformanceGraph.Make(scene);
            new SceneObject("application", scene).Add<Application>();
        });
        Scenes.Register("scene_lobby", HangarScene.Build);
        Scenes.Register("scene_round", RoundScene.Build);
        LayersConfig.Provide();
        SectorScenes.Register();
        KitScene.Register();
        RoundTemplates.Provide();
        BossTemplates.Provide();
        ObstacleTemplates.Provide();
        KartTemplates.Provide();
        if (environment == BuildEnvironment.Development)
        {
            DesignSheets.Provide();
            VehicleShow.Register();
        }
        return Scenes.Load("scene_entry");
    }
}
