/*
 * Measures each frame between Begin and End and gathers logged errors from the moment it is
 * created. Report sums up the frames and starts the count anew, while exceptions and errors are
 * taken separately. Dispose ends the subscription to the log.
 */
using Engine;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>Collects the cost of frames and the errors since the last report.</summary>
public sealed class FrameLog : IDisposable
{
    /// <summary>milliseconds of a frame that a player notices</summary>
    private const double Hitch = 8; // ms

    private readonly List<double> _milliseconds = [];
    private readonly List<string> _exceptions = [];
    private readonly List<string> _errors = [];
    private FrameCost _start;
    private long _bytes;

    public FrameLog() => Log.Written += Note;

    public FrameCost Last { get; private set; }

    public void Begin() => _start = FrameCost.Now();

    public void End()
    {
        // The difference of two running totals is the cost of this frame alone.
        Last = FrameCost.Now() - _start;
        _bytes += Last.Bytes;
        _milliseconds.Add(Last.Milliseconds);
    }

    public JObject Report()
    {
        // Share picks by position, so the list must be in order before the report is built.
        _milliseconds.Sort();
        var report = new JObject
        {
            ["count"] = _milliseconds.Count,
            ["cpu_ms_median"] = Share(0.5),
            ["cpu_ms_p99"] = Share(0.99),
            ["cpu_ms_worst"] = Share(1),
            ["hitches"] = _milliseconds.Count(milliseconds => milliseconds > Hitch),
            ["allocated_bytes_per_frame"] = _milliseconds.Count == 0 ? 0 : _bytes / _milliseconds.Count,
        };
        _milliseconds.Clear();
        _bytes = 0;
        return report;
    }

    public JArray TakeExceptions() => Take(_exceptions);

    public JArray TakeErrors() => Take(_errors);

    public void Dispose() => Log.Written -= Note;

    private static JArray Take(List<string> texts)
    {
        // Note locks the same list, so no message can slip in between the copy and the clearing
        // and get lost.
        lock (texts)
        {
            var taken = new JArray(texts);
            texts.Clear();
            return taken;
        }
    }

    /// <summary>
    /// Rounds the position down: of 200 sorted frames, 0.99 takes index 197, and 1 takes the last
    /// and slowest.
    /// </summary>
    private double Share(double share) =>
        _milliseconds.Count == 0 ? 0 : Math.Round(_milliseconds[(int)(share * (_milliseconds.Count - 1))], 2);

    private void Note(string text, string stack, LogKind kind)
    {
        List<string>? list = kind switch
        {
            LogKind.Exception => _exceptions,
            LogKind.Error or LogKind.Assert => _errors,
            _ => null,
        };
        if (list == null)
            return;
        // The stack is kept in place of the text wherever there is one.
        lock (list)
            list.Add(stack.Length > 0 ? stack : text);
    }
}
