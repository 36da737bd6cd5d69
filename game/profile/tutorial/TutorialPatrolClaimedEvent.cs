/*
 * Makes TutorialModule increase its stored counter of claimed patrols.
 */
using Core;

namespace Game.Client.Tutorial;

public class TutorialPatrolClaimedEvent : Event;
