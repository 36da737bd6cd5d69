/*
 * Turns the bytes of a font file into glyph, width and kerning lookups and into polygons for the
 * letter texture. The constructor loads the whole file, locates its tables and fills the
 * dictionaries for glyphs and kerning; widths and outlines are read from the bytes at each call.
 * An outline starts in AddOutline, which passes simple shapes on to AddContours and Flatten, while
 * AddParts calls it again for the parts of a composed glyph. Nothing is changed after
 * construction, which LetterAtlas relies on when it draws glyphs in parallel.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace Engine.UI;

/// <summary>
/// Reads outlines, widths and kerning from a TrueType file. Lengths are multiples of the letters' size (em), measured upwards
/// from the baseline.
/// </summary>
internal sealed class FontFile
{
    /// <summary>The greatest distance between a curve and the straight lines that replace it; too small to be seen.</summary>
    private const float Unseen = 0.0005f;

    private readonly byte[] _data;
    /// <summary>
    /// The byte position of each table in _data, by its four-letter tag.
    /// </summary>
    private readonly Dictionary<string, int> _tables = [];
    private readonly Dictionary<int, int> _glyphs = [];
    /// <summary>
    /// Keyed by glyph indices, not characters, with the left glyph first.
    /// </summary>
    private readonly Dictionary<(int, int), float> _kerning = [];
    private readonly float _em;
    private readonly bool _hasLongOffsets;
    private readonly int _widthCount;

    public FontFile(string path)
    {
        _data = File.ReadAllBytes(path);
        int count = Word(4);
        // Entries of 16 bytes follow a 12-byte header. The table's position is 8 bytes after the
        // tag, so that of entry 2 is read at byte 52.
        for (int i = 0; i < count; i++)
            _tables[Encoding.ASCII.GetString(_data, 12 + i * 16, 4)] = (int)Long(12 + i * 16 + 8);
        int head = _tables["head"], lines = _tables["hhea"];
        _em = Word(head + 18);
        _hasLongOffsets = Word(head + 50) != 0;
        _widthCount = Word(lines + 34);
        // Must come before ReadKerning, because ReadPairs picks the common letters' glyphs from
        // _glyphs. It also divides by _em, which is set above.
        ReadCharacters();
        if (_tables.TryGetValue("GPOS", out int positions))
            ReadKerning(positions);
    }

    /// <summary>The file's length in bytes.</summary>
    public int Length => _data.Length;

    /// <summary>The index of a character's glyph; 0 if the font doesn't have it.</summary>
    public int GlyphOf(int letter) => _glyphs.GetValueOrDefault(letter);

    /// <summary>
    /// Only the first _widthCount glyphs have their own 4-byte entry; later ones share the last
    /// width. With 100 entries, glyph 250 reads entry 99.
    /// </summary>
    public float WidthOf(int glyph) => Word(_tables["hmtx"] + Math.Min(glyph, _widthCount - 1) * 4) / _em;

    /// <summary>The change of the distance between two glyphs; usually negative.</summary>
    public float KerningOf(int first, int second) => _kerning.GetValueOrDefault((first, second));

    /// <summary>The closed lines around a glyph. Curves are replaced by straight lines.</summary>
    public List<Vector2[]> OutlineOf(int glyph)
    {
        var outline = new List<Vector2[]>();
        AddOutline(glyph, Matrix3x2.CreateScale(1 / _em), outline, 0);
        return outline;
    }

    private void ReadCharacters()
    {
        int start = _tables["cmap"], count = Word(start + 2), best = 0;
        for (int i = 0; i < count; i++)
        {
            int table = start + (int)Long(start + 4 + i * 8 + 4), format = Word(table);
            // Format 12 replaces an earlier choice, while format 4 is taken only if nothing was
            // found yet, so format 12 wins wherever it stands.
            if (format == 12 || (format == 4 && best == 0))
                best = table;
        }
        if (Word(best) == 12)
        {
            for (int i = 0, groups = (int)Long(best + 12); i < groups; i++)
            {
                int at = best + 16 + i * 12, first = (int)Long(at), last = (int)Long(at + 4), glyph = (int)Long(at + 8);
                // Consecutive characters have consecutive glyphs: if a group starts at character
                // 65 with glyph 36, character 67 gets glyph 38.
                for (int letter = first; letter <= last; letter++)
                    _glyphs[letter] = glyph + letter - first;
            }
            return;
        }
        int segments = Word(best + 6) / 2;
        // Four parallel arrays with 2 bytes per segment; the extra 2 skips a gap between the ends
        // and the starts.
        int ends = best + 14, starts = ends + segments * 2 + 2, deltas = starts + segments * 2, ranges = deltas + segments * 2;
        for (int i = 0; i < segments; i++)
        {
            int first = Word(starts + i * 2), last = Word(ends + i * 2), delta = Word(deltas + i * 2), range = Word(ranges + i * 2);
            // 0xffff closes the segment list and is no character. Stopping there keeps it out of
            // _glyphs.
            for (int letter = first; letter <= last && letter != 0xffff; letter++)
            {
                // A range other than 0 is a distance in bytes from its own place in the array, not
                // from the table's start, hence the repeated ranges + i * 2.
                int glyph = range == 0 ? letter : Word(ranges + i * 2 + range + (letter - first) * 2);
                // A 0 read from the glyph array means the character is missing, so delta must not
                // be added to it. The mask makes large deltas act as negative ones: 65 + 65500
                // becomes 29.
                if (glyph != 0)
                    _glyphs[letter] = glyph + delta & 0xffff;
            }
        }
    }

    /// <summary>Reads the distances between pairs of letters from the "kern" feature.</summary>
    private void ReadKerning(int table)
    {
        int features = table + Word(table + 6), lookups = table + Word(table + 8);
        // Several "kern" entries can name the same lookup. The set drops repeats and keeps
        // ascending order, which matters because the first value stored for a pair stays.
        var wanted = new SortedSet<int>();
        for (int i = 0, count = Word(features); i < count; i++)
        {
            int entry = features + 2 + i * 6;
            if (Encoding.ASCII.GetString(_data, entry, 4) != "kern")
                continue;
            int feature = features + Word(entry + 4);
            for (int j = 0, indices = Word(feature + 2); j < indices; j++)
                wanted.Add(Word(feature + 4 + j * 2));
        }
        foreach (int index in wanted)
        {
            int lookup = lookups + Word(lookups + 2 + index * 2), type = Word(lookup);
            for (int i = 0, count = Word(lookup + 4); i < count; i++)
            {
                int part = lookup + Word(lookup + 6 + i * 2), kind = type;
                // Type 9 refers to a table at another place in the file.
                if (type == 9)
                    (part, kind) = (part + (int)Long(part + 4), Word(part + 2));
                if (kind == 2)
                    ReadPairs(part);
            }
        }
    }

    /// <summary>
    /// Adds the pairs of one table to _kerning. Format 1 lists single pairs; format 2 has a grid of
    /// values for classes of glyphs.
    /// </summary>
    private void ReadPairs(int table)
    {
        int format = Word(table), firstValues = Word(table + 4), secondValues = Word(table + 6);
        // Of the values for a pair of letters, only the third is needed: how much nearer the second letter moves.
        if ((firstValues & 4) == 0)
            return;
        // Each set bit stands for one 2-byte value, in the order of the bits. If firstValues is 5
        // and secondValues 0, the needed value is 2 bytes in and a pair's values take 4 bytes.
        int advance = BitOperations.PopCount((uint)firstValues & 3) * 2;
        int size = (BitOperations.PopCount((uint)firstValues) + BitOperations.PopCount((uint)secondValues)) * 2;
        List<int> covered = ReadCoverage(table + Word(table + 2));
        if (format == 1)
        {
            // The index in the coverage list is also the index of the glyph's pair set, so
            // ReadCoverage must keep the file's order.
            for (int i = 0; i < covered.Count; i++)
            {
                int set = table + Word(table + 10 + i * 2);
                for (int j = 0, pairs = Word(set); j < pairs; j++)
                {
                    int pair = set + 2 + j * (2 + size);
                    Add(covered[i], Word(pair), Signed(pair + 2 + advance));
                }
            }
            return;
        }
        Dictionary<int, int> first = ReadClasses(table + Word(table + 8)), second = ReadClasses(table + Word(table + 10));
        int seconds = Word(table + 14);
        // Kerning is only kept for common letters, so that the table stays small.
        var letters = _glyphs.Where(pair => pair.Key < 0x250).Select(pair => pair.Value).ToHashSet();
        foreach (int left in covered)
        {
            if (!letters.Contains(left))
                continue;
            // Rows are classes of left glyphs, columns those of right ones; unlisted glyphs have
            // class 0. With 5 columns of 2 bytes, left class 2 starts 20 bytes into the grid and
            // right class 3 lies 6 bytes further.
            int row = table + 16 + first.GetValueOrDefault(left) * seconds * size;
            foreach (int right in letters)
                Add(left, right, Signed(row + second.GetValueOrDefault(right) * size + advance));
        }

        void Add(int left, int right, int value)
        {
            // The first table that contains a pair decides.
            if (value != 0)
                _kerning.TryAdd((left, right), value / _em);
        }
    }

    /// <summary>
    /// Lists the glyphs a pair table applies to as left ones, either named singly (format 1) or as
    /// ranges with both ends included.
    /// </summary>
    private List<int> ReadCoverage(int table)
    {
        var glyphs = new List<int>();
        int count = Word(table + 2);
        for (int i = 0; i < count; i++)
        {
            if (Word(table) == 1)
            {
                glyphs.Add(Word(table + 4 + i * 2));
                continue;
            }
            int range = table + 4 + i * 6;
            for (int glyph = Word(range); glyph <= Word(range + 2); glyph++)
                glyphs.Add(glyph);
        }
        return glyphs;
    }

    /// <summary>
    /// Maps glyphs to classes, from one run of consecutive glyphs (format 1) or from ranges. Glyphs
    /// left out get no entry, which callers read as class 0.
    /// </summary>
    private Dictionary<int, int> ReadClasses(int table)
    {
        var classes = new Dictionary<int, int>();
        if (Word(table) == 1)
        {
            int first = Word(table + 2);
            for (int i = 0, count = Word(table + 4); i < count; i++)
                classes[first + i] = Word(table + 6 + i * 2);
            return classes;
        }
        for (int i = 0, count = Word(table + 2); i < count; i++)
        {
            int range = table + 4 + i * 6;
            for (int glyph = Word(range); glyph <= Word(range + 2); glyph++)
                classes[glyph] = Word(range + 4);
        }
        return classes;
    }

    private void AddOutline(int glyph, Matrix3x2 place, List<Vector2[]> outline, int depth)
    {
        // A glyph ends where the next one starts, so two neighbouring offsets are read. Short
        // offsets are stored halved: 300 means byte 600.
        int offsets = _tables["loca"], start, end;
        (start, end) = _hasLongOffsets
            ? ((int)Long(offsets + glyph * 4), (int)Long(offsets + glyph * 4 + 4))
            : (Word(offsets + glyph * 2) * 2, Word(offsets + glyph * 2 + 2) * 2);
        // Equal offsets mean a glyph without a shape, such as a space. The depth limit ends the
        // recursion if parts refer to each other in a circle.
        if (start == end || depth > 5)
            return;
        int at = _tables["glyf"] + start, contours = Signed(at);
        // Skips the contour count and the four 2-byte bounds. A negative count marks a glyph
        // composed of others.
        at += 10;
        if (contours < 0)
            AddParts(at, place, outline, depth);
        else
            AddContours(at, contours, place, outline);
    }

    private void AddParts(int at, Matrix3x2 place, List<Vector2[]> outline, int depth)
    {
        int flags;
        do
        {
            flags = Word(at);
            int glyph = Word(at + 2);
            at += 4;
            (float x, float y) = (flags & 1) != 0 ? (Signed(at), Signed(at + 2)) : ((sbyte)_data[at], (sbyte)_data[at + 1]);
            // Has to move past the offsets before Fraction is called, since the scale values
            // follow them directly.
            at += (flags & 1) != 0 ? 4 : 2;
            var part = new Matrix3x2(1, 0, 0, 1, x, y);
            if ((flags & 8) != 0)
                part.M11 = part.M22 = Fraction();
            else if ((flags & 0x40) != 0)
                (part.M11, part.M22) = (Fraction(), Fraction());
            else if ((flags & 0x80) != 0)
                part = new Matrix3x2(Fraction(), Fraction(), Fraction(), Fraction(), x, y);
            // The part's own matrix is applied first, then that of the glyph around it, so nested
            // parts add up and the scale to em comes last.
            AddOutline(glyph, part * place, outline, depth + 1);
        }
        while ((flags & 0x20) != 0);

        // Reads a number with 14 binary places, so 8192 is 0.5, and moves on by 2 bytes. The order
        // of the calls above is therefore the order in the file.
        float Fraction()
        {
            at += 2;
            return Signed(at - 2) / 16384f;
        }
    }

    private void AddContours(int at, int contours, Matrix3x2 place, List<Vector2[]> outline)
    {
        var ends = new int[contours];
        for (int i = 0; i < contours; i++)
            ends[i] = Word(at + i * 2);
        // Ends hold the index of each contour's last point, so the final one gives the number of
        // points.
        int count = contours == 0 ? 0 : ends[^1] + 1;
        at += contours * 2;
        // Skips a block of instructions, whose length is in its first 2 bytes.
        at += 2 + Word(at);

        var flags = new byte[count];
        for (int i = 0; i < count; i++)
        {
            byte flag = flags[i] = _data[at++];
            if ((flag & 8) == 0)
                continue;
            // Bit 8 says that the next byte counts repeats: a flag followed by 3 covers four
            // points.
            for (int repeat = _data[at++]; repeat > 0; repeat--)
                flags[++i] = flag;
        }
        var points = new Vector2[count];
        for (int axis = 0; axis < 2; axis++)
        {
            // All x values come before all y values, as differences from the previous point. With
            // the small bit, one byte follows and the same bit is its sign; without it, the same
            // bit means no change and no bytes. Differences of 100, none and -30 give 100, 100 and
            // 70.
            int value = 0, small = 2 << axis, same = 16 << axis;
            for (int i = 0; i < count; i++)
            {
                if ((flags[i] & small) != 0)
                    value += (flags[i] & same) != 0 ? _data[at++] : -_data[at++];
                else if ((flags[i] & same) == 0)
                {
                    value += Signed(at);
                    at += 2;
                }
                points[i][axis] = value;
            }
        }
        int first = 0;
        foreach (int last in ends)
        {
            // A contour of one point encloses nothing and is left out. Flatten needs at least two
            // points to be sure of finding one on the curve.
            if (last > first)
                outline.Add(Flatten(points.AsSpan(first, last - first + 1), flags.AsSpan(first, last - first + 1), place));
            first = last + 1;
        }
    }

    private static Vector2[] Flatten(ReadOnlySpan<Vector2> points, ReadOnlySpan<byte> flags, Matrix3x2 place)
    {
        // If two control points follow each other, the file leaves out the point halfway between them.
        var full = new List<(Vector2 Point, bool IsOn)>();
        for (int i = 0; i < points.Length; i++)
        {
            int next = (i + 1) % points.Length;
            bool isOn = (flags[i] & 1) != 0;
            full.Add((Vector2.Transform(points[i], place), isOn));
            if (!isOn && (flags[next] & 1) == 0)
                full.Add((Vector2.Transform((points[i] + points[next]) / 2, place), true));
        }
        var line = new List<Vector2>();
        // Always finds a point: among two neighbours one is on the curve, or their midpoint was
        // just added. Starting there means that a control point is always followed by a point on
        // the curve.
        int start = full.FindIndex(point => point.IsOn);
        for (int i = 0; i < full.Count; i++)
        {
            Vector2 from = At(i).Point;
            line.Add(from);
            if (At(i + 1).IsOn)
                continue;
            Vector2 bend = At(i + 1).Point, to = At(i + 2).Point;
            // The gap between curve and chords shrinks with the square of the steps. For from (0,
            // 0), bend (0.1, 0.05) and to (0.2, 0), the length is 0.1, and the root of 50 rounds
            // up to 8 steps.
            int steps = (int)MathF.Ceiling(MathF.Sqrt((from - 2 * bend + to).Length() / 4 / Unseen));
            for (int step = 1; step < steps; step++)
            {
                float t = step / (float)steps;
                line.Add((1 - t) * (1 - t) * from + 2 * t * (1 - t) * bend + t * t * to);
            }
            // Skips the control point; the curve's end is added as the next start. After the last
            // curve that is the first point, which isn't repeated.
            i++;
        }
        return [.. line];

        (Vector2 Point, bool IsOn) At(int i) => full[(start + i) % full.Count];
    }

    /// <summary>
    /// Numbers in the file have their highest byte first, whatever the processor uses. Reading past
    /// the end throws.
    /// </summary>
    private int Word(int at) => BinaryPrimitives.ReadUInt16BigEndian(_data.AsSpan(at));

    private int Signed(int at) => BinaryPrimitives.ReadInt16BigEndian(_data.AsSpan(at));

    private uint Long(int at) => BinaryPrimitives.ReadUInt32BigEndian(_data.AsSpan(at));
}
