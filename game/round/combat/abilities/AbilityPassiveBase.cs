using Core.Client.Context;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>
/// An ability that raises one of the kart's numbers for the rest of the ride. A new level replaces the effect of the last one.
/// </summary>
public abstract class AbilityPassiveBase : BaseAbility
{
    [FromContext] private readonly SettingsModule _settingsModule = null!;

    protected KartBehaviour Kart { get; private set; } = null!;

    protected SettingsModifiers Modifiers => _settingsModule.Modifiers;

    public sealed override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        Kart = kart;
        Apply(context.GetAbilityConfigStorage(), level);
    }

    protected abstract void Apply(AbilityConfigStorage configs, int level);
}
