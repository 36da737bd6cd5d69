/*
 * Gives the level tools a running engine: Build provides the configuration, templates and scenes
 * that a road needs, so it comes before Load.
 */
using Engine;
using Game.Client.Round;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Scenery;

namespace Tools.Levels;

/// <summary>Starts the engine with one road and nothing else of the game.</summary>
public static class Stage
{
    public static void Build()
    {
        Log.ToConsole = true;
        MainThread.Install();
        LayersConfig.Provide();
        RoundTemplates.Provide();
        ObstacleTemplates.Provide();
        SectorScenes.Register();
    }

    public static Scene Load(string road)
    {
        Task<Scene> loading = Scenes.Load(road);
        // No game loop runs here, so frames are played by hand until the scene is there.
        while (!loading.IsCompleted)
        {
            MainThread.WaitForBackground();
            GameLoop.Frame(1 / 60f);
        }
        // GetResult throws the loading's own exception, not an AggregateException around it.
        Scene scene = loading.GetAwaiter().GetResult();
        foreach (SceneObject root in scene.Roots)
            root.Get<SectorMeshRoad>()?.ResetRoadWidth();
        return scene;
    }
}
