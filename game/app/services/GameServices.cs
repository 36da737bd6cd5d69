namespace Game.Client;

/// <summary>
/// External services that only this game uses; general ones are in PlatformServices. The program sets them before the game
/// starts.
/// </summary>
public static class GameServices
{
    public static IAuthenticationService Authentication
    {
        get => field ?? throw Missing("sign-in");
        set;
    }

    /// <summary>The player's game account on his phone; null where there is none.</summary>
    public static IPlayGames? PlayGames { get; set; }

    public static IAdsSdk Ads
    {
        get => field ?? throw Missing("adverts");
        set;
    }

    public static IAttributionService Attribution
    {
        get => field ?? throw Missing("attribution");
        set;
    }

    public static ICrashReporter CrashReporter
    {
        get => field ?? throw Missing("crash reports");
        set;
    }

    public static ILoadingTelemetry LoadingTelemetry
    {
        get => field ?? throw Missing("loading telemetry");
        set;
    }

    public static ISocialNetwork SocialNetwork
    {
        get => field ?? throw Missing("the social network");
        set;
    }

    public static IHostSystem System
    {
        get => field ?? throw Missing("the system");
        set;
    }

    private static InvalidOperationException Missing(string service) => new($"there is no service for {service}");
}
