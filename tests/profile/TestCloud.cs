/*
 * Keeps saves in a dictionary and lets a test block loading and saving separately, through tasks
 * that never complete rather than fail.
 */
using Core.Client.Services;

namespace Tests.Profile;

/// <summary>A cloud save in memory.</summary>
public sealed class TestCloud : ICloudSave
{
    public Dictionary<string, string> Values { get; } = [];

    public bool IsReachable { get; set; } = true;

    /// <summary>Whether saves begin but never end.</summary>
    public bool IsStuck { get; set; }

    public int Saves { get; private set; }

    /// <summary>
    /// Returns a copy, so later saves don't change what was loaded.
    /// </summary>
    public Task<IReadOnlyDictionary<string, string>> LoadAll() => IsReachable
        ? Task.FromResult<IReadOnlyDictionary<string, string>>(new Dictionary<string, string>(Values))
        : new TaskCompletionSource<IReadOnlyDictionary<string, string>>().Task;

    public Task Save(string key, string value)
    {
        // Counted before the check, so a stuck save counts too, though its value isn't stored.
        Saves++;
        if (IsStuck)
            return new TaskCompletionSource().Task;
        Values[key] = value;
        return Task.CompletedTask;
    }
}
