/*
 * Lists the answers to the rating prompt, which JSON holds as the EnumMember texts. The numbers
 * start at 1, so an unset value of 0 can't be mistaken for an answer.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client.Rate;

/// <summary>How the player answered the rating prompt.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum RateResultType
{
    [EnumMember(Value = "close")] Close = 1,
    [EnumMember(Value = "continue")] Continue = 2,
    [EnumMember(Value = "never")] Never = 3,
    [EnumMember(Value = "rate_us")] RateUs = 4,
    [EnumMember(Value = "support")] Support = 5,
    [EnumMember(Value = "later")] Later = 6,
}
