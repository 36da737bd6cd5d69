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

/// <summary>The door by which a program starts the game.</summary>
public static class GameEntry
{
    /// <summary>Ends when the first window can be drawn. Whoever draws it earlier stands still until then.</summary>
    public static Task FirstPicture { get; private set; } = Task.CompletedTask;

    /// <summary>Reads what the first pictures are made of, while the window opens.</summary>
    public static void Preload()
    {
        FirstPicture = Task.WhenAll(MainThread.Run(Engine.UI.Font.Preload), MainThread.Run(Art.Preload), MainThread.Run(LoadingGameWindow.Preload));
        FirstPicture.Forget();
        MainThread.Run(HangarModule.Preload).Forget();
    }

    /// <summary>Makes the built-in settings and scenes known and loads the first scene; the rest follows by itself.</summary>
    /// <param name="readsSheets">Development builds only: the game data come from the design sheets.</param>
    public static Task Start(BuildEnvironment environment, bool readsSheets = false)
    {
        BuildSettings.Provide(() => new BuildSettings(environment));
        DebugSettings.Provide(() => new DebugSettings { IsUpdateConfigs = readsSheets, IsNoGraph = true });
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
