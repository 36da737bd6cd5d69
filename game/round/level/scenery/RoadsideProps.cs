/*
 * Makes a fixed set of loose models and heaps once and reuses them for the road's edges. The
 * constructor builds them under one parent, each with a random model from the landscape's loose
 * things. Place then gives each one a new random spot, which the level works out from a lane
 * number and a share of the sector between 0 and 1. It can be called again for another sector,
 * because it only moves and resets what already exists.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level.Dressing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>Barrels and the like at the edges of a sector's road, which the kart scatters when it cuts a bend.</summary>
public sealed class RoadsideProps
{
    private const int Count = 10;
    private const int HeapCount = 2;

    /// <summary>Metres from the road's edge. A kart in the middle of its lane doesn't touch them.</summary>
    private const float FromEdge = 0.2f;
    /// <summary>
    /// Distances count inwards from the road's edge, so the minus sign puts a heap's middle 0.6 m
    /// outside the road, while FromEdge puts a single thing 0.2 m inside it.
    /// </summary>
    private const float HeapFromEdge = -0.6f;

    private const float FlightTime = 1.2f;

    private readonly List<ElementDestroyBehaviour> _things = [];
    private readonly List<DecorationDestroyable> _heaps = [];

    public RoadsideProps(Landscape landscape, SceneObject parent)
    {
        for (int i = 0; i < Count; i++)
            _things.Add(Template.Make(() => Make(parent, PickModel())));
        // The model is picked once for each heap, so its three items look the same.
        for (int i = 0; i < HeapCount; i++)
            _heaps.Add(Template.Make(() => MakeHeap(parent, PickModel())));

        Model PickModel() => ModelLibrary.Load($"{landscape.Name}/{Chance.Show.Pick(landscape.LooseThings)}");
    }

    /// <summary>Moves them to the edges of the road, whose width differs with each use.</summary>
    public void Place(SectorBehaviour sector, LevelModule level)
    {
        for (int i = 0; i < _things.Count; i++)
        {
            (Vector3 position, Quaternion rotation) = PickPlace(i, _things.Count, FromEdge);
            Transform parent = _things[i].Transform.Parent!;
            // SetPlace gets the pose in the parent's space, so the position and rotation are
            // converted first. Heaps get theirs unconverted through SetPose.
            _things[i].SetPlace(parent.InverseTransformPoint(position), Quaternion.Inverse(parent.Rotation) * rotation);
        }
        for (int i = 0; i < _heaps.Count; i++)
        {
            (Vector3 position, Quaternion rotation) = PickPlace(i, _heaps.Count, HeapFromEdge);
            _heaps[i].Transform.SetPose(position, rotation);
            _heaps[i].Reset();
        }

        (Vector3, Quaternion) PickPlace(int index, int count, float fromEdge)
        {
            // Each thing has its own slot of the sector and keeps a tenth of it free at both ends,
            // so neighbours can't meet: number 3 of 10 lands between 0.31 and 0.39. Whole line
            // numbers are the middles of lanes, so the edges are at -0.5 and Lines - 0.5. With 3
            // lanes of 5 m, 0.2 m from the edge is line -0.46 or 2.46.
            float time = (index + Chance.Show.Range(0.1f, 0.9f)) / count, line = Chance.Show.Value < 0.5f
                ? -0.5f + fromEdge / sector.LineWidth
                : sector.Lines - 0.5f - fromEdge / sector.LineWidth;
            return level.GetLinePosition(line, time, sector, true);
        }
    }

    private static ElementDestroyBehaviour Make(SceneObject parent, Model model)
    {
        var thing = new SceneObject("loose", parent);
        var sparks = new SceneObject("effect", thing);
        return thing.Add<ElementDestroyBehaviour>(element =>
        {
            element.TimeDisable = FlightTime;
            thing.Add<RigidBody>(body =>
            {
                body.IsKinematic = true;
                body.Mass = 8;
            });
            // The box is centred on the model's bounds, as its origin may lie elsewhere, and is a
            // tenth smaller than the model along each axis.
            thing.Add<BoxCollider>(box => (box.Center, box.Size) = ((model.Min + model.Max) / 2, model.Size * 0.9f));
            element.Renderer = thing.Add<ModelVisual>(visual => visual.Model = model);
            element.Particles = sparks.Add<ParticlesVisual>(particles => particles.Effect = RoadEffects.Scatter);
        });
    }

    /// <summary>A pile of three: two below, one on top.</summary>
    private static DecorationDestroyable MakeHeap(SceneObject parent, Model model)
    {
        var heap = new SceneObject("heap", parent);
        // Two lower items side by side reach one model width to each side, which is also the
        // trigger's radius.
        heap.Add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, model.Size.X));
        foreach (Vector3 place in (ReadOnlySpan<Vector3>)[new(-0.5f, 0, 0), new(0.5f, 0, 0), new(0, 1, 0)])
        {
            // Offsets are in model sizes: a model 1 m wide and 1.2 m high gives items at x -0.5
            // and 0.5 and a third at height 1.2.
            var item = new SceneObject("item", heap) { Transform = { LocalPosition = place * model.Size } };
            item.Add<RigidBody>(body => body.IsKinematic = true);
            item.Add<BoxCollider>(box => (box.Center, box.Size) = ((model.Min + model.Max) / 2, model.Size * 0.9f));
            item.Add<ModelVisual>(visual => visual.Model = model);
        }
        return heap.Add<DecorationDestroyable>();
    }
}
