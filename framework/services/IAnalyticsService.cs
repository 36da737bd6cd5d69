namespace Core.Client.Services;

/// <summary>A service that counts what players do.</summary>
public interface IAnalyticsService
{
    public const string Available = "Available";

    /// <summary>The name under which the service knows this game.</summary>
    string AppId { get; }

    /// <returns><see cref="Available"/>, or what is missing.</returns>
    Task<string> CheckDependencies();

    /// <param name="parameters">Whole numbers as long, fractions as double, everything else as text.</param>
    void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters);

    void StartDataCollection();

    void StopDataCollection();
}
