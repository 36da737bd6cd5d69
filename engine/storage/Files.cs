using System.Text;

namespace Engine;

/// <summary>
/// Writes files so that a power failure leaves either the old or the new text. A thread of its own does this. Only the newest
/// text of a file is written, because some are saved in every frame. If writing fails, it is tried again later.
/// </summary>
public static class Files
{
    private const int ReplaceTries = 50, ReplacePause = 20; // milliseconds
    private static readonly TimeSpan RetryAfter = TimeSpan.FromSeconds(3);
    private static readonly SystemClock RealTime = new();
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);
    /// <summary>The texts to be written, oldest first, so that a file that is saved in every frame doesn't delay the others.</summary>
    private static readonly OrderedDictionary<string, Lazy<string>> Waiting = [];
    /// <summary>The files that couldn't be written, with the time of the next attempt.</summary>
    private static readonly Dictionary<string, double> Refused = [];
    private static readonly object Gate = new();
    private static Thread? _writer;
    private static bool _isWriting;

    /// <summary>Whether files can't be written, for example because the disk is full. The newest texts are then only in memory.</summary>
    public static bool IsFailing
    {
        get
        {
            lock (Gate)
                return Refused.Count > 0;
        }
    }

    /// <summary>Writes a text in the background. <see cref="Flush"/> waits until it is on the disk.</summary>
    public static void Write(string path, string text) => Write(path, new Lazy<string>(text));

    /// <summary>
    /// Writes a text that takes long to create. The function is called on the writing thread, so it must only use data that no
    /// longer changes.
    /// </summary>
    public static void Write(string path, Func<string> text) => Write(path, new Lazy<string>(text));

    private static void Write(string path, Lazy<string> text)
    {
        lock (Gate)
        {
            Waiting[path] = text;
            if (_writer == null)
            {
                _writer = new Thread(WriteForever) { IsBackground = true, Name = "file writer" };
                _writer.Start();
            }
            Monitor.PulseAll(Gate);
        }
    }

    /// <summary>Waits until everything has been written or has failed.</summary>
    public static void Flush()
    {
        lock (Gate)
        {
            // Try failed files again at once.
            foreach (string path in Refused.Keys.ToList())
                Refused[path] = 0;
            Monitor.PulseAll(Gate);
            while (_isWriting || Waiting.Keys.Any(IsDue))
                Monitor.Wait(Gate);
        }
    }

    /// <summary>Whether something still has to be written.</summary>
    public static bool HasWork
    {
        get
        {
            lock (Gate)
                return Waiting.Count > 0 || _isWriting;
        }
    }

    /// <summary>The newest text of a file, even if it hasn't been written yet; null if there is none.</summary>
    public static string? Read(string path)
    {
        lock (Gate)
        {
            if (Waiting.TryGetValue(path, out Lazy<string>? text))
                return text.Value;
            while (_isWriting)
                Monitor.Wait(Gate);
            // Still under the lock, because Windows doesn't replace a file that is being read.
            return File.Exists(path) ? File.ReadAllText(path, Utf8) : null;
        }
    }

    /// <summary>Writes a text at once, on the calling thread.</summary>
    /// <param name="ownerOnly">Whether other users of this computer must not read the file.</param>
    public static void WriteNow(string path, string text, bool ownerOnly = false)
    {
        string temporary = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
        // On Windows the user's data folder is private already.
        if (ownerOnly && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(temporary, options))
        {
            stream.Write(Utf8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
        Replace(path, temporary);
    }

    /// <summary>
    /// Puts a new file in the place of an old one. Windows refuses this while another program, such as a virus scanner, reads one
    /// of them, but that is over soon.
    /// </summary>
    private static void Replace(string path, string newer)
    {
        for (int triesLeft = ReplaceTries; ; triesLeft--)
        {
            try
            {
                File.Move(newer, path, overwrite: true);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && triesLeft > 1)
            {
                Thread.Sleep(ReplacePause);
            }
        }
    }

    /// <summary>
    /// The loop of the writing thread. A file that fails doesn't stop the others, and a newer text replaces one that has failed.
    /// </summary>
    private static void WriteForever()
    {
        while (true)
        {
            string path;
            Lazy<string> text;
            lock (Gate)
            {
                while (!Waiting.Keys.Any(IsDue))
                    Monitor.Wait(Gate, RetryAfter);
                path = Waiting.Keys.First(IsDue);
                Waiting.Remove(path, out text!);
                _isWriting = true;
            }
            Exception? problem = null;
            try
            {
                WriteNow(path, text.Value);
            }
            catch (Exception error)
            {
                problem = error;
            }
            if (problem != null && !IsFailing)
                Log.Exception(problem);
            lock (Gate)
            {
                Refused.Remove(path);
                if (problem != null)
                {
                    Waiting.TryAdd(path, text);
                    Refused[path] = RealTime.Seconds + RetryAfter.TotalSeconds;
                }
                _isWriting = false;
                Monitor.PulseAll(Gate);
            }
        }
    }

    private static bool IsDue(string path) => !Refused.TryGetValue(path, out double again) || RealTime.Seconds >= again;
}
