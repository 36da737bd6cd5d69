namespace Game.Client.Level;

/// <summary>A level's place in the campaign.</summary>
/// <param name="Index">The level's number, beginning with 0. A level for development has the number of the next normal one.</param>
public record LevelCampaignConfig(string LevelId, int Index, LevelDescriptionConfig Description)
{
    public bool IsDemo => Description.IsDemo;

    public bool IsHard => Description.IsHard;

    public string IconId => Description.IconId;
}
