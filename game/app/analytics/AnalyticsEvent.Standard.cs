/*
 * Defines events for Firebase, with names and parameter keys written out as literals because the
 * service predefines them. A changed literal would be taken for a custom event or parameter and be
 * missing from the standard reports. They derive from FirebaseAnalyticsEvent, unlike the game's
 * own events.
 */
using System.Globalization;
using Core.Util;

namespace Game.Client.Analytics;

// Events defined by the analytics service itself, with its own names and parameters.
public static partial class AnalyticsEvent
{
    public sealed class EARN_VIRTUAL_CURRENCY : FirebaseAnalyticsEvent
    {
        public EARN_VIRTUAL_CURRENCY(InventoryItemId itemId, int count) : base("earn_virtual_currency")
        {
            Parameters["virtual_currency_name"] = itemId.GetMemberDescription();
            Parameters["value"] = count;
        }
    }

    public sealed class SPEND_VIRTUAL_CURRENCY : FirebaseAnalyticsEvent
    {
        public SPEND_VIRTUAL_CURRENCY(InventoryItemId itemId, int count, Source source) : base("spend_virtual_currency")
        {
            // What the currency was spent on is told by the source, since the event has no
            // separate item.
            Parameters["item_name"] = source.GetMemberDescription();
            Parameters["virtual_currency_name"] = itemId.GetMemberDescription();
            Parameters["value"] = count;
        }
    }

    public sealed class LEVEL_START : FirebaseAnalyticsEvent
    {
        public LEVEL_START(int level) : base("level_start")
        {
            // The level is sent as a name, hence as text. The invariant culture keeps that text
            // the same whatever the device's language.
            Parameters["level_name"] = level.ToString(CultureInfo.InvariantCulture);
        }
    }

    public sealed class LEVEL_END : FirebaseAnalyticsEvent
    {
        public LEVEL_END(int level, bool success) : base("level_end")
        {
            Parameters["level_name"] = level.ToString(CultureInfo.InvariantCulture);
            // Sent as a number: a won level gives 1, a lost one 0.
            Parameters["success"] = success ? 1 : 0;
        }
    }

    public sealed class LEVEL_UP : FirebaseAnalyticsEvent
    {
        public LEVEL_UP(int level) : base("level_up")
        {
            Parameters["level"] = level;
        }
    }

    /// <summary>
    /// AdsModule launches it just before it asks the SDK for the advert, whatever the outcome.
    /// </summary>
    public sealed class AD_IMPRESSION : FirebaseAnalyticsEvent
    {
        public AD_IMPRESSION(Source source) : base("ad_impression")
        {
            Parameters["ad_source"] = source.GetMemberDescription();
        }
    }
}
