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

/// <summary>Rides levels: starts the game, enters a round, and moves the kart along the road.</summary>
public abstract class RoadTest : GameTest
{
    protected static RoundContext Round => (RoundContext)Application.Instance!.LocalContext;

    /// <summary>Whether the ride has its wheels of fortune, which stop it.</summary>
    protected bool HasWheels { get; set; }

    /// <summary>Each level gained stops the ride for a choice.</summary>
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
        UntilTrue(() => !GlobalUI.IsWindowOpened<LoadingRoundWindow>()); // it catches every finger
        // What players get cannot do without.
        if (!HasWheels && Round.Get<UIModule>()!.IsWindowOpened<RoundLotteryWindow>())
            Round.Get<UIModule>()!.DirectlyHide<RoundLotteryWindow>();
    }

    /// <summary>A level of our own: scenes, and the bosses who live there.</summary>
    protected void Ride(params (string Scene, string Boss)[] sectors) =>
        Ride([.. sectors.Select(sector => new LevelConfig { SceneName = sector.Scene, BossId = sector.Boss })]);

    /// <summary>A level of our own; its road is a straight one through the desert unless told otherwise.</summary>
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

    /// <summary>Puts the kart so many metres further along the road, a frame at a time.</summary>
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
