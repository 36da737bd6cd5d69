namespace Game.Client.Analytics;

/// <summary>The catalogue: every fact that the game reports, as a small class of its own. Raise one with Launch().</summary>
public static partial class AnalyticsEvent;
