using Core.Util;
using Engine;
using Game.Client.Rate;

namespace Game.Client;

/// <summary>Reads and changes what is saved about the player himself.</summary>
public class UserData(LocalProfile.User data, ProfileModule module) : LocalProfileData(module)
{
    private const long DayMilliseconds = 86_400_000;

    private readonly LocalProfile.User _data = data;

    public long SaveCounter => _data.SaveCounter;

    public long SaveTimestamp => _data.SaveTimestamp;

    public int LocalId => _data.LocalId;

    /// <summary>The player's id as a short code, as shown to players.</summary>
    public string LocalIdHash => IdHash.Encode(_data.LocalId);

    public string? UserName => _data.Name;

    public VehicleId CurrentVehicleId => _data.CurrentVehicleId;

    /// <summary>The id of the item in each slot; 0 for an empty slot.</summary>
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

    /// <summary>The id of the item in a slot; 0 if it is empty.</summary>
    public int GetEquipment(EquipmentTypeId equipmentTypeId) => _data.Equipment.GetValueOrDefault(equipmentTypeId);

    public void SetEquipment(int itemId, EquipmentTypeId equipmentTypeId)
    {
        _data.Equipment[equipmentTypeId] = itemId;
        Save(true);
    }

    public void RemoveEquipment(EquipmentTypeId equipmentTypeId)
    {
        // Set to 0 instead of removed, because the slots are summed up in the order in which they were first used.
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

    /// <summary>Sets the carnival's start to now.</summary>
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
        // Save in the same frame as the rewards; otherwise they could be given twice.
        Save(true);
    }

    public void CollectCarnivalChest(int points)
    {
        AddOnce(_data.CarnivalCollectedChestPoints, points);
        Save(true);
    }

    public bool IsRateShown(string rateId) => _data.RateResults.Exists(result => result.RateId == rateId);

    public int GetRateConditionCount(RateConditionType conditionType) => _data.RateConditions.GetValueOrDefault(conditionType);

    /// <summary>Saves the player's answer about a rating. Written with the next save.</summary>
    public void SaveRateResult(string rateId, RateResultType result) =>
        _data.RateResults.Add(new LocalProfile.RateGameResultItem { RateId = rateId, Result = result });

    /// <summary>Counts a moment after which the player can be asked for a rating. Written with the next save.</summary>
    public void IncrementRateCondition(RateConditionType conditionType) =>
        _data.RateConditions[conditionType] = GetRateConditionCount(conditionType) + 1;

    public void DisableRate()
    {
        _data.IsRateDisabled = true;
        Save(false);
    }
}
