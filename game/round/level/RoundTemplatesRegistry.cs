using Core.Util;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A template that can also be found by its name.</summary>
/// <param name="Make">Builds one below the given parent.</param>
public sealed record NamedTemplate(string Name, Func<SceneObject?, SceneObject> Make);

/// <summary>The templates of pickups and signs, and the textures of the roads.</summary>
[AssetSettings("registry_round_templates", "Resources/Registries")]
public sealed class RoundTemplatesRegistry : AssetSettings<RoundTemplatesRegistry>
{
    /// <summary>
    /// The road textures, in the order of the style numbers of road presets: for each landscape one with three lanes and one with
    /// four.
    /// </summary>
    public List<string> RoadTextures { get; init; } = [];

    /// <summary>Makes the arch over the finish for a road with this many lanes. It stands in the middle of the road.</summary>
    public required Func<int, SceneObject> DecorationSignFinish { get; init; }

    /// <summary>Shows a sector's name at its beginning, for those who build roads.</summary>
    public required Func<SceneObject?, SectorDebugMarkerBehaviour> SectorDebugMarker { get; init; }

    public required Func<SceneObject?, SectorDebugMeterBehaviour> SectorDebugMeter { get; init; }

    public required Func<SceneObject?, CollectableExperienceBehaviour> Experience { get; init; }

    /// <summary>A pickup that acts at once: health, a bomb, a magnet or coins.</summary>
    public required Func<SceneObject?, CollectableBonusBehaviour> Collectable { get; init; }

    /// <summary>A pickup that the player keeps for the hangar.</summary>
    public required Func<SceneObject?, CollectableItemBehaviour> CollectableItem { get; init; }

    /// <summary>A gem that flies to the kart for each one that a magnet brings back.</summary>
    public required Func<SceneObject?, CollectableFakeExperienceBehaviour> FakeExperience { get; init; }

    public string? GetRoadTexture(int style) => style >= 0 && style < RoadTextures.Count ? RoadTextures[style] : null;
}
