using System.Runtime.Serialization;

namespace Game.Client.UI;

public sealed partial class ChestBoxWidget
{
    /// <summary>The kinds of chests. Each member's text is the name of its picture.</summary>
    public enum Color
    {
        [EnumMember(Value = "none")] None = 0,
        [EnumMember(Value = "chest_1")] Common = 1,
        [EnumMember(Value = "chest_2")] Rare = 2,
        [EnumMember(Value = "chest_3")] Epic = 3,
    }
}
