namespace Game.Client.Analytics;

/// <summary>All analytics events of the game, each as a class of its own. Send one by calling Launch().</summary>
public static partial class AnalyticsEvent;
