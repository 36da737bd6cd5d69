using System.Numerics;
using Core.Client.UI;
using Engine;
using Game.Client;
using Game.Client.Level;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.Round.Level;
using Game.Client.UI;
using Tests.App;

namespace Tests.Level;

/// <summary>Base of tests that need a road: starts a ride and moves the kart along it.</summary>
public abstract class RoadTest : GameTest
{
    protected static RoundContext Round => (RoundContext)Application.Instance!.LocalContext;

    /// <summary>Whether the wheels of fortune appear, which pause the ride.</summary>
    protected bool HasWheels { get; set; }

    /// <summary>Whether the kart gains levels, each of which pauses the ride for a choice.</summary>
    protected bool HasExperience { get; set; } = true;

    protected static LevelModule Road => Round.Get<LevelModule>()!;

    protected static KartBehaviour Kart => Round.Get<HeroModule>()!.Kart;

    protected void Ride(string level)
    {
        Start();
        DebugSettings.Instance.IsRouletteDisabled = !HasWheels;
        DebugSettings.Instance.IsExperienceDisabled = !HasExperience;
        Application.Instance!.GlobalContext.Get<RoundSwitchingModule>()!.LoadRound(level, false);
        Until(Wait.Until(() => Application.Instance.LocalContext is RoundContext { IsLoaded: true }));
        UntilTrue(() => !GlobalUI.IsWindowOpened<LoadingRoundWindow>()); // it blocks all touches
        // The version for players always shows the wheel before the ride, so it has to be closed here.
        if (!HasWheels && Round.Get<UIModule>()!.IsWindowOpened<RoundLotteryWindow>())
            Round.Get<UIModule>()!.DirectlyHide<RoundLotteryWindow>();
    }

    /// <summary>Starts a ride on a level made of these scenes, each with a boss or without one.</summary>
    protected void Ride(params (string Scene, string Boss)[] sectors) =>
        Ride([.. sectors.Select(sector => new LevelConfig { SceneName = sector.Scene, BossId = sector.Boss })]);

    /// <summary>Starts a ride on a level made of these sectors. Without a scene they are straight roads through the desert.</summary>
    protected void Ride(params LevelConfig[] sectors)
    {
        Start();
        foreach (LevelConfig sector in sectors)
        {
            sector.LevelId = "test";
            sector.SceneName = string.IsNullOrEmpty(sector.SceneName) ? "sector_desert_straight" : sector.SceneName;
            sector.RoadPresetId = "road_desert_3";
        }
        Application.Instance!.GlobalContext.GetLevelConfigStorage().Replace("test", [.. sectors]);
        Ride("test");
    }

    protected void Leave()
    {
        Application.Instance!.GlobalContext.Get<LobbySwitchingModule>()!.LoadLobby();
        Until(Wait.Until(() => Application.Instance.LocalContext is LobbyContext { IsLoaded: true }));
    }

    /// <summary>Moves the kart further along the road, one frame at a time.</summary>
    protected void Drive(float distance, float speed = 50)
    {
        for (float step = speed / 60; distance > 0; distance -= step)
        {
            Vector3 next = Road.GetNextPositionOffset(step, isCast: false);
            Kart.Transform.SetPose(next, Road.PlayerData.Rotation);
            Road.UpdatePlayersSector();
            Frames();
        }
    }

    private void Start()
    {
        if (Application.Instance == null)
            StartInLobby();
        Until(Wait.Until(() => Application.Instance is { LocalContext: { IsLoaded: true } and not EntryContext }));
    }
}
