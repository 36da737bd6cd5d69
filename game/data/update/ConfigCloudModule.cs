/*
 * Compares version numbers, downloads every file into memory, checks the set as a whole and only
 * then overwrites the local files. The version and build are saved last, and this is what makes
 * the new set usable. A failure before the replacement leaves the present files untouched.
 */
using Core.Client.Configs;
using Core.Client.Context;
using Core.Util;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Client;

/// <summary>Downloads a newer set of game data from a server. Either the whole set is replaced or nothing.</summary>
public class ConfigCloudModule : IClientContextModule
{
    private static readonly bool IsUpdateEnabled = true;

    /// <summary>Downloads a newer set if there is one; true if that happened.</summary>
    public async Task<bool> UpdateConfigs()
    {
        if (!IsUpdateEnabled)
            return false;

        // With local 5 and downloaded 7, a remote 8 is needed but a remote 7 isn't. A failed
        // request gives 0.
        var (isNeeded, remoteVersion) = await ConfigCloudVersioning.IsNeedUpdateConfigs(
            ConfigPath.GetLocalVersionPath(), ConfigPath.GetRemoteVersionPath());
        Log.Info($"isNeedUpdateConfigs = {isNeeded} remoteVersion = {remoteVersion}");
        return isNeeded && await PerformUpdateConfigs(remoteVersion);
    }

    public async Task<bool> PerformUpdateConfigs(int remoteVersion)
    {
        // Only the texts of the current language are fetched, along with all config files.
        string[] ids = [ConfigPath.GetLocalizationIdentifier(LocalizationModule.SettingsLanguage), .. ConfigPath.Configs.Values];

        var texts = new Dictionary<string, string>();
        foreach (string id in ids)
        {
            // One failed file ends the attempt without a refusal, so a later call can try this
            // version again.
            if (await Download(id) is not { } text)
                return false;
            texts.Add(id, text);
        }

        if (await ConfigSetCheck.FindProblem(id => texts[id], id => Resources.ReadText(ConfigPath.GetLocalConfigPath(id))!) is { } problem)
        {
            Log.Error($"cloud config: version {remoteVersion} is refused: {problem}");
            // Stops this build from downloading the same version again.
            ConfigCloudVersioning.Refuse(remoteVersion);
            return false;
        }

        if (!ReplaceFiles(texts))
            return false;

        ConfigCloudVersioning.SaveUpdatedConfigsInfo(remoteVersion);
        Log.Info($"remote config updated for version = {remoteVersion}");
        return true;
    }

    /// <summary>
    /// Checks syntax only: a bare number passes too. FindProblem examines the content.
    /// </summary>
    public static bool IsValidJson(string text)
    {
        try
        {
            JToken.Parse(text);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>Downloads and checks one file; null if that fails.</summary>
    private static async Task<string?> Download(string id)
    {
        string url = ConfigPath.GetRemoteConfigPath(id);
        var (isOk, text) = await ConfigCloudVersioning.GetResponse(url);

        if (!isOk)
            Log.Error($"cloud config: failed to download {url}");
        else if (text.Length == 0)
            Log.Error($"cloud config: response if null for {url}");
        else if (!IsValidJson(text))
            Log.Error($"cloud config: json not valid for {url}");
        else
            return text;
        return null;
    }

    private static bool ReplaceFiles(Dictionary<string, string> texts)
    {
        // Mark the set as incomplete while its files are being replaced: if that is interrupted, the next start must not use it.
        ConfigCloudVersioning.PersistentApplicationVersion = 0;
        // The 0 has to be stored before the first file changes.
        Preferences.Flush();
        Files.Flush();

        foreach (var (id, text) in texts)
        {
            if (PersistentStorage.SaveText(ConfigPath.GetLocalConfigPath(id), text))
                continue;

            Log.Error($"cloud config: failed to save local file from {ConfigPath.GetRemoteConfigPath(id)}");
            // The mark stays 0, so a partly written set isn't loaded and counts as version 0 in
            // the next comparison.
            return false;
        }
        return true;
    }
}
