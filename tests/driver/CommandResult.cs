/*
 * Carries a command's success, value and problem to the caller, and puts them into JSON, with
 * "problem" and "value" left out where they are null.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>The driver's answer to a command, printed as one line of JSON.</summary>
public sealed record CommandResult(bool IsGood, JToken? Value = null, string? Problem = null)
{
    public static CommandResult Good(JToken? value = null) => new(true, value);

    public static CommandResult Bad(string problem, JToken? value = null) => new(false, value, problem);

    public string ToJson()
    {
        // An empty object doesn't qualify here, so it is wrapped as {"ok":true,"value":{}} when
        // the command succeeded.
        if (Value is JObject { Count: > 0 } own && Problem == null)
            return own.ToString(Formatting.None);
        var json = new JObject { ["ok"] = IsGood };
        if (Problem != null)
            json["problem"] = Problem;
        if (Value != null)
            json["value"] = Value;
        return json.ToString(Formatting.None);
    }
}
