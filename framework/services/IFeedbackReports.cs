namespace Core.Client.Services;

/// <summary>Sends reports that players write to the developers, one at a time.</summary>
public interface IFeedbackReports
{
    void Configure(FeedbackLimits limits);

    /// <summary>Begins a new report and discards an unfinished one.</summary>
    void Begin();

    /// <summary>Adds a picture of what the player sees, if the report may contain another one.</summary>
    void TakeScreenshot();

    /// <summary>Sends the report.</summary>
    /// <returns>False when it couldn't be sent; it can then be sent again.</returns>
    Task<bool> Send(string summary, string description, Action<float> progress);
}

/// <summary>How much additional data a report may contain.</summary>
public sealed record FeedbackLimits(int Events, int Measures, int FramesPerMeasure, int Screenshots, bool GatherMetrics);
