using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>A mount for a grenade launcher on a kart. It is invisible until the kart has that ability.</summary>
public sealed class AbilityGrenadeEjector : Component
{
    private SceneObject? _launcher;
    private Transform _muzzle = null!;

    public Vector3 EjectorPosition => _muzzle.Position;

    public void SetEnabled(bool value)
    {
        if (value)
            _launcher ??= Make();
        if (_launcher != null)
            _launcher.IsActive = value;
    }

    /// <summary>Turns the launcher towards a place, only about its upright axis: the tube always points up.</summary>
    public void LookAt(Vector3 position)
    {
        Vector3 way = Transform.InverseTransformPoint(position) with { Y = 0 };
        if (_launcher != null && way != Vector3.Zero)
            _launcher.Transform.LocalRotation = Maths.LookRotation(way);
    }

    private SceneObject Make() => Template.Make(() =>
    {
        Model model = ModelLibrary.Load("weapons/grenade_launcher");
        var launcher = new SceneObject("grenade_launcher", Object);
        launcher.Add<ModelVisual>(visual => visual.Model = model);
        Vector3 muzzle = model.RestOf(model.Find("muzzle")).Translation;
        _muzzle = new SceneObject("muzzle", launcher) { Transform = { LocalPosition = muzzle } }.Transform;
        return launcher;
    });
}
