namespace Game.Client;

/// <summary>
/// What the game itself needs of the world outside, beside the framework's platform services. The program plugs its
/// services in before it starts the game.
/// </summary>
public static class GameServices
{
    public static IAuthenticationService Authentication
    {
        get => field ?? throw Missing("sign-in");
        set;
    }

    /// <summary>Only some phones have it.</summary>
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
