using Core.Client.Context;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>
/// Improves the kart by itself: adds to one of its numbers for the rest of the ride. A new level takes the place of the last.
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
