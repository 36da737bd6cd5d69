using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>The templates of bosses and their phases. Each creates its object below the given parent.</summary>
[AssetSettings("registry_boss", "Resources/Registries")]
public sealed class BossRegistry : AssetSettings<BossRegistry>
{
    public OrderedDictionary<BossSkinId, Func<SceneObject?, SceneObject>> Bosses { get; init; } = [];

    public Dictionary<BossAbilityTypeId, Func<SceneObject?, SceneObject>> Abilities { get; init; } = [];

    /// <summary>The template of a boss. An unknown boss gets that of the first one.</summary>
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

    /// <summary>Creates a phase; null if there is no template for this kind.</summary>
    public T? Create<T>(BossAbilityTypeId type, SceneObject parent) where T : Component => GetAbility(type)?.Invoke(parent).Get<T>();
}
