/*
 * Wraps an ordered dictionary with text keys, so entries keep their insertion order until
 * ReOrderDict moves them. Writing doesn't check a key against the enumeration; callers ask
 * IsValidKey for that. Both methods take a member's key from GetMemberDescription.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Core.Util;

/// <summary>Values for the members of an enumeration, stored under the names that these have in the data.</summary>
public sealed class SerializableResourceDictionary<TEnum, TValue>(IEqualityComparer<string>? comparer = null)
    : IEnumerable<KeyValuePair<string, TValue>>
    where TEnum : struct, Enum
{
    private readonly OrderedDictionary<string, TValue> _dict = new(comparer);

    public int Count => _dict.Count;

    public IReadOnlyList<string> Keys => _dict.Keys;

    public IReadOnlyList<TValue> Values => _dict.Values;

    public TValue this[string key]
    {
        get => _dict[key];
        set => _dict[key] = value;
    }

    /// <summary>
    /// Compares case-sensitively, whatever comparer the dictionary was given.
    /// </summary>
    public static bool IsValidKey(string key) => Enum.GetValues<TEnum>().Any(member => member.GetMemberDescription() == key);

    public void Add(string key, TValue value) => _dict.Add(key, value);

    public bool Remove(string key) => _dict.Remove(key);

    public void Clear() => _dict.Clear();

    public bool ContainsKey(string key) => _dict.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out TValue value) => _dict.TryGetValue(key, out value);

    /// <summary>Sorts the entries by the order in which the enumeration declares its members. Other keys follow.</summary>
    public void ReOrderDict()
    {
        int place = 0;
        // GetValues goes by ascending unsigned value, which decides the final order.
        foreach (TEnum member in Enum.GetValues<TEnum>())
        {
            string key = member.GetMemberDescription();
            if (!_dict.Remove(key, out TValue? value))
                continue;
            // Entries before this place are already sorted. With members A, B, C and keys C, X, A,
            // first A goes to 0, B is skipped without using a place, then C goes to 1: A, C, X.
            _dict.Insert(place++, key, value);
        }
    }

    public IEnumerator<KeyValuePair<string, TValue>> GetEnumerator() => _dict.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
