using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Level;
using Tests.Engine;

namespace Tests.Level;

/// <summary>Rides real levels: starts the game, enters a round, and moves the kart along the road.</summary>
public abstract class RoadTest : EngineTest
{
    protected RoundContext Round => (RoundContext)Application.Instance!.LocalContext;

    protected LevelModule Road => Round.Get<LevelModule>()!;

    protected KartBehaviour Kart => Round.Get<HeroModule>()!.Kart;

    protected void Ride(string level)
    {
        Until(GameEntry.Start(BuildEnvironment.Development));
        Until(Wait.Until(() => Application.Instance is { LocalContext: { IsLoaded: true } and not EntryContext }));
        Application.Instance!.GlobalContext.Get<RoundSwitchingModule>()!.LoadRound(level, false);
        Until(Wait.Until(() => Application.Instance.LocalContext is RoundContext { IsLoaded: true }));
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
}
