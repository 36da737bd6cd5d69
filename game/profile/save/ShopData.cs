using Core.Util;

namespace Game.Client;

/// <summary>Reads and changes what is saved about purchases.</summary>
public class ShopData(LocalProfile.Shop data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Shop _data = data;

    public int GetPurchaseTotalCount(string shopItemId) => _data.PurchaseTotalCount.GetValueOrDefault(shopItemId);

    /// <summary>When the offer was last bought, in seconds since 1970.</summary>
    public long GetPurchaseLastTime(string shopItemId) => _data.PurchaseLastTime.GetValueOrDefault(shopItemId);

    /// <summary>How often the offer was bought since its last cooldown, and the seconds since the last purchase.</summary>
    public (int Count, long Elapsed) GetPurchaseBufferInfo(string shopItemId)
    {
        long noted = _data.PurchaseBufferTime.GetValueOrDefault(shopItemId), elapsed = SecondsSince(ref noted);
        if (_data.PurchaseBufferTime.ContainsKey(shopItemId))
            _data.PurchaseBufferTime[shopItemId] = noted;
        return (_data.PurchaseBufferCount.GetValueOrDefault(shopItemId), elapsed);
    }

    public void Validate(string shopItemId)
    {
        _data.PurchaseLastTime.TryAdd(shopItemId, 0);
        _data.PurchaseBufferTime.TryAdd(shopItemId, 0);
        _data.PurchaseTotalCount.TryAdd(shopItemId, 0);
        _data.PurchaseBufferCount.TryAdd(shopItemId, 0);
    }

    public void SetPurchaseComplete(string shopItemId)
    {
        Validate(shopItemId);
        _data.PurchaseTotalCount[shopItemId]++;
        _data.PurchaseBufferCount[shopItemId]++;
        _data.PurchaseLastTime[shopItemId] = _data.PurchaseBufferTime[shopItemId] = TimeInfo.LocalTimestampSeconds;
        Save(true);
    }

    public void ResetPurchaseBuffer(string shopItemId)
    {
        Validate(shopItemId);
        _data.PurchaseBufferCount[shopItemId] = 0;
        _data.PurchaseBufferTime[shopItemId] = 0;
        Save(true);
    }
}
