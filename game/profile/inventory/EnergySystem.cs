using Core.Client.Context;
using Core.Util;

namespace Game.Client;

/// <summary>Restores the player's energy with time, up to a maximum. Rewards and purchases can raise it above that.</summary>
public class EnergySystem
{
    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    private readonly InventoryData _inventoryData;
    private readonly CommonConfig.EconomyConfig _economyConfig;
    private readonly int _max;
    private TimeSpan _lastTime = TimeSpan.MinValue;
    private string _stringTime = "";

    public EnergySystem(IClientContext context)
    {
        context.Fill(this);
        _inventoryData = _profileModule.Inventory;
        _economyConfig = context.GetCommonConfig().Economy;
        _max = _economyConfig.EnergyMax;
    }

    public int Count => _inventoryModule.GetItem(InventoryItemId.CurrencyEnergy);

    public bool IsMax() => Count >= _max;

    public int GetMax() => _max;

    /// <summary>
    /// Adds the energy for all intervals that have passed since the last addition. While the energy is full nothing is added, so
    /// energy spent after a long time comes back at once.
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

    /// <summary>Seconds until the energy is full.</summary>
    public float GetMaxTimeLeft() =>
        IsMax() ? 0 : Math.Max(0, _economyConfig.EnergyRestoreTime * (_max - Count) - _inventoryData.EnergyChangedPassedTime);

    /// <summary>The time until the next unit of energy.</summary>
    public TimeSpan GetCurrencyChangedTime()
    {
        int interval = _economyConfig.EnergyRestoreTime;
        return TimeSpan.FromSeconds(IsMax() ? interval : Math.Max(0, interval - _inventoryData.EnergyChangedPassedTime));
    }

    /// <summary>The time until the next unit as text. It is read in each frame, so a new text is only created when it changes.</summary>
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
