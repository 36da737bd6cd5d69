using Engine;

namespace Game.Client.Round.Level;

/// <summary>Marks an obstacle's template.</summary>
public sealed class ObstacleBehaviour : Component;
