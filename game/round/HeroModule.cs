/*
 * Makes the player's kart for one ride and gives the other modules access to it. Setup only
 * decides on cruise control; Load builds the kart and its input provider, and both properties stay
 * null until then. LiveModule later places and repairs the kart through Kart.
 */
using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>The player's kart on this ride.</summary>
public sealed class HeroModule : IClientContextModule
{
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    private IClientContext _context = null!;

    public KartBehaviour Kart { get; private set; } = null!;

    public Transform KartTransform => Kart.Transform;

    public KartInputProvider InputProvider { get; private set; } = null!;

    public bool IsHeroExist => Kart.Exists();

    /// <summary>The kart drives at full throttle though no finger touches the screen.</summary>
    public bool IsCruiseControl { get; private set; }

    public void Setup(IClientContext context)
    {
        _context = context;
        // Outside development the debug switch is not read, so the configuration alone decides.
        IsCruiseControl = context.GetCommonConfig().RoundCommon.IsCruiseControlEnabled
            && !(context.IsDevelopment() && DebugSettings.Instance.IsCruiseControlDisabled);
    }

    public Task Load()
    {
        VehiclesRegistry registry = VehiclesRegistry.Instance;
        // An id that the registry doesn't know falls back to FallbackVehicle, which must itself be
        // registered, or the call of the template fails.
        Func<SceneObject?, SceneObject> template = registry.GetVehicle(_equipmentModule.CurrentVehicleId)
            ?? registry.GetVehicle(SettingsModule.FallbackVehicle)!;
        Kart = Template.Make(() => template(null)).Get<KartBehaviour>()!;
        if (Scenes.Find<SkyboxBehaviour>(includeInactive: true) is { Variant.Dust: { } dust })
            Kart.Markup.SetDust(dust);
        // The provider needs the finished kart, and Kart.Setup needs the provider, so this order
        // is fixed.
        InputProvider = new KartInputProvider(Kart, _context);
        InputProvider.SetCruiseControl(IsCruiseControl);
        Kart.Setup(_context, InputProvider);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Needs Load to have run, because InputProvider is null before it.
    /// </summary>
    public void SetCruiseControl(bool value)
    {
        IsCruiseControl = value;
        InputProvider.SetCruiseControl(value);
    }

    public void OnHeroKillEnemy() => Kart.Hero.HealFactor(_settingsModule.Modifiers.GetVampirePerKill(), false, false);

    /// <summary>
    /// Heals by a share of the damage dealt: a multiplier of 0.05 and 40 damage give 2.
    /// </summary>
    public void OnHeroDamageEnemy(int damage) => Kart.Hero.Heal(_settingsModule.Modifiers.GetVampireMultDamage() * damage, false);
}
