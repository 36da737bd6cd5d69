/*
 * Begin notes the time and resets the screenshot count, TakeScreenshot captures the window up to
 * the configured limit, and Send writes the texts as JSON. Screenshots and report are separate
 * files, related only by the UTC times in their names.
 */
using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>Writes each feedback report into a file of its own.</summary>
public sealed class FeedbackFolder(ServiceConditions conditions) : IFeedbackReports
{
    private FeedbackLimits? _limits;
    private DateTime _begun;
    private int _screenshots;

    public void Configure(FeedbackLimits limits) => _limits = limits;

    public void Begin() => (_begun, _screenshots) = (Clock.UtcNow, 0);

    public void TakeScreenshot()
    {
        // Before Configure the limit is null, which makes the comparison false, so nothing is
        // captured. A failed capture does not use up the limit.
        if (_screenshots < _limits?.Screenshots && GameWindow.Capture(NewPath(".png")))
            _screenshots++;
    }

    public async Task<bool> Send(string summary, string description, Action<float> progress)
    {
        try
        {
            progress(0);
            await conditions.Travel();
            if (conditions.Refuses)
                return false;
            // The system is named only if the limits allow metrics; otherwise the field stays
            // empty.
            string system = _limits is { GatherMetrics: true } ? Device.System : "";
            var feedback = new { begun = _begun, summary, description, Device.Version, system };
            Files.WriteNow(NewPath(".json"), JsonConvert.SerializeObject(feedback, Formatting.Indented), ownerOnly: true);
            progress(1);
            return true;
        }
        catch (IOException error)
        {
            // Reached when the service is set to fail as well as when writing fails.
            Log.Error("feedback report :: " + error.Message);
            return false;
        }
    }

    private static string NewPath(string ending)
    {
        string path = DataFolder.File($"reports/{Clock.UtcNow:yyyyMMdd-HHmmss-fff}{ending}");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }
}
