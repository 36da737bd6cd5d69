using Core.Util;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A template that is also known by a name.</summary>
/// <param name="Make">Builds one below the given parent.</param>
public sealed record NamedTemplate(string Name, Func<SceneObject?, SceneObject> Make);

/// <summary>What the round makes its pickups and signs from, and the pictures of the roads.</summary>
[AssetSettings("registry_round_templates", "Resources/Registries")]
public sealed class RoundTemplatesRegistry : AssetSettings<RoundTemplatesRegistry>
{
    /// <summary>Pictures by the style of a road preset.</summary>
    public List<string> RoadTextures { get; init; } = [];

    /// <summary>The arch over the finish, for a road of so many lanes. It stands in the middle of the road.</summary>
    public required Func<int, SceneObject> DecorationSignFinish { get; init; }

    /// <summary>For those who build the roads.</summary>
    public required Func<SceneObject?, SectorDebugMarkerBehaviour> SectorDebugMarker { get; init; }

    public required Func<SceneObject?, SectorDebugMeterBehaviour> SectorDebugMeter { get; init; }

    public required Func<SceneObject?, CollectableExperienceBehaviour> Experience { get; init; }

    /// <summary>For every kind of bonus.</summary>
    public required Func<SceneObject?, CollectableBonusBehaviour> Collectable { get; init; }

    /// <summary>For everything that the hangar gets.</summary>
    public required Func<SceneObject?, CollectableItemBehaviour> CollectableItem { get; init; }

    /// <summary>Flies to the kart for each gem that a magnet brings back.</summary>
    public required Func<SceneObject?, CollectableFakeExperienceBehaviour> FakeExperience { get; init; }

    public string? GetRoadTexture(int style) => style >= 0 && style < RoadTextures.Count ? RoadTextures[style] : null;
}
