using Core.Client.Context;
using Engine;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Round;
using Tests.Engine;

namespace Tests.App;

public class ContextSwitchTests : EngineTest
{
    private static IApplication Game => Application.Instance!;

    [Fact]
    public void TheGameStartsRidesAndComesBack()
    {
        Until(GameEntry.Start(BuildEnvironment.Development));
        Reach<LobbyContext>("scene_lobby");

        Game.GlobalContext.Get<RoundSwitchingModule>()!.LoadRound("level_01", false);
        Reach<RoundContext>("scene_round");

        Game.GlobalContext.Get<LobbySwitchingModule>()!.LoadLobby();
        Reach<LobbyContext>("scene_lobby");
        Assert.Single(Scenes.Loaded); // nothing of the road is left

        AppEvents.Quit();
        Until(Wait.Until(() => !AppEvents.IsEndHeld));
        Assert.Null(Application.Instance);
        Assert.Empty(Exceptions);
    }

    private void Reach<T>(string scene)
    {
        Until(Wait.Until(() => Game.LocalContext is T { } && Game.LocalContext.IsLoaded));
        Assert.Equal(scene, Scenes.Loaded[0].Name);
    }
}
