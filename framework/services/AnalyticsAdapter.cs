using Core.Client.Context;
using Core.Client.Json;
using Newtonsoft.Json;

namespace Core.Client.Analytics;

/// <summary>What adapters have in common: two switches, both off at first, and how parameters look in the log.</summary>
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
