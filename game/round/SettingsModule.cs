/*
 * Gathers what equipment, talents and vehicle contribute to a ride, and offers it as attack,
 * health, modifiers and kart settings. Setup has to run first: it stores the equipment summary and
 * the bonus configs that Load needs. Load then fills Modifiers, so figures read between the two
 * lack talents and bonuses. During the ride the first HeroReviveEvent can still raise the attack.
 */
using Core;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>The vehicle, equipment and talents that the player has chosen for this ride.</summary>
public sealed class SettingsModule : IClientContextModule
{
    /// <summary>The vehicle that every player owns.</summary>
    public const VehicleId FallbackVehicle = VehicleId.Vehicle02;

    [FromContext] private readonly TalentsModule _talentsModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;

    // Given as the source of all bonuses of equipment: a new bonus then replaces an earlier one of the same kind.
    private readonly object _bonus = new();
    private EquipmentSummary _equipmentSummary;
    private EquipmentBonusConfigStorage _bonusConfigStorage = null!;
    private EventObserver<HeroReviveEvent>? _reviveObserver;
    private bool _isHeroRevived;

    /// <summary>
    /// Setup puts a new object here, so a reference taken before Setup doesn't receive the bonuses
    /// of the ride.
    /// </summary>
    public SettingsModifiers Modifiers { get; private set; } = new();

    public KartSettings KartSettings { get; private set; } = new();

    public VehicleConfig VehicleConfig { get; private set; } = new();

    public int BaseAttack => _equipmentSummary.Attack;

    public int BaseHealth => _equipmentSummary.Health;

    /// <summary>
    /// Worked out at each read, so a change in Modifiers shows at once.
    /// </summary>
    public int MaxHealth => Modifiers.GetMaxHealth(BaseHealth);

    public void Setup(IClientContext context)
    {
        Modifiers = new SettingsModifiers();
        _equipmentSummary = _equipmentModule.GetTotalSummary();
        _bonusConfigStorage = context.GetEquipmentBonusConfigStorage();
        VehicleConfig = FindVehicle(context.GetVehicleConfigStorage(), _equipmentModule.CurrentVehicleId);
        // Derived from VehicleConfig, which therefore has to be found first.
        KartSettings = KartSettingsTool.Convert(VehicleConfig);
    }

    public Task Load()
    {
        // Kept in a field so that Unload can end the subscription; Unload also copes with a Load
        // that never ran.
        _reviveObserver = new EventObserver<HeroReviveEvent>(OnHeroRevived);
        // Talents give this module as their source, which keeps them apart from equipment bonuses
        // with their source _bonus.
        Modifiers.AddArmorConst(_talentsModule.TotalArmor, this);
        Modifiers.AddHealConst(_talentsModule.TotalHeal, this);
        // An id without a config is skipped. Of two bonuses with the same type that share _bonus,
        // the later in the list counts: critical chances of 0.05 and then 0.1 leave 0.1.
        foreach (string bonusId in _equipmentSummary.Bonuses)
        {
            if (_bonusConfigStorage.GetConfig(bonusId) is { } bonus)
                Apply(bonus.BonusType, bonus.Value);
        }
        return Task.CompletedTask;
    }

    public Task Unload()
    {
        _reviveObserver?.Unsubscribe();
        return Task.CompletedTask;
    }

    /// <summary>The damage of one hit. Each call decides anew whether the hit is critical.</summary>
    public int GetAttack(AbilityId abilityId) => Modifiers.GetAttack(BaseAttack, abilityId);

    /// <summary>
    /// Never returns null: an unknown id is logged and gives the fallback vehicle's config, or an
    /// empty one if that is missing too.
    /// </summary>
    private static VehicleConfig FindVehicle(VehicleConfigStorage storage, VehicleId id)
    {
        if (storage.GetConfig(id) is { } config)
            return config;
        Log.Error($"no config for vehicle id = {id}");
        return storage.GetConfig(FallbackVehicle) ?? new VehicleConfig();
    }

    private void Apply(EquipmentBonusType type, float value)
    {
        switch (type)
        {
            case EquipmentBonusType.BonusCriticalChance:
                Modifiers.AddCriticalChance(value, _bonus);
                break;
            case EquipmentBonusType.BonusExperience:
                Modifiers.AddExperience(value, _bonus);
                break;
            case EquipmentBonusType.BonusRelativeRange:
                Modifiers.AddBulletRange(value, _bonus);
                break;
            case EquipmentBonusType.BonusRelativeReload:
                Modifiers.AddRechargeTime(value, _bonus);
                break;
            case EquipmentBonusType.BonusCoins:
                Modifiers.AddCoins(value, _bonus);
                break;
            case EquipmentBonusType.BonusVampirePerKill:
                Modifiers.AddVampirePerKill(value, _bonus);
                break;
            case EquipmentBonusType.BonusVampireMultDamage:
                Modifiers.AddVampireMultDamage(value, _bonus);
                break;
            case EquipmentBonusType.BonusExtraBulletCollision:
                Modifiers.AddExtraBulletCollision(value, _bonus);
                break;
            case EquipmentBonusType.BonusExtraRevive:
                // A new source for each bonus lets several of them add up instead of replacing one
                // another. The cast drops fractions, so 1.9 gives 1.
                Modifiers.AddExtraRevive((int)value, new object());
                break;
            default:
                // Types without a case above may belong to a weapon family. BonusDamageAfterRevive
                // has no case either; OnHeroRevived deals with it.
                ApplyToWeapon(type, value);
                break;
        }
    }

    /// <summary>
    /// Limits the bonus to the abilities of the matching family. The loop doesn't stop at a match,
    /// and a type that no family names changes nothing.
    /// </summary>
    private void ApplyToWeapon(EquipmentBonusType type, float value)
    {
        foreach (WeaponFamily family in WeaponFamilies.All)
        {
            if (type == family.AttackBonus)
                Modifiers.AddAttack(value, _bonus, family.Members);
            else if (type == family.CriticalBonus)
                Modifiers.AddCriticalChance(value, _bonus, family.Members);
        }
    }

    /// <summary>Some equipment makes the kart stronger once it has been repaired, once for each ride.</summary>
    private void OnHeroRevived(HeroReviveEvent e)
    {
        if (_isHeroRevived)
            return;
        _isHeroRevived = true;
        foreach (string bonusId in _equipmentSummary.Bonuses)
        {
            // Here too each bonus has its own source, so several pieces of equipment add up. No
            // family is given, so the attack bonus isn't tied to one weapon.
            if (_bonusConfigStorage.GetConfig(bonusId) is { BonusType: EquipmentBonusType.BonusDamageAfterRevive } bonus)
                Modifiers.AddAttack(bonus.Value, new object());
        }
    }
}
