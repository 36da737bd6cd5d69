using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>What a reward is given for: a distance in a level, or a level of the player's account.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum RewardTypeId
{
    [EnumMember(Value = "round")] Round = 10,
    [EnumMember(Value = "experience")] Experience = 20,
}
