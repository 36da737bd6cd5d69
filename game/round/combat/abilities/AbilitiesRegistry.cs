using Core.Util;
using Engine;

namespace Game.Client.Round;

/// <summary>Makes the objects that serve the abilities.</summary>
[AssetSettings("registry_abilities", "Resources/Registries")]
public sealed class AbilitiesRegistry : AssetSettings<AbilitiesRegistry>
{
    /// <summary>Each builds one below the given parent.</summary>
    public Dictionary<AbilityId, Func<SceneObject, BaseAbility>> Abilities { get; init; } = [];

    public BaseAbility? Create(AbilityId abilityId, Transform root)
    {
        if (Abilities.TryGetValue(abilityId, out Func<SceneObject, BaseAbility>? make))
            return Template.Make(() => make(root.Object));
        Log.Error($"no ability object for ability id = {abilityId}");
        return null;
    }
}
