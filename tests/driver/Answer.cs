/*
 * Holds the outcome of a command and writes it as JSON, so that a bare success becomes {"ok":true}
 * and a failure also carries its problem.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>What the driver says to a command: one line of JSON.</summary>
public sealed record Answer(bool IsGood, JToken? Value = null, string? Problem = null)
{
    public static Answer Good(JToken? value = null) => new(true, value);

    public static Answer Bad(string problem, JToken? value = null) => new(false, value, problem);

    public string ToJson()
    {
        // A filled object without a problem is printed as it is, with no "ok" around it.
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
