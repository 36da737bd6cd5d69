using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Creates the objects that carry out abilities, and knows the abilities' icons.</summary>
public static class AbilitiesRegistry
{
    public static BaseAbility? Create(AbilityId abilityId, Transform root)
    {
        if (AbilityKind.Find(abilityId) is { } kind)
            return Template.Make(() => kind.Template(root.Object));
        Log.Error($"no ability object for ability id = {abilityId}");
        return null;
    }

    public static Sprite? GetIcon(AbilityId abilityId)
    {
        Sprite? icon = Art.Ability(abilityId.GetMemberDescription());
        if (icon == null)
            Log.Error($"no icon for ability id = {abilityId}");
        return icon;
    }
}
