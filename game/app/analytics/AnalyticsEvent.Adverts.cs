/*
 * Defines the events that mark the start and the rewarded end of an advert and the minutes played.
 * Each constructor passes its name to the base class and fills Parameters. Their Provider is All,
 * so they aren't tied to a single service.
 */
using Core.Client.Analytics;
using Core.Util;

namespace Game.Client.Analytics;

// Events about adverts and the time played, which all services receive.
public static partial class AnalyticsEvent
{
    public sealed class AdvertisementStartShow : CoreAnalyticsEvent
    {
        public AdvertisementStartShow(Source source) : base(AnalyticsNaming.EventName.AdvertisementStartShow)
        {
            Parameters[AnalyticsNaming.EventParam.Source] = source.GetMemberDescription();
        }

        public override AnalyticProvider Provider => AnalyticProvider.All;
    }

    /// <summary>
    /// AdsModule launches it only when the reward was earned, so a start without a finish means
    /// that the advert failed or was broken off.
    /// </summary>
    public sealed class AdvertisementFinishShow : CoreAnalyticsEvent
    {
        public AdvertisementFinishShow(Source source) : base(AnalyticsNaming.EventName.AdvertisementFinishShow)
        {
            Parameters[AnalyticsNaming.EventParam.Source] = source.GetMemberDescription();
        }

        public override AnalyticProvider Provider => AnalyticProvider.All;
    }

    public sealed class Playtime : CoreAnalyticsEvent
    {
        public Playtime(int playtimeInMinutes) : base(AnalyticsNaming.EventName.Playtime)
        {
            Parameters[AnalyticsNaming.EventParam.Playtime] = playtimeInMinutes;
        }

        public override AnalyticProvider Provider => AnalyticProvider.All;
    }

    /// <summary>
    /// Puts the minutes into the name as well: 5 minutes gives the Playtime name followed by "_5".
    /// Each value thus counts as an event of its own.
    /// </summary>
    public sealed class PlaytimeExplicit : CoreAnalyticsEvent
    {
        public PlaytimeExplicit(int playtimeInMinutes) : base($"{AnalyticsNaming.EventName.Playtime}_{playtimeInMinutes}")
        {
            Parameters[AnalyticsNaming.EventParam.Playtime] = playtimeInMinutes;
        }

        public override AnalyticProvider Provider => AnalyticProvider.All;
    }
}
