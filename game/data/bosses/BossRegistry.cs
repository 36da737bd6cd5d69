using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>What bosses and their phases are made from. Templates build below the given parent.</summary>
[AssetSettings("registry_boss", "Resources/Registries")]
public sealed class BossRegistry : AssetSettings<BossRegistry>
{
    public OrderedDictionary<BossSkinId, Func<SceneObject?, SceneObject>> Bosses { get; init; } = [];

    public Dictionary<BossAbilityTypeId, Func<SceneObject?, SceneObject>> Abilities { get; init; } = [];

    /// <summary>An unknown boss looks like the first one.</summary>
    public Func<SceneObject?, SceneObject>? GetBoss(BossSkinId id)
    {
        if (Bosses.TryGetValue(id, out var boss))
            return boss;

        Log.Error($"no element for boss id = {id}");
        return Bosses.Values.FirstOrDefault();
    }

    public Func<SceneObject?, SceneObject>? GetAbility(BossAbilityTypeId type)
    {
        if (Abilities.TryGetValue(type, out var ability))
            return ability;

        Log.Error($"no boss ability = {type}");
        return null;
    }

    /// <summary>A new phase of this kind; nothing without a template.</summary>
    public T? Create<T>(BossAbilityTypeId type, SceneObject parent) where T : Component => GetAbility(type)?.Invoke(parent).Get<T>();
}
