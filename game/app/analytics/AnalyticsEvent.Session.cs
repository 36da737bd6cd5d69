/*
 * Defines the events for launching the game, loading configs, accepting the privacy terms,
 * arriving in a scene, levelling up the account and rating the game. Most are bare markers whose
 * name says everything. SceneLoaded and RateResult also fill Parameters, under keys taken from
 * AnalyticsNaming.
 */
using Core.Util;
using Game.Client.Rate;

namespace Game.Client.Analytics;

// Events about the start of the game, changes of scene and the player's account.
public static partial class AnalyticsEvent
{
    public sealed class InitialLaunch() : CoreAnalyticsEvent(AnalyticsNaming.EventName.InitialLaunch);

    public sealed class ConfigsStartLoad() : CoreAnalyticsEvent(AnalyticsNaming.EventName.ConfigsStartLoad);

    public sealed class ConfigsFinishLoad() : CoreAnalyticsEvent(AnalyticsNaming.EventName.ConfigsFinishLoad);

    public sealed class PrivacyShown() : CoreAnalyticsEvent(AnalyticsNaming.EventName.PrivacyShown);

    public sealed class PrivacyAccepted() : CoreAnalyticsEvent(AnalyticsNaming.EventName.PrivacyAccepted);

    public sealed class LobbyReady() : CoreAnalyticsEvent(AnalyticsNaming.EventName.LobbyReady);

    public sealed class RoundReady() : CoreAnalyticsEvent(AnalyticsNaming.EventName.RoundReady);

    public sealed class RoundPlay() : CoreAnalyticsEvent(AnalyticsNaming.EventName.RoundPlay);

    public sealed class AccountLevelUp() : CoreAnalyticsEvent(AnalyticsNaming.EventName.AccountLevelUp);

    /// <summary>
    /// One event name serves all scenes, and the parameter tells them apart.
    /// </summary>
    public sealed class SceneLoaded : CoreAnalyticsEvent
    {
        public SceneLoaded(string sceneName) : base(AnalyticsNaming.EventName.SceneLoaded)
        {
            Parameters[AnalyticsNaming.EventParam.SceneName] = sceneName;
        }
    }

    public sealed class RateResult : CoreAnalyticsEvent
    {
        /// <summary>
        /// Joins the player's answer with the schedule entry that led to the question, so results
        /// can be grouped by condition or by RateId. Result and condition are enum values and go
        /// out as their descriptions.
        /// </summary>
        public RateResult(RateScheduleConfig config, int stars, RateResultType result) : base(AnalyticsNaming.EventName.RateResult)
        {
            Parameters[AnalyticsNaming.EventParam.RateResult] = result.GetMemberDescription();
            Parameters[AnalyticsNaming.EventParam.RateStars] = stars;
            Parameters[AnalyticsNaming.EventParam.RateCondition] = config.Condition.GetMemberDescription();
            Parameters[AnalyticsNaming.EventParam.RateId] = config.RateId;
        }
    }
}
