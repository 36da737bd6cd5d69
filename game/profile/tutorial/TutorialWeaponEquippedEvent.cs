/*
 * Makes TutorialModule increase its stored counter of equipped weapons.
 */
using Core;

namespace Game.Client.Tutorial;

public class TutorialWeaponEquippedEvent : Event;
