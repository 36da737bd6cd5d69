using Core;

namespace Game.Client.UI;

/// <summary>Asks for a short white flash over the whole screen.</summary>
public sealed class GlobalBlinkEvent : Event;
