using System.Numerics;

namespace Engine;

/// <summary>
/// The fingers and keys of this frame. The mouse counts as a finger while its button is down. Scripts can add fingers and keys,
/// which are handled like real ones.
/// </summary>
public static class Input
{
    public const int MouseId = 0;

    private static readonly Key[] CommandKeys =
        OperatingSystem.IsMacOS() ? [Key.LeftCommand, Key.RightCommand] : [Key.LeftControl, Key.RightControl];

    private static readonly List<Finger> Fingers = [];
    private static readonly List<Touch> Current = [];
    private static readonly HashSet<Key> Held = [];
    private static readonly HashSet<Key> Pressed = [];
    private static readonly HashSet<Key> Repeated = [];
    private static readonly List<Key> Queued = [];
    private static readonly List<Key> QueuedRepeats = [];
    private static readonly List<char> QueuedText = [];

    /// <summary>The fingers of this frame, including those that have just been lifted.</summary>
    public static IReadOnlyList<Touch> Touches => Current;

    /// <summary>The number of fingers on the screen.</summary>
    public static int TouchCount
    {
        get
        {
            int count = 0;
            foreach (Touch touch in Current)
                count += touch.IsDown ? 1 : 0;
            return count;
        }
    }

    /// <summary>The characters typed since the last frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>How far the mouse wheel was turned in this frame.</summary>
    public static float Wheel { get; internal set; }

    /// <summary>Where on the screen the wheel was turned.</summary>
    public static Vector2 WheelPosition { get; internal set; }

    public static bool IsHeld(Key key) => Held.Contains(key);

    public static bool WasPressed(Key key) => Pressed.Contains(key);

    /// <summary>Whether a letter was pressed together with Ctrl, or with Cmd on macOS.</summary>
    public static bool WasCommanded(Key letter) => WasPressed(letter) && CommandKeys.Any(static key => IsHeld(key) || WasPressed(key));

    /// <summary>Whether a key was pressed, or is held and repeated by the keyboard. For typing texts.</summary>
    public static bool WasStruck(Key key) => Pressed.Contains(key) || Repeated.Contains(key);

    /// <summary>Puts a finger onto the screen or moves it, from the next frame on.</summary>
    public static void SetTouch(int id, Vector2 position)
    {
        Finger? finger = Fingers.Find(finger => finger.Id == id && !finger.IsLifted);
        if (finger == null)
            Fingers.Add(finger = new Finger(id));
        finger.Target = position;
    }

    /// <summary>Lifts a finger. If it was put down in the same frame, it is still visible for two frames.</summary>
    /// <param name="isCancelled">Whether the player didn't lift it himself, so that it presses nothing.</param>
    public static void EndTouch(int id, bool isCancelled = false)
    {
        if (Fingers.Find(finger => finger.Id == id && !finger.IsLifted) is { } finger)
            (finger.IsLifted, finger.IsCancelled) = (true, isCancelled);
    }

    /// <summary>Presses and releases a key in the next frame.</summary>
    public static void Press(Key key) => Queued.Add(key);

    /// <summary>Reports that the keyboard repeats a held key.</summary>
    public static void Repeat(Key key) => QueuedRepeats.Add(key);

    public static void Type(char letter) => QueuedText.Add(letter);

    /// <summary>Holds a key down or releases it.</summary>
    public static void Hold(Key key, bool down)
    {
        if (down && !Held.Contains(key))
            Queued.Add(key);
        if (down)
            Held.Add(key);
        else
            Held.Remove(key);
    }

    internal static void BeginFrame()
    {
        Current.Clear();
        for (int i = 0; i < Fingers.Count; i++)
        {
            Finger finger = Fingers[i];
            TouchPhase phase;
            if (!finger.IsSeen)
                phase = TouchPhase.Began;
            else if (finger.IsLifted)
                phase = finger.IsCancelled ? TouchPhase.Cancelled : TouchPhase.Ended;
            else
                phase = finger.Target == finger.Position ? TouchPhase.Stationary : TouchPhase.Moved;
            Vector2 delta = finger.IsSeen ? finger.Target - finger.Position : Vector2.Zero;
            finger.Position = finger.Target;
            finger.IsSeen = true;
            Current.Add(new Touch(finger.Id, finger.Position, delta, phase));
            if (phase is TouchPhase.Ended or TouchPhase.Cancelled)
                Fingers.RemoveAt(i--);
        }

        Take(Queued, Pressed);
        Take(QueuedRepeats, Repeated);
        Typed = QueuedText.Count == 0 ? "" : string.Concat(QueuedText);
        QueuedText.Clear();
    }

    internal static void Reset()
    {
        Fingers.Clear();
        Current.Clear();
        Held.Clear();
        Pressed.Clear();
        Repeated.Clear();
        Queued.Clear();
        QueuedRepeats.Clear();
        QueuedText.Clear();
        Typed = "";
        Wheel = 0;
    }

    private static void Take(List<Key> queue, HashSet<Key> keys)
    {
        keys.Clear();
        foreach (Key key in queue)
            keys.Add(key);
        queue.Clear();
    }

    private sealed class Finger(int id)
    {
        public int Id { get; } = id;

        public Vector2 Target { get; set; }

        public Vector2 Position { get; set; }

        public bool IsSeen { get; set; }

        public bool IsLifted { get; set; }

        public bool IsCancelled { get; set; }
    }
}
