using Engine;

namespace Game.Client;

/// <summary>The template of a vehicle.</summary>
/// <param name="Template">Creates the kart below the given parent.</param>
public readonly record struct VehicleRegistryItem(Func<SceneObject?, SceneObject> Template);
