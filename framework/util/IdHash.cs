namespace Core.Util;

/// <summary>
/// Converts a player's id into a code of six letters and digits that can be read aloud. Consecutive ids have very different
/// codes.
/// </summary>
public static class IdHash
{
    private const int MaxSymbols = 6;
    private const int Max = 1 << 30;
    private const int Half = 1 << 29;

    /// <summary>
    /// Must never change, because players know each other by these codes. Without 0, 1, I and O, which are easily confused.
    /// </summary>
    private const string Mask = "K7QX2MBR9TWD4HZC6VNA8SGY3FPJ5LUE";

    /// <summary>The code of an id from 0 to 2^29 − 1.</summary>
    public static string Encode(int id)
    {
        int n = (int)(((long)id + Half) % Max);
        Span<char> code = stackalloc char[MaxSymbols];
        for (int i = 0; i < MaxSymbols; i++, n >>= 5)
            code[i] = Mask[n & 31];
        Shuffle(code[1..], (byte)code[0]);
        return new string(code);
    }

    public static int Decode(string code)
    {
        Span<char> symbols = code.ToUpperInvariant().ToCharArray();
        if (symbols.IsEmpty)
            return 0;
        Unshuffle(symbols[1..], (byte)symbols[0]);
        int n = 0;
        for (int i = symbols.Length - 1; i >= 0; i--)
        {
            int position = Mask.IndexOf(symbols[i]);
            if (position >= 0)
                n = position | n << 5;
        }
        return (int)(((long)n + Half) % Max);
    }

    public static bool IsValid(string? code) => code is { Length: MaxSymbols } && code.ToUpperInvariant().All(Mask.Contains);

    private static void Shuffle(Span<char> text, int key)
    {
        for (int i = 0; i < text.Length - 1; i++)
            Exchange(text, key, i);
    }

    private static void Unshuffle(Span<char> text, int key)
    {
        for (int i = text.Length - 2; i >= 0; i--)
            Exchange(text, key, i);
    }

    private static void Exchange(Span<char> text, int key, int step)
    {
        int last = text.Length - 1 - step, other = key % (text.Length - step);
        (text[last], text[other]) = (text[other], text[last]);
    }
}
