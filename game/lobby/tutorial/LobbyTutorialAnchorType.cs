namespace Game.Client.Lobby;

/// <summary>Elements that tutorials point at and that can't be found through their window.</summary>
public enum LobbyTutorialAnchorType
{
    Undefined = 0,
    NavigationTalents = 1,
    NavigationShop = 2,
    NavigationBattle = 3,
    NavigationEquipment = 4,
    NavigationSeasons = 5,
    TalentsFirstTalent = 10,

    /// <summary>The talent that can be learned next.</summary>
    TalentsAvailableTalent = 12,
    TalentsCommit = 11,
    SeasonsRewards = 20,
    SeasonsFirstReward = 21,
}
