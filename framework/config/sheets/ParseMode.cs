namespace Core.Client.Configs.Sheets;

public enum ParseMode
{
    MakeNewConfig = 0,
    AppendToExistingConfig = 1,
}
