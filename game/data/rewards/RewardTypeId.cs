using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The track a reward belongs to.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum RewardTypeId
{
    [EnumMember(Value = "round")] Round = 10,
    [EnumMember(Value = "experience")] Experience = 20,
}
