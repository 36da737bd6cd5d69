/*
 * Moves the configs between their JSON data files and the design sheets, and keeps a copy of each
 * data file so that a later read can tell which side has changed. WriteSheets turns the data into
 * cells through SheetWriter and stores the copies in the root, beside the sheets' folders.
 * ReadSheets converts each sheet back to JSON, normalises sheet, file and copy, and compares the
 * three before it changes a file. It looks for copies under DesignSheets.Folder, so those written
 * to another root play no part in it.
 */
using Core.Client.Configs.Sheets;
using Engine;
using Game.Client;
using Newtonsoft.Json.Linq;

namespace Tools.Sheets;

/// <summary>Copies the game data from its files to the design sheets, or back.</summary>
public static class DataSheets
{
    public static void WriteSheets()
    {
        DesignSheets.Provide();
        WriteSheets(DesignSheets.Folder);
        Console.WriteLine($"{GoogleSheetsSettings.Instance.Configs.Count} sheets written to {DesignSheets.Folder}");
    }

    public static void WriteSheets(string root)
    {
        foreach (GoogleSheetsSettings.ConfigDescription config in GoogleSheetsSettings.Instance.Configs)
        {
            string data = Resources.ReadText(ConfigPath.GetLocalConfigPath(config.ConfigFileName))!;
            bool isText = config.ParserType == ParserType.Localization;
            string folder = Path.Combine(root, isText ? DesignSheets.TextsId : DesignSheets.SpreadsheetId);
            Directory.CreateDirectory(folder);
            string sheet = Path.Combine(folder, config.SheetName + SheetsFolder.Extension);
            File.WriteAllText(sheet, SheetsFolder.Write(SheetWriter.Write(config, (JObject)JObject.Parse(data)["data"]!)));
            // Stored only after the sheet, so a config whose cells can't be made keeps its earlier
            // copy.
            File.WriteAllText(GetCopy(root, config), data);
        }
    }

    /// <summary>Reads the sheets into the files. If a sheet contains a mistake, its file stays as it is.</summary>
    public static bool ReadSheets()
    {
        Log.ToConsole = true;
        DesignSheets.Require();
        DesignSheets.Provide();
        using var session = new SheetsSession();
        int changed = 0, refused = 0;
        foreach (GoogleSheetsSettings.ConfigDescription config in GoogleSheetsSettings.Instance.Configs)
        {
            string path = Path.Combine(GoogleSheetsSettings.Instance.ConfigsFolderPath, config.ConfigFileName + ".json");
            // Caught inside the loop, so one refused sheet doesn't keep the others from being
            // read; it only makes the result false.
            try
            {
                string sheet = ConfigLifeUpdater.Convert(config, GoogleSheetsSettings.Instance.Credentials, isStrict: true)
                    ?? throw new InvalidDataException("the sheet cannot be read");
                string file = File.ReadAllText(path);
                JToken before = SheetWriter.Normalise(config, JObject.Parse(file));
                JToken after = SheetWriter.Normalise(config, JObject.Parse(sheet));
                string copy = GetCopy(DesignSheets.Folder, config);
                // Online sheets aren't written from here, so there is no telling when their cells were changed.
                bool hasCopy = GoogleSheetsSettings.Instance.Credentials.Length == 0 && File.Exists(copy);
                // Without a copy the file takes its place: before then equals written, and a sheet
                // that differs from the file wins.
                JToken written = hasCopy ? SheetWriter.Normalise(config, JObject.Parse(File.ReadAllText(copy))) : before;
                if (!DataFile.IsSame(after, before))
                {
                    // Only the file has changed here. The copy must stay old: if it were
                    // refreshed, the next run would take the unchanged sheet for the newer side
                    // and undo the file's change.
                    if (DataFile.IsSame(after, written))
                        continue;
                    if (!DataFile.IsSame(before, written))
                        throw new InvalidDataException("the file has changed too. Write the sheets and change the cells anew");
                    ConfigParser.SaveToFile(DataFile.Change(file, before, after), path);
                    Console.WriteLine($"{config.ConfigFileName} has changed");
                    changed++;
                }
                // Also reached when sheet and file agree, as after the same edit in both. With an
                // outdated copy, the next edit of the cells would look like a change on both sides
                // and be refused.
                if (hasCopy)
                    File.Copy(path, copy, overwrite: true);
            }
            catch (Exception error)
            {
                string colon = error.Message.StartsWith(':') ? "" : ": ";
                Console.Error.WriteLine($"{config.ConfigFileName} stays as it is{colon}{error.Message}");
                refused++;
            }
        }
        Console.WriteLine($"{changed} files changed, {refused} sheets refused");
        return refused == 0;
    }

    /// <summary>The data file as it was when its sheet was last written or read. It tells which of the two has changed since.</summary>
    private static string GetCopy(string root, GoogleSheetsSettings.ConfigDescription config) =>
        Path.Combine(root, config.ConfigFileName + ".json");
}
