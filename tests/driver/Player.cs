/*
 * Drives the game from text commands, one line at a time. Do picks a handler by the words of the
 * line, and the handlers set input or call the game, then let time pass through Frame, the one
 * place where the program advances and its cost is measured. Once the program reports its end,
 * IsOver stops the loops that wait. The finger's position and the scripted player carry over from
 * one command to the next.
 */
using System.Globalization;
using System.Numerics;
using Desktop;
using Driver.Players;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>Plays the real game by commands, which press buttons, read the screen and let time pass.</summary>
public sealed partial class Player : IDisposable
{
    /// <summary>
    /// The scripted player is given this same id, so it and the touch commands move one finger.
    /// </summary>
    private const int FingerId = 100;

    private readonly GameProgram _program;
    private readonly FrameLog _frames = new();
    /// <summary>
    /// In pixels. Touch and Move set it, and the next Move starts from it, even if the finger was
    /// lifted in between.
    /// </summary>
    private Vector2 _finger;
    /// <summary>
    /// Null unless "play" has switched it on; while set, it acts before every frame.
    /// </summary>
    private ScriptedPlayer? _scripted;

    public Player(GameOptions options, bool isPlayed)
    {
        // The profile is written before the program is created, so that it is there when the game
        // starts.
        if (isPlayed)
            PlayedFolder.Prepare(options.DataFolder);
        _program = new GameProgram(options with { Environment = BuildEnvironment.Development });
        _program.Start();
        // The pictures show what players see.
        DebugSettings.Instance.IsNoGraph = true;
        Application.CheckDebugEnvironment(isDevelopment: true);
    }

    /// <summary>
    /// Set by Frame alone, when the program says it won't go on; the program is closed at that
    /// moment.
    /// </summary>
    public bool IsOver { get; private set; }

    public FrameCost LastFrame => _frames.Last;

    public CommandResult Do(string line)
    {
        // Runs of spaces count as one, so a blank line yields no words and ends as an unknown
        // command. "press" and "click" cut their name from the whole line instead, because names
        // may contain spaces.
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        try
        {
            return words switch
            {
                ["frames", var count] => Frames(int.Parse(count, CultureInfo.InvariantCulture)),
                ["seconds", var seconds] => Seconds(Number(seconds)),
                ["until", .. var what] => UntilReached(what),
                ["give", var item, var count] => AtHome(() => PlayerPossessions.Give(item, int.Parse(count, CultureInfo.InvariantCulture))),
                ["see"] => CommandResult.Good(ScreenReader.See()),
                ["press", ..] => Press(line["press".Length..].Trim()),
                ["click", ..] => Click(line["click".Length..].Trim()),
                ["drag", var x, var y, var toX, var toY] => Drag(new Vector2(Number(x), Number(y)), new Vector2(Number(toX), Number(toY))),
                ["touch", var x, var y] => Touch(Number(x), Number(y)),
                ["move", var x, var y, var seconds] => Move(Number(x), Number(y), Number(seconds)),
                ["release"] => Release(),
                ["key", var key] => PressKey(Enum.Parse<Key>(key, ignoreCase: true)),
                ["hold", var key] => Run(() => Input.Hold(Enum.Parse<Key>(key, ignoreCase: true), true)),
                ["loose", var key] => Run(() => Input.Hold(Enum.Parse<Key>(key, ignoreCase: true), false)),
                ["state"] => CommandResult.Good(State()),
                ["ride", var level] => StartRide(level),
                ["ride", var level, "wheel"] => StartRide(level, atWheel: true),
                ["lobby"] => GoToLobby(),
                ["gear", var day] => AtHome(() => TypicalProgress.Reach(Number(day), "shot_gun")), // the gun of the first chest
                ["gear", var day, var gun] => AtHome(() => TypicalProgress.Reach(Number(day), gun)),
                ["win"] => InRide(Ride.Win),
                ["die"] => InRide(Ride.Die),
                ["hurt", var damage] => InRide(() => Ride.Hurt(int.Parse(damage, CultureInfo.InvariantCulture))),
                ["ability", var name, var level] => InRide(() => Ride.SetAbility(name, int.Parse(level, CultureInfo.InvariantCulture))),
                ["spawn", var name] => Spawning.Spawn(name, 40),
                ["spawn", var name, var ahead] => Spawning.Spawn(name, Number(ahead)),
                ["spawn", var name, var ahead, var count] =>
                    Spawning.SpawnCrowd(name, Number(ahead), int.Parse(count, CultureInfo.InvariantCulture)),
                ["burst", var radius] => InRide(() => Ride.Burst(Number(radius))),
                ["shot", var file] => Shot(file),
                ["compare", var file] => Compare(file),
                ["scene", var name] => OpenScene(name),
                ["clock", var shift] => ShiftClock(shift),
                ["seed", var seed] => Run(() => Chance.Seed(int.Parse(seed, CultureInfo.InvariantCulture))),
                ["focus", "on"] => Run(() => AppEvents.SetFocus(true)),
                ["focus", "off"] => Run(() => AppEvents.SetFocus(false)),
                ["play", "off"] => Run(StopPlaying),
                ["play", var skill] => Run(() => _scripted = new ScriptedPlayer(PlayerSkill.Named(skill), FingerId)),
                ["quit"] => Quit(),
                _ => CommandResult.Bad($"unknown command \"{line}\""),
            };
        }
        catch (Exception error) when (error is FormatException or ArgumentException or OverflowException)
        {
            // Numbers that can't be read and unknown names of keys become an ordinary refusal.
            // Exceptions of other kinds go on to the caller.
            return CommandResult.Bad(error.Message);
        }
    }

    /// <summary>Carries out a command and fails if it isn't possible.</summary>
    public JToken Must(string line)
    {
        // A success without a value gives an empty object, so the caller needn't check for null.
        CommandResult answer = Do(line);
        return answer.IsGood ? answer.Value ?? new JObject() : throw new InvalidOperationException($"{line}: {answer.Problem}");
    }

    public void Dispose()
    {
        // Quitting still runs frames, which are logged, so the log is let go last.
        if (!IsOver)
            Quit();
        _frames.Dispose();
    }

    /// <summary>
    /// The decimal sign is a point whatever the machine's language, so scripts work the same
    /// everywhere.
    /// </summary>
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private CommandResult Run(Action action)
    {
        Frame(action);
        return CommandResult.Good();
    }

    private CommandResult InRide(Action action) => Ride.IsUnderWay ? Run(action) : CommandResult.Bad("there is no ride");

    /// <summary>Carries out changes to what the player owns, as soon as the game has started.</summary>
    private CommandResult AtHome(Action action) =>
        Until(() => Ride.Context is "lobby" or "round" && Application.Instance!.LocalContext.IsLoaded)
            ? Run(action)
            : CommandResult.Bad("the game does not start");

    /// <param name="action">Something the driver does in this frame; its cost is counted too.</param>
    private void Frame(Action? action = null)
    {
        // The scripted player acts before the measurement begins and AwaitTurn waits after it has
        // ended, so neither counts as the frame's cost.
        _scripted?.Play();
        _frames.Begin();
        action?.Invoke();
        IsOver = !_program.Frame();
        _frames.End();
        if (IsOver)
            _program.Close();
        else
            _program.AwaitTurn();
    }

    private void StopPlaying()
    {
        _scripted?.Stop();
        _scripted = null;
    }

    private CommandResult Frames(int count)
    {
        for (int i = 0; i < count && !IsOver; i++)
            Frame();
        return CommandResult.Good();
    }

    private CommandResult Seconds(float seconds)
    {
        // Counts by the game's clock and checks between frames, so the last frame may overshoot
        // the given time.
        for (double end = Clock.Seconds + seconds; Clock.Seconds < end && !IsOver;)
            Frame();
        return CommandResult.Good();
    }

    private CommandResult Await(Task task)
    {
        // Frames must go on while the task runs, since loading may depend on them; blocking here
        // would halt the game.
        while (!task.IsCompleted && !IsOver)
            Frame();
        Frames(1);
        // The innermost exception tells the cause. There is none if the task was cancelled or the
        // game ended first, hence the fallback text.
        return task.IsCompletedSuccessfully
            ? CommandResult.Good()
            : CommandResult.Bad(task.Exception?.GetBaseException().Message ?? "it never came to an end");
    }

    /// <summary>Touches an element and lifts the finger again.</summary>
    private CommandResult Press(string name) =>
        ScreenReader.Find(name) is { } thing ? Press(thing) : CommandResult.Bad($"there is nothing \"{name}\" to press");

    public CommandResult Press(UIObject thing)
    {
        // Lift the finger first: one that is already down would only move.
        Release();
        if (AwaitCover(thing) is { } cover)
            return CommandResult.Bad($"{cover} catches it");
        Input.SetTouch(FingerId, thing.Rect.ScreenCenter);
        // The finger stays down for three frames and goes up in a fourth, so the game sees a touch
        // that begins, lasts and ends.
        Frames(3);
        return Release();
    }

    /// <summary>Clicks an element with the real mouse.</summary>
    private CommandResult Click(string name)
    {
        if (ScreenReader.Find(name) is not { } thing)
            return CommandResult.Bad($"there is nothing \"{name}\" to click");
        if (AwaitCover(thing) is { } cover)
            return CommandResult.Bad($"{cover} catches it");
        if (!RealMouse.Click(thing.Rect.ScreenCenter))
            return CommandResult.Bad("the real mouse can't be moved");
        // A fast run doesn't look at the mouse in every frame.
        return Frames(30);
    }

    /// <summary>Presses the real mouse's button at one place, and lets go at another, which may lie outside the window.</summary>
    private CommandResult Drag(Vector2 from, Vector2 to)
    {
        Vector2 screen = new(Screen.Width, Screen.Height);
        // Places are shares of the window: 0.5 of a width of 540 is pixel 270. Shares below 0 or
        // above 1 lie outside it.
        bool isDone = RealMouse.Do("mousedown", from * screen);
        Frames(30);
        // The operator doesn't skip its right side, so the button is let go even if pressing it
        // failed.
        isDone &= RealMouse.Do("mouseup", to * screen);
        Frames(30);
        return isDone ? CommandResult.Good() : CommandResult.Bad("the real mouse can't be moved");
    }

    /// <summary>What covers an element. What has just opened or been uncovered ignores touches for a moment, which is waited for.</summary>
    private string? AwaitCover(UIObject thing)
    {
        // Waits at most one second of unscaled time, which keeps running when the game slows or
        // pauses its own. Null means that the element is free.
        for (double end = Time.UnscaledNow + 1; ScreenReader.Cover(thing) != null && Time.UnscaledNow < end && !IsOver;)
            Frame();
        return ScreenReader.Cover(thing);
    }

    private CommandResult Touch(float x, float y)
    {
        // Takes shares of the screen from 0 to 1 and leaves the finger down until it is released.
        _finger = new Vector2(x * Screen.Width, y * Screen.Height);
        Input.SetTouch(FingerId, _finger);
        return Frames(1);
    }

    private CommandResult Move(float x, float y, float seconds)
    {
        Vector2 from = _finger, to = new(x * Screen.Width, y * Screen.Height);
        double start = Clock.Seconds;
        do
        {
            // The share of the way follows from the time passed: half a second into a move of two
            // gives 0.25. Without a duration the finger jumps to its goal in one frame.
            float t = seconds <= 0 ? 1 : Maths.Clamp01((float)(Clock.Seconds - start) / seconds);
            _finger = Vector2.Lerp(from, to, t);
            Input.SetTouch(FingerId, _finger);
            Frame();
        }
        while (_finger != to && !IsOver);
        return CommandResult.Good();
    }

    private CommandResult Release()
    {
        // Lifting takes effect in the frame that follows, so one is run before the command ends.
        Input.EndTouch(FingerId);
        return Frames(1);
    }

    private CommandResult PressKey(Key key)
    {
        Input.Press(key);
        // Some keys also type a character.
        if (key is Key.Space or >= Key.A and <= Key.Z)
            Input.Type(char.ToLowerInvariant((char)key));
        return Frames(1);
    }

    /// <summary>Leaves the game for a development scene, such as "ui_kit". There is no way back.</summary>
    private CommandResult OpenScene(string name)
    {
        // Checked before anything is destroyed, so a wrong name leaves the game intact.
        if (!Scenes.IsKnown(name))
            return CommandResult.Bad($"there is no scene \"{name}\"");
        Frames(30);
        // Both lists are copied because destroying objects may change them during the loop. The
        // persistent scene is emptied too, so nothing of the game remains beside the new scene.
        foreach (Scene scene in Scenes.Loaded.Append(Scenes.Persistent).ToList())
        {
            foreach (SceneObject root in scene.Roots.ToList())
                root.Destroy();
        }
        Frames(30);
        return Await(Scenes.Load(name));
    }

    private static CommandResult Shot(string file, bool isSoftware = false)
    {
        if (!GameWindow.IsOpen)
            return CommandResult.Bad("there is no picture: the game runs without a window");
        // The picture is drawn anew, so it would hide that the window shows nothing.
        if (GameWindow.IsEmpty)
            return CommandResult.Bad("there is no picture: the window is still empty");
        // A bare file name has no folder to create, and the full path supplies one.
        file = Path.GetFullPath(file);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return GameWindow.Capture(file, isSoftware) ? CommandResult.Good() : CommandResult.Bad($"could not write {file}");
    }

    /// <summary>Takes one moment twice: FILE-software.png as the processor draws it, and FILE-card.png as graphics cards do.</summary>
    private static CommandResult Compare(string file)
    {
        // Only graphics cards let bright things glow.
        Atmosphere? air = WorldCamera.Current?.World.Atmosphere;
        float bloom = air?.Bloom ?? 0;
        air?.Bloom = 0;
        // No frame runs between the two pictures, so both show the same moment and differ only in
        // how they are drawn.
        CommandResult software = Shot(file + "-software.png", isSoftware: true);
        CommandResult card = Shot(file + "-card.png");
        air?.Bloom = bloom;
        // The software picture's problem goes first; otherwise the card's result stands for both.
        return software.IsGood ? card : software;
    }

    /// <summary>Changes the calendar's time: "+1d2h" or "-30m".</summary>
    private CommandResult ShiftClock(string shift)
    {
        // The sign holds for the whole sum, so "-1d2h" goes back 26 hours, not 22.
        int sign = shift[0] == '-' ? -1 : 1, number = 0;
        TimeSpan sum = TimeSpan.Zero;
        foreach (char letter in shift.TrimStart('+', '-'))
        {
            if (char.IsAsciiDigit(letter))
            {
                // Builds the number digit by digit: "12h" gives 1, then 12, until the letter turns
                // it into a time.
                number = number * 10 + letter - '0';
                continue;
            }
            sum += letter switch
            {
                'd' => TimeSpan.FromDays(number),
                'h' => TimeSpan.FromHours(number),
                'm' => TimeSpan.FromMinutes(number),
                's' => TimeSpan.FromSeconds(number),
                _ => throw new FormatException($"\"{shift}\" is no time like +1d2h"),
            };
            number = 0;
        }
        return Run(() => Clock.Shift(sum * sign));
    }

    /// <param name="atWheel">Whether to stop at the wheel of fortune before the ride.</param>
    private CommandResult StartRide(string level, bool atWheel = false)
    {
        // The entry context doesn't count as started, even when it is loaded.
        if (!Until(() => Application.Instance?.LocalContext is { IsLoaded: true } and not EntryContext))
            return CommandResult.Bad("the game does not start");
        Application.Instance!.GlobalContext.Get<RoundSwitchingModule>()!.LoadRound(level, false);
        if (!Until(() => Ride.IsWaiting))
            return CommandResult.Bad("the ride does not begin");
        // With a scripted player the wheel is left to it, and the command succeeds while the wheel
        // may still be open.
        return atWheel || _scripted != null || TurnWheel() ? CommandResult.Good() : CommandResult.Bad("the wheel does not end");
    }

    /// <summary>Spins the wheel of fortune before the ride and skips its animation.</summary>
    private bool TurnWheel()
    {
        const string wheel = "RoundLotteryWindow";
        // The condition does the work itself: each time it is asked, it presses the first thing
        // that can be pressed, which lets frames pass, until the window is gone. If nothing can be
        // pressed yet, Until runs a frame and asks again.
        return Until(() =>
        {
            if (!ScreenReader.IsOpen(wheel))
                return true;
            if (ScreenReader.Pressable(wheel).FirstOrDefault() is { } next)
                Press(next.Name);
            return false;
        });
    }

    private CommandResult GoToLobby()
    {
        if (!Until(() => Application.Instance?.LocalContext is { IsLoaded: true } and not EntryContext))
            return CommandResult.Bad("the game does not start");
        // The rewards of a ride are given when its result window closes.
        const string leave = "continue";
        if (ScreenReader.IsOpen("RoundResultWindow"))
        {
            // The button may appear late or covered, and Press alone would wait just a second for
            // a cover to go.
            Until(() => ScreenReader.Find(leave) is { } button && ScreenReader.Cover(button) == null);
            Press(leave);
        }
        else if (Ride.Context != "lobby")
            Application.Instance!.GlobalContext.Get<LobbySwitchingModule>()!.LoadLobby();
        // Loaded isn't enough: a closed curtain would still hide the lobby from the next command.
        return Until(() => Ride.Context == "lobby" && Application.Instance!.LocalContext.IsLoaded && !Ride.IsCurtainClosed)
            ? CommandResult.Good()
            : CommandResult.Bad("no lobby");
    }

    private CommandResult Quit()
    {
        // Only asks the game to quit; the frames after it carry that out, with no time limit.
        AppEvents.Quit();
        while (!IsOver)
            Frame();
        return CommandResult.Good();
    }
}
