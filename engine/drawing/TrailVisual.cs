/*
 * Feeds the object's position and up direction to a Trail in the late update and submits the
 * ribbon when drawn; disabling empties it, so no old points remain.
 */
namespace Engine.Drawing;

/// <summary>A ribbon that its object draws behind itself.</summary>
public sealed class TrailVisual : WorldVisual
{
    public Trail Trail { get; set; } = new();

    public bool IsEmitting
    {
        get => Trail.IsEmitting;
        set => Trail.IsEmitting = value;
    }

    protected internal override void Draw(World3D world) => Trail.Submit(world);

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Trail.Clear();
    }

    protected internal override void OnLateUpdated()
    {
        // While time stands still, the ribbon neither grows nor fades.
        if (Time.Delta > 0)
            Trail.Move(Transform.Position, Transform.Up, Time.Delta);
    }
}
