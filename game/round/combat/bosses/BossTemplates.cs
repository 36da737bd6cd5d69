/*
 * Assembles the scene objects of a boss fight in code: bosses, ability phases, thrown items, shots
 * and the coin rain. Provide gives BossRegistry tables of functions, one for each skin and each
 * listed ability, and a call to such a function builds a new object under the given parent.
 * MakeBoss turns an entry of Skins into a tree of objects, gathers the references to its parts in
 * BossMarkup and hands that to BossBehaviour. GetModelNames lists the models that these methods
 * load, so a model newly loaded here belongs in that list too.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Boss;

/// <summary>Builds the bosses, their attacks, and what they throw.</summary>
public static class BossTemplates
{
    private const string Folder = "bosses/", Coin = "pickups/coins_01";

    /// <summary>
    /// Holds flame_1 to flame_15, so the slice [4..11] in Skins gives flame_5 to flame_11. It has
    /// to stay above Skins: static fields are initialized from top to bottom, and Skins would
    /// otherwise slice a null array.
    /// </summary>
    private static readonly string[] AllFlames = [.. Enumerable.Range(1, 15).Select(i => $"flame_{i}")];

    /// <summary>
    /// For each boss: its model, the radii and the middle of its shield, and the parts it loses below two thirds and below one
    /// third of its health.
    /// </summary>
    private static readonly OrderedDictionary<BossSkinId, Skin> Skins = new()
    {
        [BossSkinId.BossSkinBuggy] = new("boss_skin_buggy", new(3.8f, 6.2f, 6.6f), new(0, 2.75f, 0.7f),
            new(["claw_left"], ["flame_1"]), new(["claw_right"], ["flame_2"])),
        [BossSkinId.BossSkinHotRoad] = new("boss_skin_hot_road", new(3.5f, 4.4f, 6.6f), new(0, 2, 0.4f),
            new([], AllFlames[4..11]), new([], AllFlames)),
        [BossSkinId.BossMiniRobber] = new("boss_mini_robber", new(3.1f, 4, 3.8f), new(0, 2.25f, 0),
            new([], ["flame_1"], "sack", 0.8f), new([], ["flame_2"], "sack", 0.725f)),
        [BossSkinId.BossMiniMechanic] = new("boss_mini_mechanic", new(3.4f, 4.9f, 4.6f), new(0, 1.5f, -0.3f),
            new(["arm_left"], []), new(["arm_right", "hook"], [])),
    };

    public static void Provide() => BossRegistry.Provide(static () => new BossRegistry
    {
        Bosses = new OrderedDictionary<BossSkinId, Func<SceneObject?, SceneObject>>(Skins.Select(skin =>
            KeyValuePair.Create(skin.Key, (Func<SceneObject?, SceneObject>)(parent => MakeBoss(parent, skin.Value))))),
        Abilities = new Dictionary<BossAbilityTypeId, Func<SceneObject?, SceneObject>>
        {
            [BossAbilityTypeId.DropMine] = Throwing<BossPhaseMine>(parent => MakeItem<BossPhaseDropItem>(parent, "mine")),
            [BossAbilityTypeId.DropPuddle] = Throwing<BossPhasePuddle>(parent => MakeItem<BossPhaseDropItem>(parent, "puddle")),
            [BossAbilityTypeId.DropObstacle] = Throwing<BossPhaseObstacle>(parent => MakeItem<BossPhaseObstacleItem>(parent, null)),
            [BossAbilityTypeId.Shoot] = Phase<BossPhaseShoot>(),
            [BossAbilityTypeId.ChangeOffset] = Phase<BossPhaseChangeOffset>(),
            [BossAbilityTypeId.ChangeLine] = Phase<BossPhaseChangeLine>(),
            [BossAbilityTypeId.Idle] = Phase<BossPhaseIdle>(),
            [BossAbilityTypeId.Shield] = Phase<BossPhaseShield>(),
        },
    });

    /// <summary>
    /// Throws for a skin that has no entry in Skins. The lookup runs at the call, while the names
    /// themselves are put together when the result is enumerated.
    /// </summary>
    public static IEnumerable<string> GetModelNames(BossSkinId skin)
    {
        string model = Skins[skin].Model;
        string[] names = [model, model + "_wreck", "boss_shot", "mine", "puddle", "shield_bubble", "shield_sphere"];
        // Coin already holds its whole path, so it is appended after the folder has been put
        // before the other names.
        return names.Select(name => Folder + name).Append(Coin);
    }

    public static BossPhaseShootItem MakeShot(SceneObject? parent)
    {
        var shot = new SceneObject("boss_shot", parent);
        shot.Add<BossShotVisual>(visual => visual.Model = ModelLibrary.Load(Folder + "boss_shot"));
        return shot.Add<BossPhaseShootItem>();
    }

    /// <summary>Created together with the boss, but not its child: coins still fall when the boss has been removed.</summary>
    public static CoinRain MakeCoins() => new SceneObject("coin_rain").Add<CoinRain>(rain => rain.Model = ModelLibrary.Load(Coin));

    /// <summary>
    /// The figure, wreck, shield, marker and vent hang below "build", while the turret, the
    /// abilities and the collider belong to the boss object itself. Moving or scaling "build" alone
    /// therefore changes the look but not the collider.
    /// </summary>
    private static SceneObject MakeBoss(SceneObject? parent, Skin skin)
    {
        string name = skin.Model;
        Model model = ModelLibrary.Load(Folder + name);
        var boss = new SceneObject(name, parent) { Layer = LayersConfig.EnemyCommon.Id };
        var build = new SceneObject("build", boss);
        var body = new SceneObject("body", build);
        BossFigure figure = body.Add<BossFigure>(figure =>
        {
            // BossFigure.OnCreated goes through Model.Nodes to collect the wheels, so the model
            // must be known by then.
            figure.Model = model;
            figure.Play("run");
        });
        var turret = new SceneObject("turret", boss);
        figure.Join("turret", turret.Transform);
        var wreck = new SceneObject("wreck", build);
        wreck.Add<Figure>(figure =>
        {
            figure.Model = ModelLibrary.Load(Folder + name + "_wreck");
            figure.Play("idle");
        });
        var shield = new SceneObject("shield", build) { Transform = { LocalPosition = skin.ShieldCentre } };
        // Inactive from the start, so no cross hairs show until the marker is switched on through
        // the markup.
        var marker = new SceneObject("marker", build) { IsActive = false };
        marker.Add<BossMarker>();
        var abilities = new SceneObject("abilities", boss);
        // The vent's height follows the model: one that is 4 metres high gets its vent at 1.8.
        var vent = new SceneObject("vent", build)
        {
            Transform = { LocalPosition = new Vector3(0, model.Size.Y * 0.45f, -0.8f), LocalRotation = Maths.Euler(-25, 0, 0) },
        };
        // Sits on the body because BossDebris.Lose starts its parts from its own transform, and
        // uses the same model so that part names mean the same in both.
        BossDebris scrap = body.Add<BossDebris>(scrap => scrap.Model = model);
        boss.Add<BossMarkup>(markup =>
        {
            markup.Build = build.Transform;
            markup.Figure = figure;
            markup.Wreck = wreck;
            markup.Marker = marker;
            markup.Abilities = abilities.Transform;
            (markup.WeaponBody, markup.WeaponMuzzle, markup.WeaponEjector) =
                (turret.Transform, figure.Mount("muzzle_1"), figure.Mount("ejector_1"));
            // Takes the muzzle from the markup, so the weapon's transforms must be assigned before
            // this.
            markup.Lights = body.Add<BossLights>(lights =>
            {
                (lights.Hand, lights.Muzzle) = (figure.Mount("throw_1"), markup.WeaponMuzzle);
                // Measured from the model's rear end: with Min.Z at -3 the light sits at -2.8.
                // BossLights mirrors X for the left light.
                lights.Tail = new Vector3(0.9f, 1.2f, model.Min.Z + 0.2f);
            });
            (markup.Scrap, markup.Vent, markup.Wear) = (scrap, vent.Transform, [skin.Hurt, skin.Wrecked]);
            // The centre is the midpoint of the model's bounds, as its origin need not be in the
            // middle: bounds from 0 to 4 in height give a centre at 2.
            markup.Collider = boss.Add<BoxCollider>(box => (box.Size, box.Center) = (model.Size, (model.Min + model.Max) / 2));
            markup.Shield = shield.Add<BossShieldVisual>(visual =>
            {
                (visual.Bubble, visual.Sphere) = (ModelLibrary.Load(Folder + "shield_bubble"), ModelLibrary.Load(Folder + "shield_sphere"));
                visual.Radii = skin.Shield;
            });
            markup.Engine = boss.Add<AudioSource>(source =>
            {
                // Loops at volume 0, so the engine stays silent until the volume is raised through
                // the markup.
                source.Clip = AudioRegistry.Instance.Get(AudioType.VehicleEngine02).AudioClip;
                (source.IsLooping, source.Volume) = (true, 0);
            });
        });
        // Comes last because it fetches the markup from the boss; any earlier, Get would find none
        // and the null would go unnoticed here.
        boss.Add<BossBehaviour>(behaviour => behaviour.Markup = boss.Get<BossMarkup>()!);
        return boss;
    }

    private static Func<SceneObject?, SceneObject> Phase<T>() where T : BossPhaseBase, new() => static parent =>
    {
        var phase = new SceneObject(typeof(T).Name, parent);
        phase.Add<T>();
        return phase;
    };

    /// <summary>
    /// Gives the phase a function instead of a finished item, so the phase can build as many items
    /// as it needs and choose their parent.
    /// </summary>
    private static Func<SceneObject?, SceneObject> Throwing<T>(Func<SceneObject, BossPhaseDropItem> item)
        where T : BossPhaseDropBase, new() => parent =>
    {
        var phase = new SceneObject(typeof(T).Name, parent);
        phase.Add<T>(throwing => throwing.TemplateItem = item);
        return phase;
    };

    /// <summary>
    /// Without a model the item is named "obstacle" and gets no ModelVisual, which leaves its look
    /// to the component T. The mark is made first, as a child of the item, so that T can be given
    /// it.
    /// </summary>
    private static T MakeItem<T>(SceneObject parent, string? model) where T : BossPhaseDropItem, new()
    {
        var item = new SceneObject(model ?? "obstacle", parent);
        if (model != null)
            item.Add<ModelVisual>(visual => visual.Model = ModelLibrary.Load(Folder + model));
        BossDropMark mark = new SceneObject("mark", item).Add<BossDropMark>();
        return item.Add<T>(drop => drop.Mark = mark);
    }

    /// <summary>What a boss's template is made from.</summary>
    private sealed record Skin(string Model, Vector3 Shield, Vector3 ShieldCentre, BossDamageStage Hurt, BossDamageStage Wrecked);
}
