/*
 * Ends the lock early, as ExtendedButtonState resets its timer on it.
 */
namespace Core.Client.UI;

public sealed class ExtendedButtonEnableEvent : Event;
