namespace Game.Client.Analytics;

public static partial class AnalyticsNaming
{
    /// <summary>The attribution service's token for each event that it knows.</summary>
    public static IReadOnlyDictionary<string, string> AdjustHashes { get; } = new Dictionary<string, string>
    {
        ["playtime_1"] = "playa0",
        ["playtime_2"] = "playb1",
        ["playtime_3"] = "playc2",
        ["playtime_4"] = "playd3",
        ["playtime_5"] = "playe4",
        ["playtime_10"] = "playf5",
        ["playtime_15"] = "playg6",
        ["playtime_30"] = "playh7",
        ["playtime_45"] = "playi8",
        ["playtime_60"] = "playj9",
        ["playtime_120"] = "playk0",
        ["playtime_240"] = "playl1",
        ["playtime_480"] = "playm2",
    };
}
