using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Tools;

/// <summary>Calculates places for a group of enemies.</summary>
public abstract class EnemyGroup : Component
{
    /// <summary>The places. Random ones differ with each call.</summary>
    public abstract IReadOnlyList<Vector3> GetPoints();
}
