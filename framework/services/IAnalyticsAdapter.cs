/*
 * AnalyticsModule calls Initialize, then StartDataCollection, and only then SendEvent; Stop
 * follows when the application is destroyed.
 */
using Core.Client.Context;

namespace Core.Client.Analytics;

/// <summary>Connects the game to one analytics service.</summary>
public interface IAnalyticsAdapter
{
    AnalyticProvider Provider { get; }

    Task Initialize(IClientContext context, bool isSandbox);

    void Stop();

    void EnableSendingEvents(bool value);

    void EnableLogEvents(bool value);

    void StartDataCollection();

    void SendEvent(AnalyticsEvent e);
}
