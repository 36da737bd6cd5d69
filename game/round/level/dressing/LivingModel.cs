/*
 * Finds the moving or shining parts of a model once, when it is built, and works out their poses
 * anew from the time at each draw. Submit has the shared buffer _parts filled with poses at rest,
 * Move alters single entries and adds glows to world.Soft, and the model is then drawn with the
 * result. Each draw reuses _parts, so one instance cannot be drawn from two threads at once.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Dressing;

/// <summary>A piece of scenery whose parts move by themselves, told by their names: wheels turn, flames flicker, lamps shine.</summary>
public sealed class LivingModel
{
    private const float LampsTo = 150;

    private static readonly Color LampLight = Color.Hex("FFC56A"), Fire = Color.Hex("FF9040"), SeaLight = Color.Hex("FFE9A0");

    private readonly Matrix4x4[] _parts;
    private readonly Motion[] _motions;

    public LivingModel(Model model)
    {
        Model = model;
        _parts = new Matrix4x4[model.PartCount];
        // For gives null for a node that does nothing, and OfType drops those, so plain models end
        // up with an empty array.
        _motions = [.. model.Nodes.Select((node, i) => For(node, model.RestOf(i))).OfType<Motion>()];
    }

    public Model Model { get; }

    public void Submit(World3D world, in Matrix4x4 place, in Look look, float time)
    {
        if (_motions.Length == 0)
        {
            world.Submit(Model, place, look);
            return;
        }
        // Must come before Move: Turn multiplies onto what is in _parts, and time is a total, so
        // without fresh poses the turns would pile up.
        Model.Rest(place, _parts);
        foreach (Motion motion in _motions)
            Move(world, motion, place, time);
        world.Submit(Model, _parts, look);
    }

    private void Move(World3D world, Motion motion, in Matrix4x4 place, float time)
    {
        Vector3 spot = (motion.Rest * place).Translation;
        switch (motion.Kind)
        {
            case MotionKind.Wheel:
                Turn(motion.Part, Matrix4x4.CreateRotationZ(time * 0.8f));
                break;
            case MotionKind.Dish:
                Turn(motion.Part, Matrix4x4.CreateRotationY(time * 0.6f));
                break;
            case MotionKind.Rocker:
                Turn(motion.Part, Matrix4x4.CreateRotationX(MathF.Sin(time * 1.4f) * 0.2f));
                break;
            case MotionKind.SeaLight:
                Turn(motion.Part, Matrix4x4.CreateRotationY(time));
                world.Soft.Halo(spot, 11, SeaLight.WithAlpha(0.75f), 1.6f);
                break;
            case MotionKind.Flame:
                // Two sines out of step keep the height between 0.78 and 1.22; the halo's strength
                // follows it.
                float height = 1 + 0.14f * MathF.Sin(time * 9) + 0.08f * MathF.Sin(time * 23);
                Turn(motion.Part, Matrix4x4.CreateScale(1, height, 1));
                world.Soft.Halo(spot + Vector3.UnitY * 2, 10, Fire.WithAlpha(0.6f * height), 1.5f);
                break;
            case MotionKind.Lamp when Vector3.DistanceSquared(spot, world.Camera.Eye) < LampsTo * LampsTo:
                world.Soft.Halo(spot, 2.2f, LampLight.WithAlpha(0.8f), 1.5f);
                // The pool of light lies below the lamp, at a height taken from the model's origin
                // and not from the lamp.
                Vector3 ground = spot with { Y = place.M42 - RoadDresser.GroundUp };
                world.Soft.Decal(ground, Vector3.UnitZ, Vector3.UnitY, new Vector2(6), LampLight.WithAlpha(0.5f), SoftShape.Halo, 1);
                break;
        }
    }

    private void Turn(int part, in Matrix4x4 by)
    {
        // A negative part has no pose to turn; its halo is drawn all the same.
        if (part >= 0)
            _parts[part] = by * _parts[part];
    }

    private static Motion? For(ModelNode node, Matrix4x4 rest)
    {
        // A beam resting at 20 becomes a SeaLight, one at 15 or lower a Rocker.
        MotionKind? kind = node.Name switch
        {
            "light" => MotionKind.Lamp,
            "wheel" => MotionKind.Wheel,
            "dish" => MotionKind.Dish,
            "beam" => rest.M42 > 15 ? MotionKind.SeaLight : MotionKind.Rocker,
            _ => node.Name.StartsWith("flame") ? MotionKind.Flame : null,
        };
        return kind is { } found ? new Motion(found, node.Part, rest) : null;
    }

    private enum MotionKind
    {
        Wheel,
        Dish,
        Rocker,
        SeaLight,
        Flame,
        Lamp,
    }

    private readonly record struct Motion(MotionKind Kind, int Part, Matrix4x4 Rest);
}
