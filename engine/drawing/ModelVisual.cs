namespace Engine.Drawing;

/// <summary>Shows a model in its rest pose where its object is.</summary>
public sealed class ModelVisual : WorldVisual
{
    public Model? Model { get; set; }

    public Look Look { get; set; } = Look.Plain;

    protected internal override void Draw(World3D world)
    {
        if (Model != null)
            world.Submit(Model, Transform.World, Look);
    }
}
