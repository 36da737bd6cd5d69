namespace Game.Client;

/// <summary>The fixed settings of this build.</summary>
public static class Config
{
    /// <summary>The address of the page where players can rate the game; empty as long as there is none.</summary>
    public const string GooglePlay = "";

    /// <summary>The address of the players' community; empty as long as there is none, and its buttons are then hidden.</summary>
    public const string Discord = "";

    public const string AdsAndroid = "scrapway";
    public const string AdsRewardedAndroid = "Rewarded_Android";

    /// <summary>The attribution service's name for the network that the adverts come from.</summary>
    public const string AdsNetwork = "scrapway_ads";

    public const string AdjustToken = "scrapway0001";
    public const string AdjustAdsRevenueToken = "advert";

    /// <summary>The file with the names of the simulated players in the league.</summary>
    public const string BotNamesPath = "Misc/bots";
}
