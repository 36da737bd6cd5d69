using System.Runtime.Serialization;

namespace Game.Client.Round.Level;

/// <summary>The codes that stand for obstacles in a sector's masks. A code has one letter for each lane that the obstacle takes.</summary>
public enum ObstacleStaticId
{
    [EnumMember(Value = "XX")] XX = 0,
    [EnumMember(Value = "xx")] xx = 1,
    [EnumMember(Value = "X")] X = 2,
    [EnumMember(Value = "x")] x = 3,
    [EnumMember(Value = "R")] R = 4,
    [EnumMember(Value = "r")] r = 5,
    [EnumMember(Value = "O")] O = 6,
    [EnumMember(Value = "G")] G = 7,
}
