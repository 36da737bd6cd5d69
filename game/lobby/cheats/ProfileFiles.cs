using System.Globalization;
using Engine;

namespace Game.Client.Lobby;

/// <summary>Saves the player's profile as a file in the data folder, or loads it from one. For testing.</summary>
public static class ProfileFiles
{
    private const string Folder = "profiles";
    private const string ImportName = "import.txt";
    private const int MaxLength = 10_000_000;

    private static bool _isBusy;

    /// <summary>Loads the file "import.txt" of that folder as the profile for the next start.</summary>
    public static async Task Import(ProfileModule profile)
    {
        if (_isBusy)
            return;
        _isBusy = true;
        try
        {
            string path = GetPath(ImportName);
            if (!File.Exists(path) || new FileInfo(path).Length > MaxLength)
            {
                Log.Warning($"profile utils: operation cancelled, there is no profile at {path}");
                return;
            }
            if (await profile.ApplyExternalSave(await File.ReadAllTextAsync(path)))
                await Exit();
        }
        finally
        {
            _isBusy = false;
        }
    }

    public static void Export(ProfileModule profile)
    {
        string path = GetPath(string.Create(CultureInfo.InvariantCulture,
            $"profile_save_{profile.GetSaveCounter()}_{AssemblyInfo.Version}.txt"));
        Files.WriteNow(path, profile.GetReadableSaveData());
        Log.Info($"profile utils: save exported {File.Exists(path)}, {path}");
    }

    public static Task Reset(ProfileModule profile)
    {
        profile.ResetSave();
        return Exit();
    }

    private static string GetPath(string name)
    {
        Directory.CreateDirectory(DataFolder.File(Folder));
        return DataFolder.File(Path.Combine(Folder, name));
    }

    /// <summary>Ends the game, because only the next start loads the other profile.</summary>
    private static async Task Exit()
    {
        Log.Warning("application will exit in 1 second");
        await Wait.Seconds(1);
        AppEvents.Quit();
    }
}
