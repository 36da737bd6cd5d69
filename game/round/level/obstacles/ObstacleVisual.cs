using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>Draws an obstacle's model. Child objects, one for each lamp, say which lamps are lit.</summary>
public sealed class ObstacleVisual : WorldVisual
{
    private const float LightRadius = 2;

    private static readonly Color Light = RideColors.Amber;

    private readonly List<(int part, SceneObject lamp)> _lamps = [];
    private readonly List<SceneObject> _lights = [];
    private Matrix4x4[] _parts = [];

    public Model Model { get; set; } = null!;

    /// <summary>A gate fades while the kart is below it, because its roof would hide the kart.</summary>
    public bool IsGate { get; set; }

    public SceneObject[] GetLamps(string state) =>
        [.. Object.Children
            .Where(lamp => lamp.Name.StartsWith($"lamp_{state}_", StringComparison.Ordinal))
            .OrderBy(lamp => lamp.Name, StringComparer.Ordinal)];

    /// <summary>Creates a child object for each lamp of the model.</summary>
    public void AddLamps()
    {
        _parts = new Matrix4x4[Model.PartCount];
        for (int i = 0; i < Model.Nodes.Count; i++)
        {
            ModelNode node = Model.Nodes[i];
            if (!node.Name.StartsWith("lamp_", StringComparison.Ordinal))
                continue;
            var lamp = new SceneObject(node.Name, Object);
            lamp.Transform.LocalPosition = Model.RestOf(i).Translation;
            if (node.Part >= 0)
                _lamps.Add((node.Part, lamp));
            else
                _lights.Add(lamp);
        }
    }

    protected override void Draw(World3D world)
    {
        Model.Rest(Transform.World, _parts);
        foreach ((int part, SceneObject lamp) in _lamps)
        {
            if (!lamp.IsActive)
                _parts[part] = Matrix4x4.CreateScale(0);
        }
        world.Submit(Model, _parts, IsGate ? Look.Plain with { Tint = Color.White.WithAlpha(Opacity(world)) } : Look.Plain);
        foreach (SceneObject light in _lights)
        {
            if (light.IsActive)
                world.Soft.Halo(light.Transform.Position, LightRadius, Light);
        }
    }

    /// <summary>How opaque a gate is, by its distance from the camera; the kart is about 20 m ahead of the camera.</summary>
    private float Opacity(World3D world)
    {
        const float kartAhead = 20;
        float ahead = Vector3.Dot(Transform.Position - world.Camera.Eye, (world.Camera.Forward with { Y = 0 }).Normalized()) - kartAhead;
        float shown = ahead > 0 ? Maths.InverseLerp(17, 26, ahead) : Maths.InverseLerp(-22, -28, ahead);
        return Maths.Lerp(0.2f, 1, shown);
    }
}
