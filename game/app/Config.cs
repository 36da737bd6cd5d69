namespace Game.Client;

/// <summary>The fixed settings of this build.</summary>
public static class Config
{
    /// <summary>Where players rate the game for others. Empty while there is no such place.</summary>
    public const string GooglePlay = "";

    public const string Discord = "https://scrapway.example/chat";
    public const string Privacy = "https://scrapway.example/privacy";
    public const string Terms = "https://scrapway.example/terms";

    public const string AdsAndroid = "scrapway";
    public const string AdsRewardedAndroid = "Rewarded_Android";

    /// <summary>How the attribution service names the network that the adverts come from.</summary>
    public const string AdsNetwork = "scrapway_ads";

    public const string AdjustToken = "scrapway0001";
    public const string AdjustAdsRevenueToken = "advert";

    /// <summary>The names of the league's rivals.</summary>
    public const string BotNamesPath = "Misc/bots";
}
