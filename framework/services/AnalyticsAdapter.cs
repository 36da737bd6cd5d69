/*
 * Gives adapters the parts they share: two switches that the owner sets from outside, a JSON
 * helper for log texts, and empty defaults for the steps that a service may not need. Both
 * switches start as false. They block nothing by themselves, so SendEvent in a subclass has to
 * check them.
 */
using Core.Client.Context;
using Core.Client.Json;
using Newtonsoft.Json;

namespace Core.Client.Analytics;

/// <summary>Base of the adapters for analytics services: sending and logging can be switched on separately.</summary>
public abstract class AnalyticsAdapter : IAnalyticsAdapter
{
    public abstract AnalyticProvider Provider { get; }

    protected bool IsSendingEventsAllowed { get; private set; }

    protected bool IsLogEnabled { get; private set; }

    public virtual Task Initialize(IClientContext context, bool isSandbox) => Task.CompletedTask;

    public virtual void Stop()
    {
    }

    public void EnableSendingEvents(bool value) => IsSendingEventsAllowed = value;

    public void EnableLogEvents(bool value) => IsLogEnabled = value;

    public virtual void StartDataCollection()
    {
    }

    public abstract void SendEvent(AnalyticsEvent e);

    protected static string ToJsonString(object o) =>
        JsonConvert.SerializeObject(o, Formatting.Indented, DefaultJsonSerializerSettings.AutoSettings);
}
