using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Tools;

/// <summary>Places for a group of enemies.</summary>
public abstract class EnemyGroup : Component
{
    /// <summary>Drawn anew each time.</summary>
    public abstract IReadOnlyList<Vector3> GetPoints();
}
