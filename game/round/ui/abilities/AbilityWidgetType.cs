/*
 * Stays hidden until Setup finds a purpose for the ability, and hides again if a later ability has
 * none.
 */
using Engine.UI;
using Game.Client.Ability;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A small symbol for an ability's purpose: attack, defence, or improving the kart.</summary>
public sealed class AbilityWidgetType : UIObject
{
    private readonly Picture _icon;

    public AbilityWidgetType(float size) : base("type")
    {
        Size = new(size);
        _icon = new Picture((Sprite?)null, size * 0.62f);
        Content.Add([new Surface("disc-bone"), _icon]);
        IsActive = false;
    }

    public void Setup(AbilityId abilityId)
    {
        // The order decides when an ability has several purposes: defence wins over improvement,
        // and improvement over attack. Null means that no symbol fits.
        string? icon = AbilitiesConstConfigs.IsTypeDefence(abilityId) ? "health"
            : AbilitiesConstConfigs.IsTypeImprovement(abilityId) ? "up"
            : AbilitiesConstConfigs.IsTypeAttack(abilityId) ? "attack"
            : null;
        IsActive = icon != null;
        if (icon != null)
            _icon.Sprite = Art.Icon(icon);
    }
}
