using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Dressing;

/// <summary>
/// All scenery of a piece of road, ready to be drawn: hundreds of things without an object each. Wheels turn, flames flicker,
/// lamps shine, and what spans the road fades before it gets between the player and his kart.
/// </summary>
public sealed class DressedStretch
{
    /// <summary>Metres from the eye at which things over the road have gone, and begin to go.</summary>
    private const float Gone = 26, Going = 40;

    private readonly List<Thing> _things = [];

    /// <param name="road">The road's points in the space in which the stretch will be placed.</param>
    public DressedStretch(IEnumerable<DressedThing> things, RoadPoint road)
    {
        foreach (DressedThing thing in things)
        {
            Model model = ModelLibrary.Load(thing.Model);
            bool isOverRoad = thing.Across == 0 && model.Size.Y > 5;
            Look look = Look.Plain with { Shadow = thing.ThrowsShadow ? Shadow.Paint : Shadow.None, Detail = Detail.Scenery };
            _things.Add(new Thing(new LivingModel(model), thing.Place(road), look, isOverRoad));
        }
    }

    public int Count => _things.Count;

    /// <param name="place">Where the stretch lies.</param>
    /// <param name="time">Seconds; stands still with the game.</param>
    public void Submit(World3D world, in Matrix4x4 place, float time)
    {
        for (int i = 0; i < _things.Count; i++)
        {
            Thing thing = _things[i];
            Matrix4x4 at = thing.Place * place;
            Look look = thing.Look;
            if (thing.IsOverRoad)
            {
                float distance = Vector3.Dot(at.Translation - world.Camera.Eye, world.Camera.Forward);
                look = look with { Tint = look.Tint.WithAlpha(Maths.Clamp01((distance - Gone) / (Going - Gone))) };
            }
            thing.Model.Submit(world, at, look, time + i);
        }
    }

    private readonly record struct Thing(LivingModel Model, Matrix4x4 Place, Look Look, bool IsOverRoad);
}
