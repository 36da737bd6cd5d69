namespace Game.Client.Lobby;

/// <summary>What the lessons point at and cannot reach by way of its window.</summary>
public enum LobbyTutorialAnchorType
{
    Undefined = 0,
    NavigationTalents = 1,
    NavigationShop = 2,
    NavigationBattle = 3,
    NavigationEquipment = 4,
    NavigationSeasons = 5,
    TalentsFirstTalent = 10,

    /// <summary>The rung that can be learned next.</summary>
    TalentsAvailableTalent = 12,
    TalentsCommit = 11,
    SeasonsRewards = 20,
    SeasonsFirstReward = 21,
}
