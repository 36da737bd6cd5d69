using Core.Client.Context;

namespace Game.Client.Season;

/// <summary>The season pass.</summary>
public sealed class SeasonModule : IClientContextModule
{
    private const string CurrentSeason = "season_01";

    private ProfileModule _profileModule = null!;

    /// <summary>Long gone while no season is on.</summary>
    public DateTime CurrentSeasonEnd => DateTime.MinValue;

    public bool HasPremium => _profileModule.Season.PurchasedPremiumSeasons.Contains(CurrentSeason);

    public void Setup(IClientContext context) => _profileModule = context.Get<ProfileModule>()!;

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    public void ActivatePremium(string seasonId)
    {
        if (HasPremium)
            return;
        _profileModule.Season.SetPremiumSeasonPurchased(seasonId);
        new SeasonUpdatedEvent().Launch();
    }
}
