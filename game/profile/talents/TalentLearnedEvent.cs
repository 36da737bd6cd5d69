/*
 * Launched by TalentsModule after the new count is stored and totals recalculated.
 */
using Core;

namespace Game.Client;

public class TalentLearnedEvent : Event;
