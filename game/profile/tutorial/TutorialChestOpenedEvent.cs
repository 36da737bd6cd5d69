/*
 * Launched when a bought chest is shown; TutorialModule counts it.
 */
using Core;

namespace Game.Client.Tutorial;

public class TutorialChestOpenedEvent : Event;
