using System.Numerics;
using Engine;

namespace Game.Client.Round.Culling;

/// <summary>An object that is switched off while the camera doesn't see it. Markers around it show how far it reaches.</summary>
public sealed class FrustumCullingObject : Component
{
    private Transform? _center;

    public Transform?[] Edges { get; set; } = new Transform?[4];

    /// <summary>Switches the parent object off instead of this one.</summary>
    public bool DisableParent { get; set; }

    public Transform? ParentTransform { get; set; }

    /// <summary>Whether the object is switched off because the camera doesn't see it.</summary>
    public bool TurnedOff { get; private set; }

    public Vector3 Center => (_center ?? Transform).Position;

    public IReadOnlyList<Transform?> GetEdges() => Edges;

    public void DisableObject()
    {
        if (!TurnedOff)
            Switch(false, "cull and disable parent but parent transform is empty. Please set a parent to complete the culling.");
    }

    public void EnableObject()
    {
        if (TurnedOff)
            Switch(true, "re-enable but parent transform property is empty. Please set a parent to complete the re-enabling.");
    }

    protected override void OnCreated() => _center = Edges.Length == 0 ? null : Edges[Math.Min(1, Edges.Length - 1)];

    private void Switch(bool isOn, string complaint)
    {
        TurnedOff = !isOn;
        if (DisableParent && !(ParentTransform?.Object).Exists())
            Log.Warning($"{Name} is set to {complaint}");
        SceneObject target = DisableParent && (ParentTransform?.Object).Exists() ? ParentTransform!.Object : Object;
        target.IsActive = isOn;
    }
}
