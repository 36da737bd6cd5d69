using System.Globalization;
using Engine;
using Game.Client;

namespace Core.Client.Configs;

/// <summary>Finds out which set of game data is the newest, and downloads files from the server.</summary>
public static class ConfigCloudVersioning
{
    public const string KeyConfigVersion = "persistent_config_version";
    public const string KeyApplicationVersion = "persistent_application_version";
    public const string KeyRefusingApplicationVersion = "refusing_application_version";

    private const string KeyRefusedVersion = "refused_config_version";

    private const int MaxBytes = 16 * 1024 * 1024;

    private static readonly HttpClient Client = new() { MaxResponseContentBufferSize = MaxBytes, Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Seconds until a request is given up.</summary>
    public static float TimeOut { get; set; } = 1;

    /// <summary>The number of the set that was last downloaded completely.</summary>
    public static int PersistentConfigVersion
    {
        get => Preferences.GetInt(KeyConfigVersion);
        set => Preferences.Set(KeyConfigVersion, value);
    }

    /// <summary>The build that downloaded this set; 0 while the files are being replaced.</summary>
    public static int PersistentApplicationVersion
    {
        get => Preferences.GetInt(KeyApplicationVersion);
        set => Preferences.Set(KeyApplicationVersion, value);
    }

    public static async Task<(bool isOk, string text)> GetResponse(string url)
    {
        if (!IsTrusted(url))
            return (false, "");

        try
        {
            return (true, await MainThread.Offload(() => Get(url)));
        }
        catch (OperationCanceledException)
        {
            Log.Error($"{url} timeout");
        }
        catch (Exception error) when (error is HttpRequestException or IOException)
        {
            // Without a network the present data is used.
        }
        return (false, "");
    }

    public static Task<int> GetLocalVersion(string path)
    {
        if (TryParse(Resources.ReadText(path), out int version))
            return Task.FromResult(version);

        Log.Error("cloud config: failed parse local version");
        return Task.FromResult(0);
    }

    public static async Task<int> GetRemoteVersion(string path)
    {
        var (isOk, text) = await GetResponse(path);
        if (!isOk)
            return 0;
        if (TryParse(text, out int version))
            return version;

        Log.Error("cloud config: failed parse remote version");
        return 0;
    }

    public static async Task<(bool isNeeded, int remoteVersion)> IsNeedUpdateConfigs(string localPath, string remotePath)
    {
        int local = await GetLocalVersion(localPath);
        int remote = await GetRemoteVersion(remotePath);
        // Data downloaded by another build doesn't count.
        int persistent = await IsCanLoadPersistentConfig() ? PersistentConfigVersion : 0;
        // Each build has sets of its own on the server, so what another one has refused doesn't count either.
        bool isRefused = remote == Preferences.GetInt(KeyRefusedVersion)
            && Preferences.GetInt(KeyRefusingApplicationVersion) == AssemblyInfo.BundleCode;
        return (persistent < remote && local < remote && !isRefused, remote);
    }

    /// <summary>Whether the downloaded data can be used: only by the build that has downloaded it.</summary>
    public static Task<bool> IsCanLoadPersistentConfig() =>
        Task.FromResult(PersistentApplicationVersion == AssemblyInfo.BundleCode && PersistentApplicationVersion != 0);

    public static void SaveUpdatedConfigsInfo(int remoteVersion)
    {
        PersistentConfigVersion = remoteVersion;
        PersistentApplicationVersion = AssemblyInfo.BundleCode;
        Preferences.Flush();
    }

    /// <summary>Remembers that the game can't run with this set, so that it isn't downloaded again.</summary>
    public static void Refuse(int remoteVersion)
    {
        Preferences.Set(KeyRefusedVersion, remoteVersion);
        Preferences.Set(KeyRefusingApplicationVersion, AssemblyInfo.BundleCode);
        Preferences.Flush();
    }

    /// <summary>Called when the game couldn't start. If it used downloaded data, the next start uses the built-in data.</summary>
    public static async Task OnStartFailed()
    {
        if (!await IsCanLoadPersistentConfig())
            return;
        PersistentApplicationVersion = 0;
        Refuse(PersistentConfigVersion);
    }

    /// <summary>Downloads a text. Runs on another thread and in real time, independent of frames.</summary>
    private static string Get(string url)
    {
        using var source = new CancellationTokenSource(TimeSpan.FromSeconds(TimeOut));
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        using var response = Client.Send(request, source.Token);
        response.EnsureSuccessStatusCode();
        using var reader = new StreamReader(response.Content.ReadAsStream(source.Token));
        return reader.ReadToEnd();
    }

    /// <summary>Whether the address is safe: encrypted, or on this computer.</summary>
    private static bool IsTrusted(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    private static bool TryParse(string? text, out int version) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out version);
}
