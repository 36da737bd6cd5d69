/*
 * Turns the words after "until" into a condition and lets frames pass until it holds, the time is
 * up or the game is over. Conditions on the state read Facts, which can be asked in every frame
 * because it empties nothing. State adds the frame log's reports to the same facts.
 */
using Engine;
using Game.Client;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>Commands that ask about the game's state and wait for it.</summary>
public sealed partial class Player
{
    /// <summary>Waits for "window NAME", "context NAME" or "state PATH OPERATOR VALUE"; a limit in seconds can follow each.</summary>
    private CommandResult UntilReached(string[] what)
    {
        (Func<bool> isReached, string[] rest) = what switch
        {
            ["window", var name, .. var more] => ((Func<bool>)(() => ScreenReader.IsOpen(name)), more),
            ["context", var name, .. var more] => (() => Ride.Context == name && Application.Instance!.LocalContext.IsLoaded, more),
            ["state", var path, var comparison, var value, .. var more] =>
                (() => Compare(Facts().SelectToken(path), comparison, value), more),
            _ => throw new ArgumentException("until what? window NAME, context NAME or state PATH OPERATOR VALUE"),
        };
        // The first word after the condition is the limit, 30 seconds without one.
        float limit = rest.Length > 0 ? Number(rest[0]) : 30;
        return Until(isReached, limit) ? CommandResult.Good() : CommandResult.Bad($"not reached: {string.Join(' ', what)}", Facts());
    }

    private static bool Compare(JToken? found, string comparison, string wanted)
    {
        // A missing value satisfies only "== null"; every other comparison with it is false.
        if (found is null or { Type: JTokenType.Null })
            return comparison is "==" && wanted == "null";
        // Anything but a number is compared as text regardless of case, so a boolean that prints
        // as "True" matches "true".
        if (comparison is "==" or "!=" && found.Type is not (JTokenType.Integer or JTokenType.Float))
            return string.Equals(found.ToString(), wanted, StringComparison.OrdinalIgnoreCase) == (comparison == "==");
        float left = found.Value<float>(), right = Number(wanted);
        return comparison switch
        {
            "==" => left == right,
            "!=" => left != right,
            ">=" => left >= right,
            "<=" => left <= right,
            ">" => left > right,
            "<" => left < right,
            _ => throw new ArgumentException($"unknown comparison \"{comparison}\""),
        };
    }

    private bool Until(Func<bool> condition, float seconds = 30)
    {
        // The condition is asked before the first frame, so one that already holds costs no time.
        // It is asked once more at the end, so a condition with side effects must bear repeated
        // calls.
        for (double end = Clock.Seconds + seconds; !condition() && Clock.Seconds < end && !IsOver;)
            Frame();
        return condition();
    }

    /// <summary>The state that can be read without changing anything.</summary>
    private static JObject Facts() => new()
    {
        ["context"] = Ride.Context,
        ["windows"] = new JArray(ScreenReader.OpenWindows()),
        ["round"] = Ride.State(),
        ["profile"] = PlayerPossessions.State(),
        ["objects"] = SceneObject.Count,
    };

    private JObject State()
    {
        JObject state = Facts();
        // Reading the log empties it, so each "state" command covers just the time since the one
        // before.
        state["frame"] = _frames.Report();
        state["exceptions"] = _frames.TakeExceptions();
        state["errors"] = _frames.TakeErrors();
        return state;
    }
}
