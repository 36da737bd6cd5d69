using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Puts the kart back onto the road when it has fallen through it.</summary>
public sealed class KartValidator : KartElement
{
    private const float FallingThreshold = 1;

    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    private KartBehaviour _kart = null!;

    public override void Setup(IClientContext context, KartBehaviour behaviour) => _kart = behaviour;

    /// <summary>A wreck isn't put back: it may have fallen into a hole.</summary>
    public void SimulateFixed(float dt)
    {
        if (!_liveModule.IsStarted || !_liveModule.IsAlive || GetRoad().Y - _kart.Transform.Position.Y <= FallingThreshold)
            return;
        Log.Error("kart is above the road, restoring");
        Validate();
    }

    public void Validate()
    {
        (Vector3 position, Quaternion rotation, _) = _levelModule.GetClosestCombinedData(_kart.Transform.Position);
        float farAway = (_levelModule.CurrentSector?.RoadFullWidth ?? 0) * 2;
        if (Vector3.Distance(position, _kart.Transform.Position) > farAway)
            _kart.Place(position, rotation);
        else
            _kart.Place(GetRoad(), _kart.Transform.Rotation);
    }

    /// <summary>The road's surface at the kart; where there is no road, the closest place on its path.</summary>
    private Vector3 GetRoad()
    {
        Vector3 road = SectorRoadTool.GetRoadRaycast(_kart.Transform.Position);
        return Maths.Approximately(road, Vector3.Zero) ? _levelModule.GetClosestCombinedData(_kart.Transform.Position).position : road;
    }
}
