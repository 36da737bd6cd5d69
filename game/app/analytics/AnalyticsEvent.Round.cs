/*
 * Defines the events sent during a ride, from loading to its result, together with the steps of
 * the tutorial ride. They derive from RoundAnalyticsEvent and mostly hand it nothing but a name.
 * Two carry more: RoundLoadedFirstTimeExplicit builds its name from an index, and RoundLevelUpHide
 * adds the chosen ability.
 */
using Core.Util;

namespace Game.Client.Analytics;

// Events of a ride.
public static partial class AnalyticsEvent
{
    public sealed class RoundLoadedFirstTime() : RoundAnalyticsEvent(AnalyticsNaming.EventName.RoundLoadedFirstTime);

    public sealed class RoundJoystickUse() : RoundAnalyticsEvent(AnalyticsNaming.EventName.RoundJoystickUse);

    public sealed class RoundLevelUpShow() : RoundAnalyticsEvent(AnalyticsNaming.EventName.RoundLevelUpShow);

    /// <summary>
    /// Victory, defeat and exit are separate events, so the outcome is read from the name and not
    /// from a parameter.
    /// </summary>
    public sealed class RoundResultVictory() : RoundAnalyticsEvent(AnalyticsNaming.EventName.RoundResultVictory);

    public sealed class RoundResultDefeat() : RoundAnalyticsEvent(AnalyticsNaming.EventName.RoundResultDefeat);

    public sealed class RoundResultExit() : RoundAnalyticsEvent(AnalyticsNaming.EventName.RoundResultExit);

    public sealed class TutorialRoundRideLoad() : RoundAnalyticsEvent(AnalyticsNaming.EventName.TutorialRoundRideLoad);

    public sealed class TutorialRoundRideStared() : RoundAnalyticsEvent(AnalyticsNaming.EventName.TutorialRoundRideStared);

    public sealed class TutorialRoundExperienceCollected()
        : RoundAnalyticsEvent(AnalyticsNaming.EventName.TutorialRoundExperienceCollected);

    public sealed class TutorialRoundSectorCompleted() : RoundAnalyticsEvent(AnalyticsNaming.EventName.TutorialRoundSectorCompleted);

    public sealed class TutorialRoundAbilitySelected() : RoundAnalyticsEvent(AnalyticsNaming.EventName.TutorialRoundAbilitySelected);

    public sealed class TutorialRoundConditionCompleted() : RoundAnalyticsEvent(AnalyticsNaming.EventName.TutorialRoundConditionCompleted);

    public sealed class TutorialRoundExited() : RoundAnalyticsEvent(AnalyticsNaming.EventName.TutorialRoundExited);

    /// <summary>
    /// The index becomes part of the name: 3 gives the RoundLoadedFirstTime name followed by "_3".
    /// No parameter is added here, so the name is where to look for the index.
    /// </summary>
    public sealed class RoundLoadedFirstTimeExplicit(int index)
        : RoundAnalyticsEvent($"{AnalyticsNaming.EventName.RoundLoadedFirstTime}_{index}");

    /// <summary>
    /// The counterpart of RoundLevelUpShow, which has no ability to report yet.
    /// </summary>
    public sealed class RoundLevelUpHide : RoundAnalyticsEvent
    {
        public RoundLevelUpHide(AbilityId abilityId, int abilityLevel) : base(AnalyticsNaming.EventName.RoundLevelUpHide)
        {
            // The ability goes out as its description text, the level as a number.
            Parameters[AnalyticsNaming.EventParam.AbilityId] = abilityId.GetMemberDescription();
            Parameters[AnalyticsNaming.EventParam.AbilityLevel] = abilityLevel;
        }
    }
}
