/*
 * Gives each step of the chest, equipment, merge, patrol, rewards, seasons and talents tutorials
 * an event type of its own. Each class passes one constant from AnalyticsNaming.EventName to
 * CoreAnalyticsEvent and adds no parameters, so the name alone identifies tutorial and step. Every
 * tutorial has a Start and a Skip event, while the steps between them differ. A new step needs
 * both a name constant and a class here.
 */
namespace Game.Client.Analytics;

// Events for the steps of the lobby's tutorials.
public static partial class AnalyticsEvent
{
    public sealed class TutorialChestStart() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialChestStart);

    public sealed class TutorialChestFinish() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialChestFinish);

    public sealed class TutorialChestSkip() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialChestSkip);

    /// <summary>
    /// A step of its own beside TutorialChestFinish, so the way back can be counted separately from
    /// the finish.
    /// </summary>
    public sealed class TutorialChestCompletedBack() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialChestCompletedBack);

    /// <summary>
    /// The equipment tutorial has no Finish event. Its progress shows in Select, Equipped and
    /// NavigatedBack, so a report that looks for Finish in every tutorial would miss it.
    /// </summary>
    public sealed class TutorialEquipmentStart() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialEquipmentStart);

    public sealed class TutorialEquipmentSelect() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialEquipmentSelect);

    public sealed class TutorialEquipmentEquipped() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialEquipmentEquipped);

    public sealed class TutorialEquipmentNavigatedBack() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialEquipmentNavigatedBack);

    public sealed class TutorialEquipmentSkip() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialEquipmentSkip);

    /// <summary>
    /// The merge tutorial has no Select event: Start is followed by Finish or Skip.
    /// </summary>
    public sealed class TutorialMergeStart() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialMergeStart);

    public sealed class TutorialMergeFinish() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialMergeFinish);

    public sealed class TutorialMergeSkip() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialMergeSkip);

    /// <summary>
    /// Patrol, seasons and talents use the same four events, Start, Select, Finish and Skip, so
    /// their figures can be compared step by step.
    /// </summary>
    public sealed class TutorialPatrolStart() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialPatrolStart);

    public sealed class TutorialPatrolSelect() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialPatrolSelect);

    public sealed class TutorialPatrolFinish() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialPatrolFinish);

    public sealed class TutorialPatrolSkip() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialPatrolSkip);

    public sealed class TutorialRewardsStart() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialRewardsStart);

    public sealed class TutorialRewardsSelect() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialRewardsSelect);

    public sealed class TutorialRewardsFinish() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialRewardsFinish);

    public sealed class TutorialRewardsSkip() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialRewardsSkip);

    /// <summary>
    /// Rewards have the same four events as patrol and, like the chest tutorial, this additional
    /// one for going back.
    /// </summary>
    public sealed class TutorialRewardsCompletedBack() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialRewardsCompletedBack);

    public sealed class TutorialSeasonsStart() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialSeasonsStart);

    public sealed class TutorialSeasonsSelect() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialSeasonsSelect);

    public sealed class TutorialSeasonsFinish() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialSeasonsFinish);

    public sealed class TutorialSeasonsSkip() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialSeasonsSkip);

    public sealed class TutorialTalentsStart() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialTalentsStart);

    public sealed class TutorialTalentsSelect() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialTalentsSelect);

    public sealed class TutorialTalentsFinish() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialTalentsFinish);

    public sealed class TutorialTalentsSkip() : CoreAnalyticsEvent(AnalyticsNaming.EventName.TutorialTalentsSkip);
}
