using Core;

namespace Game.Client.UI;

/// <summary>Asks for one white flash over the whole screen.</summary>
public sealed class GlobalBlinkEvent : Event;
