using Core.Util;
using Engine;
using Game.Client.Rate;

namespace Game.Client;

public class UserData(LocalProfile.User data, ProfileModule module) : LocalProfileData(module)
{
    private const long DayMilliseconds = 86_400_000;

    private readonly LocalProfile.User _data = data;

    public long SaveCounter => _data.SaveCounter;

    public long SaveTimestamp => _data.SaveTimestamp;

    public int LocalId => _data.LocalId;

    /// <summary>The local id as the player sees it.</summary>
    public string LocalIdHash => IdHash.Encode(_data.LocalId);

    public string? UserName => _data.Name;

    public VehicleId CurrentVehicleId => _data.CurrentVehicleId;

    /// <summary>Slot to item id; 0 for an emptied slot.</summary>
    public IReadOnlyDictionary<EquipmentTypeId, int> Equipments => _data.Equipment;

    public IReadOnlyDictionary<VehicleId, int> Vehicles => _data.Vehicles;

    public int TalentsCount => _data.TalentsCount;

    public IReadOnlyList<string> CollectedRewards => _data.CollectedRewards;

    public float TotalRidePath => _data.TotalRidePath;

    public float RewardEquipmentRidePath => _data.RewardEquipmentRidePath;

    public float RewardDesignRidePath => _data.RewardDesignRidePath;

    public long CarnivalTimestamp => _data.CarnivalTimestamp;

    public bool IsCarnivalStopped => _data.IsCarnivalStopped;

    public bool IsCarnivalRefunded => _data.IsCarnivalRefunded;

    public IReadOnlyList<int> CarnivalCollectedChestPoints => _data.CarnivalCollectedChestPoints;

    public bool IsRateDisabled => _data.IsRateDisabled;

    public override void OnSave()
    {
        _data.SaveCounter++;
        _data.SaveTimestamp = TimeInfo.LocalTimestamp;
    }

    public void SetLocalId(int id)
    {
        _data.LocalId = id;
        Save(false);
    }

    public void SetUserName(string userName)
    {
        _data.Name = userName;
        Save(true);
    }

    /// <summary>The item id in the slot, 0 when it is empty.</summary>
    public int GetEquipment(EquipmentTypeId equipmentTypeId) => _data.Equipment.GetValueOrDefault(equipmentTypeId);

    public void SetEquipment(int itemId, EquipmentTypeId equipmentTypeId)
    {
        _data.Equipment[equipmentTypeId] = itemId;
        Save(true);
    }

    public void RemoveEquipment(EquipmentTypeId equipmentTypeId)
    {
        // The key stays: sums run over the slots in the order in which they were first filled.
        _data.Equipment[equipmentTypeId] = 0;
        Save(true);
    }

    public bool IsVehicleUnlocked(VehicleId vehicleId) => _data.Vehicles.ContainsKey(vehicleId);

    public int GetVehicle(VehicleId vehicleId) => _data.Vehicles.GetValueOrDefault(vehicleId);

    public void UnlockVehicle(VehicleId vehicleId)
    {
        _data.Vehicles.TryAdd(vehicleId, 0);
        Save(true);
    }

    public void SetCurrentVehicleId(VehicleId vehicleId)
    {
        UnlockVehicle(vehicleId);
        _data.CurrentVehicleId = vehicleId;
        Save(true);
    }

    public void SetTalentsCount(int count)
    {
        _data.TalentsCount = count;
        Save(true);
    }

    public void SetCollectedReward(string rewardId)
    {
        AddOnce(_data.CollectedRewards, rewardId);
        Save(true);
    }

    public void IncrementTotalRidePath(float path)
    {
        _data.TotalRidePath += path;
        Save(false);
    }

    public void IncrementRewardEquipmentRidePath(float path)
    {
        _data.RewardEquipmentRidePath += path;
        Save(false);
    }

    public void IncrementRewardDesignRidePath(float path)
    {
        _data.RewardDesignRidePath += path;
        Save(false);
    }

    public void StartCarnival()
    {
        Log.Info("!!! CARNIVAL START!!!");
        _data.CarnivalTimestamp = TimeInfo.LocalTimestamp;
        _data.IsCarnivalStopped = false;
        _data.IsCarnivalRefunded = false;
        Save(false);
    }

    public void SkipCarnivalDay()
    {
        _data.CarnivalTimestamp -= DayMilliseconds;
        Save(false);
    }

    /// <summary>The carnival goes on from now.</summary>
    public void SetCarnivalTime()
    {
        _data.CarnivalTimestamp = TimeInfo.LocalTimestamp;
        Save(false);
    }

    public void StopCarnival()
    {
        _data.IsCarnivalStopped = true;
        Save(false);
    }

    public void SetRefunded()
    {
        _data.IsCarnivalRefunded = true;
        // At once, like the rewards that go with it: a later save would grant them twice.
        Save(true);
    }

    public void CollectCarnivalChest(int points)
    {
        AddOnce(_data.CarnivalCollectedChestPoints, points);
        Save(true);
    }

    public bool IsRateShown(string rateId) => _data.RateResults.Exists(result => result.RateId == rateId);

    public int GetRateConditionCount(RateConditionType conditionType) => _data.RateConditions.GetValueOrDefault(conditionType);

    /// <summary>Goes out with the next save of any kind.</summary>
    public void SaveRateResult(string rateId, RateResultType result) =>
        _data.RateResults.Add(new LocalProfile.RateGameResultItem { RateId = rateId, Result = result });

    /// <summary>Goes out with the next save of any kind.</summary>
    public void IncrementRateCondition(RateConditionType conditionType) =>
        _data.RateConditions[conditionType] = GetRateConditionCount(conditionType) + 1;

    public void DisableRate()
    {
        _data.IsRateDisabled = true;
        Save(false);
    }
}
