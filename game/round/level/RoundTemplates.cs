/*
 * Fills the round's template registry with factories for pickups, the finish arch and the sector
 * debug objects, and with the list of road textures. Each factory builds fresh scene objects and
 * connects their components itself. The real pickups share one generic builder, while the fake gem
 * has its own, which adds no collider.
 */
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Round.Level;

/// <summary>Registers everything that the round makes pickups and signs from.</summary>
public static class RoundTemplates
{
    /// <summary>
    /// GetRoadTexture uses a road preset's style as an index into RoadTextures: landscape n,
    /// counted from 0, owns styles 2n and 2n + 1, so the third one owns 4 and 5. A landscape
    /// inserted in the middle would shift the styles of those after it.
    /// </summary>
    public static void Provide() => RoundTemplatesRegistry.Provide(() => new RoundTemplatesRegistry
    {
        RoadTextures = [.. Landscape.All.SelectMany(land =>
            new[] { $"Models/road/lanes_{land.Name}_3", $"Models/road/lanes_{land.Name}_4" })],
        DecorationSignFinish = MakeFinish,
        SectorDebugMarker = MakeSectorMarker,
        SectorDebugMeter = parent => new SceneObject("meter", parent)
            .Add<SectorDebugMeterBehaviour>(meter => meter.Label = meter.Add<WorldLabel>()),
        Experience = MakePickup<CollectableExperienceBehaviour>,
        Collectable = MakePickup<CollectableBonusBehaviour>,
        CollectableItem = MakePickup<CollectableItemBehaviour>,
        FakeExperience = MakeFakeExperience,
    });

    private static SectorDebugMarkerBehaviour MakeSectorMarker(SceneObject? parent)
    {
        var marker = new SceneObject("marker", parent);
        return marker.Add<SectorDebugMarkerBehaviour>(behaviour =>
        {
            behaviour.LabelTitle = MakeLabel("title", 7, 70);
            behaviour.LabelInfo = MakeLabel("info", 4, 40);
        });

        // Reads the marker variable of the enclosing method, so the marker has to exist before the
        // first label is made.
        WorldLabel MakeLabel(string name, float height, float size) =>
            new SceneObject(name, marker) { Transform = { LocalPosition = Maths.Up * height } }.Add<WorldLabel>(label => label.Size = size);
    }

    private static T MakePickup<T>(SceneObject? parent) where T : CollectableBehaviour, new()
    {
        var pickup = new SceneObject("pickup", parent) { Layer = LayersConfig.Collectable.Id };
        // Components are updated in the order in which they are added: the pickup must move before its ribbon is drawn.
        T behaviour = pickup.Add<T>();
        behaviour.Collider = pickup.Add<SphereCollider>(sphere =>
        {
            sphere.IsTrigger = true;
            sphere.Radius = 1;
        });
        // On a child object, so the visual can turn or bob without moving the collider.
        behaviour.Visual = new SceneObject("visual", pickup).Add<PickupVisual>();
        return behaviour;
    }

    private static CollectableFakeExperienceBehaviour MakeFakeExperience(SceneObject? parent)
    {
        var gem = new SceneObject("fake_experience", parent);
        PickupVisual model = gem.Add<PickupVisual>();
        return gem.Add<CollectableFakeExperienceBehaviour>(behaviour => behaviour.Visual = model);
    }

    /// <summary>
    /// Two lanes give finish_arch_3, five give finish_arch_4. The sign has no parent, so placing it
    /// is left to the caller.
    /// </summary>
    private static SceneObject MakeFinish(int lines)
    {
        var sign = new SceneObject("finish");
        sign.Add<FinishArch>(arch => arch.Model = ModelLibrary.Load(lines > 3 ? "road/finish_arch_4" : "road/finish_arch_3"));
        return sign;
    }
}
