using System.Text;

namespace Engine;

/// <summary>
/// Writes whole texts so that a power cut leaves the old or the new one: temporary file, flush to the disk, rename.
/// One thread writes, and the newest text of a file wins, because some things are saved every frame and a flush can
/// take longer than one. What cannot be written waits and is tried again until it can.
/// </summary>
public static class Files
{
    private static readonly TimeSpan RetryAfter = TimeSpan.FromSeconds(3);
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);
    /// <summary>Oldest first: what is saved every frame keeps no other file waiting.</summary>
    private static readonly OrderedDictionary<string, Lazy<string>> Waiting = [];
    /// <summary>What of it could not be written, and when it is tried again.</summary>
    private static readonly Dictionary<string, long> Refused = [];
    private static readonly object Gate = new();
    private static Thread? _writer;
    private static bool _isWriting;

    /// <summary>The disk is full or refuses: the newest texts are only in memory.</summary>
    public static bool IsFailing
    {
        get
        {
            lock (Gate)
                return Refused.Count > 0;
        }
    }

    /// <summary>Returns at once; the text is on the disk after <see cref="Flush"/> at the latest.</summary>
    public static void Write(string path, string text) => Write(path, new Lazy<string>(text));

    /// <summary>The same for a text that takes long to put together: that happens on the writer's thread, from what no longer changes.</summary>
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

    /// <summary>Blocks until everything handed over so far is on the disk, or cannot get there.</summary>
    public static void Flush()
    {
        lock (Gate)
        {
            // Whoever asks now wants another try now.
            foreach (string path in Refused.Keys.ToList())
                Refused[path] = 0;
            Monitor.PulseAll(Gate);
            while (_isWriting || Waiting.Keys.Any(IsDue))
                Monitor.Wait(Gate);
        }
    }

    /// <summary>Something is not on the disk yet.</summary>
    public static bool HasWork
    {
        get
        {
            lock (Gate)
                return Waiting.Count > 0 || _isWriting;
        }
    }

    /// <summary>What the file holds or is about to hold; nothing when there is none.</summary>
    public static string? Read(string path)
    {
        lock (Gate)
        {
            if (Waiting.TryGetValue(path, out Lazy<string>? text))
                return text.Value;
            while (_isWriting)
                Monitor.Wait(Gate);
        }
        return File.Exists(path) ? File.ReadAllText(path, Utf8) : null;
    }

    /// <summary>Writes in the calling thread.</summary>
    /// <param name="ownerOnly">Nobody else on this computer may read the file.</param>
    public static void WriteNow(string path, string text, bool ownerOnly = false)
    {
        string temporary = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
        // Elsewhere the user's data folder is private already.
        if (ownerOnly && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(temporary, options))
        {
            stream.Write(Utf8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
        File.Move(temporary, path, overwrite: true);
    }

    /// <summary>A newer text of the file takes the place of the one that failed. One that fails keeps no other waiting.</summary>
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
                    Refused[path] = Environment.TickCount64 + (long)RetryAfter.TotalMilliseconds;
                }
                _isWriting = false;
                Monitor.PulseAll(Gate);
            }
        }
    }

    private static bool IsDue(string path) => !Refused.TryGetValue(path, out long again) || Environment.TickCount64 >= again;
}
