using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>A truck with its engine running: all of it shakes, but the wheels stand.</summary>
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
