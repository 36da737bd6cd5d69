using Core;
using Core.Client.Configs;
using Core.Client.Context;

namespace Game.Client;

/// <summary>Permanent improvements of the kart, which the player learns one after another.</summary>
public class TalentsModule : IClientContextModule
{
    public const int TalentsPerLevel = 3; // talents that each level of the account unlocks
    public const InventoryItemId PriceType = InventoryItemId.CurrencyCoins;

    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly PlayerExperienceModule _playerExperienceModule = null!;
    private IClientContext _context = null!;
    private UserData _userData = null!;
    private IReadOnlyList<TalentsConfig> _talents = [];

    /// <summary>The number of learned talents.</summary>
    public int LearnedTalents => _userData.TalentsCount;

    public int TotalArmor { get; private set; }

    public int TotalHealth { get; private set; }

    public int TotalAttack { get; private set; }

    public int TotalHeal { get; private set; }

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(new EventObserver<ConfigLoadedEvent>(OnConfigLoaded));
        return Task.CompletedTask;
    }

    public void Recalculate()
    {
        TotalArmor = TotalHealth = TotalAttack = TotalHeal = 0;
        foreach (TalentsConfig talent in _talents.Take(LearnedTalents))
        {
            _ = talent.TalentType switch
            {
                TalentTypeId.Armor => TotalArmor += talent.Value,
                TalentTypeId.Health => TotalHealth += talent.Value,
                TalentTypeId.Attack => TotalAttack += talent.Value,
                TalentTypeId.Heal => TotalHeal += talent.Value,
                _ => throw new ArgumentOutOfRangeException(nameof(talent.TalentType), talent.TalentType, null),
            };
        }
        _equipmentModule.UpdateTotalSummary();
    }

    /// <summary>The price of a talent; 0 if there is none with this index.</summary>
    public int GetPrice(int index) => index >= 0 && index < _talents.Count ? _talents[index].Price : 0;

    /// <summary>Whether the player has enough coins for a talent, and whether it is the next one to learn.</summary>
    public (bool CanBuy, bool CanUpgrade) GetCanBuyCanUpgrade(int index) =>
        (_inventoryModule.GetItem(PriceType) >= GetPrice(index),
            index == LearnedTalents && index / TalentsPerLevel < _playerExperienceModule.Level);

    public bool CanLeanAnyTalents() => LearnedTalents < _talents.Count && GetCanBuyCanUpgrade(LearnedTalents) is (true, true);

    /// <summary>Learns the next talent. The price must have been paid before.</summary>
    public void LearnNextTalent()
    {
        _userData.SetTalentsCount(LearnedTalents + 1);
        Recalculate();
        new TalentLearnedEvent().Launch();
    }

    private void OnConfigLoaded(ConfigLoadedEvent e)
    {
        _userData = _profileModule.User;
        _talents = _context.GetTalentsConfigStorage().Talents;
        Recalculate();
    }
}
