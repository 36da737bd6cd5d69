namespace Game.Client;

/// <summary>The fixed settings of this build.</summary>
public static class Config
{
    /// <summary>Where players rate the game for others. Empty while there is no such place.</summary>
    public const string GooglePlay = "";

    /// <summary>Where players talk to each other. Empty while there is no such place; its buttons are hidden then.</summary>
    public const string Discord = "";

    public const string AdsAndroid = "scrapway";
    public const string AdsRewardedAndroid = "Rewarded_Android";

    /// <summary>How the attribution service names the network that the adverts come from.</summary>
    public const string AdsNetwork = "scrapway_ads";

    public const string AdjustToken = "scrapway0001";
    public const string AdjustAdsRevenueToken = "advert";

    /// <summary>The names of the league's rivals.</summary>
    public const string BotNamesPath = "Misc/bots";
}
