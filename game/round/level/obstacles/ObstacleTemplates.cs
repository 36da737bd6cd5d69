/*
 * Turns tables of model names into the templates from which obstacles are created, and hands them
 * to RoundObstaclesRegistry. A template holds a delegate, so models are loaded and objects
 * assembled when an obstacle is created, not when the tables are read. The static builder makes a
 * root object with a "visual" child and picks colliders, lamps and road paint by the code from the
 * sector's mask. The special builders make puddles, mines and explosions, whose size is set later
 * through their behaviour.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>Builds the obstacles from their models. Each stands in the middle of its lanes and faces along the road.</summary>
public static class ObstacleTemplates
{
    /// <summary>
    /// Put before the names both in ModelNames and in the Load calls, so that what is listed for
    /// loading before the ride matches what the builders ask for.
    /// </summary>
    private const string Folder = "obstacles/";

    /// <summary>Where a ramp begins and ends, how wide and how high it is, in metres. All ramps share this surface.</summary>
    private const float RampFrom = -3.4f, RampTo = 3.1f, RampHalfWidth = 2.2f, RampHeight = 2.05f;

    /// <summary>Metres from the middle of the kart, where it feels obstacles, to its bumper.</summary>
    private const float Bumper = 1.6f;

    /// <summary>
    /// Metres before the obstacle at which the farthest arrow lies; the other two follow 2.6 m
    /// apart, so a gate has them at 20, 17.4 and 14.8. A value above zero also makes RoadWarning
    /// draw arrows in place of the red field.
    /// </summary>
    private const float GateArrows = 20, RampArrows = 13;

    /// <summary>
    /// Keys must be names in ObstacleStaticId, because GetStaticObstacle throws on others. Where a
    /// key lists several models, one is picked at random for each match.
    /// </summary>
    private static readonly Dictionary<string, string[]> Models = new()
    {
        ["XX"] = ["solid_wide_concrete", "solid_wide_beams", "solid_wide_lorry"],
        ["xx"] = ["break_wide_planks", "break_wide_crates", "break_wide_tyres"],
        ["X"] = ["solid_concrete", "solid_beams", "solid_scrap"],
        ["x"] = ["break_planks", "break_crates", "break_barrels"],
        ["R"] = ["ramp_solid_steel", "ramp_solid_lorry"],
        ["r"] = ["ramp_break_planks", "ramp_break_wreck"],
        ["O"] = ["tunnel_wide_steel", "tunnel_wide_ribs"],
        ["G"] = ["hole_fresh", "hole_planks"],
    };

    /// <summary>
    /// Only adds these models to ModelNames, giving 23 with the 20 above. The explosion is absent
    /// because it loads no model.
    /// </summary>
    private static readonly string[] Lying = ["wet_puddle", "wet_puddle_simple", "mine"];

    public static void Provide() => RoundObstaclesRegistry.Provide(() => new RoundObstaclesRegistry
    {
        Obstacles = Models.ToDictionary(entry => entry.Key, entry => entry.Value.Select(model => MakeStatic(entry.Key, model)).ToList()),
        Specials = new Dictionary<ObstacleSpecialId, NamedTemplate>
        {
            [ObstacleSpecialId.WetPuddle] = new("wet_puddle", parent => MakePuddle(parent, "wet_puddle", RoadEffects.GreenSplash, 0.8f)),
            [ObstacleSpecialId.WetPuddleSimple] = new("wet_puddle_simple",
                parent => MakePuddle(parent, "wet_puddle_simple", RoadEffects.VioletSplash, 0.9f)),
            [ObstacleSpecialId.Mine] = new("mine", MakeMine),
            [ObstacleSpecialId.Explosion] = new("explosion", MakeExplosion),
        },
        ModelNames = [.. Models.Values.SelectMany(names => names).Concat(Lying).Select(name => Folder + name)],
    });

    private static NamedTemplate MakeStatic(string code, string modelName) => new(modelName, parent =>
    {
        var thing = new SceneObject(modelName, parent);
        thing.Add<ObstacleBehaviour>();
        Model model = ModelLibrary.Load(Folder + modelName);
        var shown = new SceneObject("visual", thing);
        ObstacleVisual visual = shown.Add<ObstacleVisual>(part => part.Model = model);
        // Creates the lamp objects that GetLamps later finds by name, so it must follow the
        // setting of Model and precede AddLights and AddRamp, which would otherwise get empty
        // arrays.
        visual.AddLamps();
        switch (code)
        {
            case "G":
                AddLights(visual);
                Warn(shown, model);
                AddHole(thing, shown);
                break;
            // A gate gets no collider here, only arrows that lead the kart through.
            case "O":
                visual.IsGate = true;
                AddLights(visual);
                shown.Add<RoadWarning>(arrows => arrows.ArrowsFrom = GateArrows);
                break;
            case "R" or "r":
                AddRamp(visual);
                // With these numbers the box spans heights -0.6 to -0.2 and ends flush with the
                // ramp's high end, from 2.6 to 3.1 along the road.
                AddBreaking(thing, shown, model, new Vector3(0, -0.4f, RampTo - 0.25f), new Vector3(RampHalfWidth * 2, 0.4f, 0.5f));
                break;
            default:
                // The case of the letter decides: "X" and "XX" get lights and a red warning, "x"
                // and "xx" only the breakable box.
                if (char.IsUpper(code[0]))
                {
                    AddLights(visual);
                    Warn(shown, model);
                }
                // The kart feels obstacles around its middle, so the box reaches towards the kart by the length of its front.
                Vector3 middle = (model.Min + model.Max) / 2 - Maths.Forward * (Bumper / 2);
                // Moving the centre back by half the added length keeps the far face in place: a
                // model from -1 to 1 along the road gets a box from -2.6 to 1.
                AddBreaking(thing, shown, model, middle, model.Size + Maths.Forward * Bumper);
                break;
        }
        return thing;
    });

    /// <summary>Everything that the kart can hit head-on must be able to break; otherwise the kart would be stuck.</summary>
    private static void AddBreaking(SceneObject thing, SceneObject shown, Model model, Vector3 center, Vector3 size)
    {
        thing.Layer = LayersConfig.ObstacleDestroyable.Id;
        thing.Add<BoxCollider>(box =>
        {
            box.Center = center;
            box.Size = size;
        });
        thing.Add<ObstacleDestroyable>(obstacle =>
        {
            obstacle.Visual = shown;
            obstacle.Particles = new SceneObject("pieces", thing).Add<ObstacleBreaking>(pieces => pieces.Model = model);
        });
    }

    /// <summary>
    /// A ramp is only a surface without sides, so that the kart can't get caught on it. A kart below it breaks it: that box lies
    /// too deep to be touched from above.
    /// </summary>
    private static void AddRamp(ObstacleVisual visual)
    {
        // Needs its own object, since the root's layer is already used for the breakable box.
        var surface = new SceneObject("surface", visual.Object) { Layer = LayersConfig.Ramp.Id };
        // Both triangles share the diagonal from corner 0 to 2 and run the same way round, so they
        // face the same side. The slope climbs 2.05 m over 6.5 m, about 17 degrees.
        surface.Add<MeshCollider>(mesh => mesh.SetMesh(
            [
                new Vector3(-RampHalfWidth, 0, RampFrom), new Vector3(RampHalfWidth, 0, RampFrom),
                new Vector3(RampHalfWidth, RampHeight, RampTo), new Vector3(-RampHalfWidth, RampHeight, RampTo),
            ],
            [0, 3, 2, 0, 2, 1]));
        visual.Object.Add<RoadWarning>(arrows => arrows.ArrowsFrom = RampArrows);
        visual.Object.Add<ObstacleAnimationRamp>(lamps =>
        {
            lamps.StateOff = visual.GetLamps("off");
            lamps.StateOn = visual.GetLamps("on");
        });
    }

    private static void AddHole(SceneObject thing, SceneObject shown)
    {
        thing.Layer = LayersConfig.Obstacle.Id;
        thing.Add<BoxCollider>(box =>
        {
            // A trigger reports the kart without stopping it.
            box.IsTrigger = true;
            box.Center = new Vector3(0, 0.4f, 0);
            box.Size = new Vector3(2.2f, 0.8f, 3);
        });
        thing.Add<ObstacleHole>(hole => hole.Visual = shown);
    }

    private static void AddLights(ObstacleVisual visual) => visual.Object.Add<ObstacleAnimationLight>(lamps =>
    {
        lamps.StateOff = visual.GetLamps("off");
        lamps.StateOn = visual.GetLamps("on");
        lamps.StateLight = visual.GetLamps("light");
        lamps.TimerSwitch = 0.22f;
    });

    /// <summary>
    /// Models wider than 7 m get paint 9.6 m across; at exactly 7 m it is still 4.6.
    /// </summary>
    private static void Warn(SceneObject shown, Model model) =>
        shown.Add<RoadWarning>(warning => warning.Width = model.Size.X > 7 ? 9.6f : 4.6f);

    private static SceneObject MakePuddle(SceneObject? parent, string modelName, ParticleEffect splash, float splashScale)
    {
        var puddle = new SceneObject(modelName, parent);
        Model model = ModelLibrary.Load(Folder + modelName);
        SceneObject body = AddModel(puddle, model);
        puddle.Add<ObstacleWetPuddle>(behaviour =>
        {
            // Customize divides the wanted radius by this, so the model needs a width above zero.
            // A model 3 m wide gives 1.5, and a puddle of radius 3 is then drawn at twice the
            // size.
            behaviour.DefaultRadius = model.Size.X / 2;
            behaviour.Body = body.Transform;
            behaviour.Splash = splash;
            behaviour.SplashScale = splashScale;
        });
        return puddle;
    }

    private static SceneObject MakeMine(SceneObject? parent)
    {
        var mine = new SceneObject("mine", parent);
        Model model = ModelLibrary.Load(Folder + "mine");
        var body = new SceneObject("body", mine);
        ObstacleVisual visual = body.Add<ObstacleVisual>(part => part.Model = model);
        visual.AddLamps();
        AddLights(visual);
        mine.Add<ObstacleMine>(behaviour =>
        {
            // Fixed here, not measured from the model as for puddles, so a new mine model doesn't
            // change it.
            behaviour.DefaultRadius = 2.4f;
            behaviour.Body = body.Transform;
            behaviour.Ring = body.Add<DangerRing>();
        });
        return mine;
    }

    private static SceneObject MakeExplosion(SceneObject? parent)
    {
        var explosion = new SceneObject("explosion", parent);
        explosion.Add<ObstacleExplosion>(behaviour => behaviour.Mark = explosion.Add<BlastMark>());
        return explosion;
    }

    private static SceneObject AddModel(SceneObject parent, Model model)
    {
        var body = new SceneObject("body", parent);
        body.Add<ModelVisual>(visual => visual.Model = model);
        return body;
    }
}
