using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>A parked truck with its engine running: it shakes, but the wheels stand still.</summary>
public sealed class EnemyVehicleFigure : Figure
{
    protected override void Adjust(Pose pose)
    {
        for (int i = 0; i < Model.Nodes.Count; i++)
        {
            if (Model.Nodes[i].Name.StartsWith("wheel_", StringComparison.Ordinal))
                pose.Rotations[i] = Model.Nodes[i].Rotation;
        }
    }
}
