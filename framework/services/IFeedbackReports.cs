namespace Core.Client.Services;

/// <summary>Reports that players write to the makers of the game, one at a time.</summary>
public interface IFeedbackReports
{
    void Configure(FeedbackLimits limits);

    /// <summary>Drops the report under way, if any, and begins a new one.</summary>
    void Begin();

    /// <returns>False when the report could not be sent; it is then still under way.</returns>
    Task<bool> Send(string summary, string description, Action<float> progress);
}

/// <summary>What a report may bring along.</summary>
public sealed record FeedbackLimits(int Events, int Measures, int FramesPerMeasure, int Screenshots, bool GatherMetrics);
