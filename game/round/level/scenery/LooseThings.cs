/*
 * Puts breakable props along both edges of a piece of road. The constructor builds them once from
 * models of the theme; an unknown theme leaves the list empty, and Place then does nothing. Each
 * call of Place draws new spots and, through SetPlace, also restores props that have been hit.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>Barrels and the like at the edges of a piece of road, for whoever cuts a bend too close.</summary>
public sealed class LooseThings
{
    private const int Count = 10;

    /// <summary>Metres from the road's edge: a kart that drives in the middle of its lane passes them.</summary>
    private const float FromEdge = 0.2f;

    private const float FlightTime = 1.2f;

    private static readonly Dictionary<string, string[]> Models = new()
    {
        ["desert"] = ["barrel_red", "barrel_teal", "crates"],
        ["frost"] = ["barrel_red", "barrel_amber", "tyres"],
        ["night"] = ["barrel_pink", "barrel_acid", "tyres"],
    };

    private readonly List<ElementDestroyBehaviour> _things = [];

    public LooseThings(string theme, SceneObject parent)
    {
        if (!Models.TryGetValue(theme, out string[]? models))
            return;
        for (int i = 0; i < Count; i++)
        {
            Model model = ModelLibrary.Load($"{theme}/{Chance.Show.Pick(models)}");
            _things.Add(Template.Make(() => Make(parent, model)));
        }
    }

    /// <summary>Each use of the road has another width.</summary>
    public void Place(SectorBehaviour sector, LevelModule level)
    {
        for (int i = 0; i < _things.Count; i++)
        {
            // Each thing has its own slice of the length, so they spread out: of ten, number 3
            // lands between 0.31 and 0.39. Lanes are counted from their middles, so the edges are
            // at -0.5 and Lines - 0.5, and the distance in metres is divided by the lane width.
            // With three lanes of 4 m, the line is -0.45 or 2.45.
            float time = (i + Chance.Show.Range(0.1f, 0.9f)) / _things.Count, line = Chance.Show.Value < 0.5f
                ? -0.5f + FromEdge / sector.LineWidth
                : sector.Lines - 0.5f - FromEdge / sector.LineWidth;
            (Vector3 position, Quaternion rotation) = level.GetLinePosition(line, time, sector, true);
            Transform parent = _things[i].Transform.Parent!;
            // SetPlace expects a pose relative to the parent, so the world pose is converted; a
            // restored thing then still fits if the road has moved.
            _things[i].SetPlace(parent.InverseTransformPoint(position), Quaternion.Inverse(parent.Rotation) * rotation);
        }
    }

    private static ElementDestroyBehaviour Make(SceneObject parent, Model model)
    {
        var thing = new SceneObject("loose", parent);
        var sparks = new SceneObject("effect", thing);
        return thing.Add<ElementDestroyBehaviour>(element =>
        {
            // The wait for the return starts only when the piece disappears; with the default
            // TimeRestore of 5 it is back about 6.2 s after the hit.
            element.TimeDisable = FlightTime;
            element.Rigidbody = thing.Add<RigidBody>(body =>
            {
                // Holds the thing still until Handle releases it, and is the state to which
                // Restore returns it.
                body.IsKinematic = true;
                body.Mass = 8;
            });
            element.Collider = thing.Add<BoxCollider>(box => (box.Center, box.Size) = ((model.Min + model.Max) / 2, model.Size * 0.9f));
            element.Renderer = thing.Add<ModelVisual>(visual => visual.Model = model);
            element.Particles = sparks.Add<ParticlesVisual>(particles => particles.Effect = Effects.Effects.Sparks);
        });
    }
}
