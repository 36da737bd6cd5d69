using System.Collections.Concurrent;

namespace Engine.UI;

/// <summary>A font. Texts can be measured without a window.</summary>
public sealed class Font
{
    private static readonly ConcurrentDictionary<string, Lazy<Font>> Known = new();

    private readonly ConcurrentDictionary<int, (int Glyph, float Width)> _letters = new();

    private Font(string name)
    {
        File = new FontFile(Locate(name));
    }

    public static Font Black => Get("Roboto-Black");

    public static Font ExtraBold => Get("Roboto-ExtraBold");

    internal FontFile File { get; }

    internal static IEnumerable<Font> Shipped => [Black, ExtraBold];

    /// <summary>Loads a font from the folder "fonts" beside the program.</summary>
    public static Font Get(string name) => Known.GetOrAdd(name, static name => new Lazy<Font>(() => new Font(name))).Value;

    internal static string Locate(string name) => Path.Combine(AppContext.BaseDirectory, "fonts", name + ".ttf");

    /// <summary>Prepares the common letters for drawing. Can be called on any thread.</summary>
    public static void Preload() => LetterAtlas.Preload();

    /// <summary>The width of a line without formatting tags, as a multiple of the letters' size.</summary>
    public float Measure(ReadOnlySpan<char> line)
    {
        float width = 0;
        int before = 0;
        foreach (System.Text.Rune letter in line.EnumerateRunes())
        {
            (int glyph, float step) = Find(letter.Value);
            width += step + File.KerningOf(before, glyph);
            before = glyph;
        }
        return width;
    }

    internal (int Glyph, float Width) Find(int letter)
    {
        if (_letters.TryGetValue(letter, out (int, float) known))
            return known;
        int glyph = File.GlyphOf(letter);
        return _letters[letter] = (glyph, File.WidthOf(glyph));
    }
}
