namespace Core.Client.Configs.Sheets;

/// <summary>Whether a sheet replaces a config file or adds to it.</summary>
public enum ParseMode
{
    MakeNewConfig = 0,
    AppendToExistingConfig = 1,
}
