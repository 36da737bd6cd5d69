using Core.Client.Context;
using Core.Util;

namespace Game.Client;

/// <summary>Energy comes back by itself, unit by unit, up to a maximum. Rewards and purchases may lie above it.</summary>
public class EnergySystem
{
    private readonly InventoryData _inventoryData;
    private readonly InventoryModule _inventoryModule;
    private readonly CommonConfig.EconomyConfig _economyConfig;
    private readonly int _max;
    private TimeSpan _lastTime = TimeSpan.MinValue;
    private string _stringTime = "";

    public EnergySystem(IClientContext context)
    {
        _inventoryModule = context.GetGlobal<InventoryModule>();
        _inventoryData = context.GetGlobal<ProfileModule>().Inventory;
        _economyConfig = context.GetCommonConfig().Economy;
        _max = _economyConfig.EnergyMax;
    }

    public int Count => _inventoryModule.GetItem(InventoryItemId.CurrencyEnergy);

    public bool IsMax() => Count >= _max;

    public int GetMax() => _max;

    /// <summary>
    /// Credits the whole intervals since the last credit. The clock starts anew only then, so what is spent from a bar
    /// that has long been full comes back at once.
    /// </summary>
    public void Update()
    {
        int count = Count, interval = _economyConfig.EnergyRestoreTime;
        if (count >= _max || interval <= 0)
            return;
        int gained = (int)Math.Min(_inventoryData.EnergyChangedPassedTime / interval, _max - count);
        if (gained <= 0)
            return;
        _inventoryModule.AddItem(InventoryItemId.CurrencyEnergy, gained, Source.Recuperation);
        _inventoryData.StartEnergyTimer();
    }

    /// <summary>Seconds until the bar is full.</summary>
    public float GetMaxTimeLeft() =>
        IsMax() ? 0 : Math.Max(0, _economyConfig.EnergyRestoreTime * (_max - Count) - _inventoryData.EnergyChangedPassedTime);

    /// <summary>Until the next unit.</summary>
    public TimeSpan GetCurrencyChangedTime()
    {
        int interval = _economyConfig.EnergyRestoreTime;
        return TimeSpan.FromSeconds(IsMax() ? interval : Math.Max(0, interval - _inventoryData.EnergyChangedPassedTime));
    }

    /// <summary>The same as text. Asked every frame; a new text is made only when it changes.</summary>
    public string GetCurrencyChangedTimeString()
    {
        TimeSpan time = GetCurrencyChangedTime();
        if (time != _lastTime)
        {
            _lastTime = time;
            _stringTime = time.ConvertToString();
        }
        return _stringTime;
    }
}
