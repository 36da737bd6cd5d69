using Engine;

namespace Game.Client;

/// <summary>What a vehicle looks like.</summary>
/// <param name="Template">Builds the kart below the given parent.</param>
public readonly record struct VehicleRegistryItem(Func<SceneObject?, SceneObject> Template);
