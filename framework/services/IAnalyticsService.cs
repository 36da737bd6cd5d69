namespace Core.Client.Services;

/// <summary>An external service that collects analytics events.</summary>
public interface IAnalyticsService
{
    public const string Available = "Available";

    /// <summary>The id by which the service knows this game.</summary>
    string AppId { get; }

    /// <summary>Checks whether the service can be used.</summary>
    /// <returns><see cref="Available"/>, or what is missing.</returns>
    Task<string> CheckDependencies();

    /// <param name="parameters">Whole numbers as long, fractions as double, everything else as text.</param>
    void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters);

    void StartDataCollection();

    void StopDataCollection();
}
