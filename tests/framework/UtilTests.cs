/*
 * Checks small helpers on their own: player codes, time texts, addresses, a polled stopwatch, deep
 * copies, settings assets, and the stored names of enum members. The tests share no fields; what
 * they have in common are the private types at the end, whose attributes and field shapes are part
 * of the expected results. Kind serves both as a dictionary key in the copy test and as the source
 * of names and order in the enum tests.
 */
using System.Globalization;
using System.Runtime.Serialization;
using Core.Util;
using Engine;
using Tests.Engine;

namespace Tests.Framework;

public class UtilTests : EngineTest
{
    [Fact]
    public void Every_player_code_leads_back_to_its_id()
    {
        const int last = (1 << 29) - 1;
        var codes = new HashSet<string>();
        for (int step = 0; step <= 10_000; step++)
        {
            // The samples include both ends, 0 and 536870911, and lie about 53687 apart. The
            // product needs long: from step 5 on it would overflow an int.
            int id = (int)((long)last * step / 10_000);
            string code = IdHash.Encode(id);
            Assert.True(IdHash.IsValid(code.ToLowerInvariant()), code);
            Assert.Equal(id, IdHash.Decode(code.ToLowerInvariant()));
            // Add returns false for a code already seen, so two ids with the same code fail here.
            Assert.True(codes.Add(code));
        }
        Assert.False(IdHash.IsValid("ABC"));
        Assert.False(IdHash.IsValid("ABCDE!"));
        Assert.False(IdHash.IsValid(null));
    }

    [Theory]
    [InlineData("00:59:05", "59:05")]
    [InlineData("01:02:03", "01:02:03")]
    [InlineData("1.01:00:00", "01:00:00")]
    [InlineData("1.00:05:07", "05:07")]
    public void A_span_shows_hours_only_when_it_has_some(string span, string text) =>
        Assert.Equal(text, TimeSpan.Parse(span, CultureInfo.InvariantCulture).ConvertToString());

    /// <summary>
    /// Days are dropped and do not count as hours: one day, five minutes and seven seconds gives
    /// "05:07", because its hour part is 0.
    /// </summary>
    [Theory]
    [InlineData("a@b.cd", true)]
    [InlineData("a@bücher.de", true)]
    [InlineData("a@b", false)]
    [InlineData("a b@c.de", false)]
    [InlineData("a@@b.de", false)]
    [InlineData("a@b..", false)]
    [InlineData(" ", false)]
    public void Only_what_looks_like_an_address_is_one(string text, bool valid) => Assert.Equal(valid, RegexExtensions.IsValidEmail(text));

    [Fact]
    public void A_stopwatch_polled_every_frame_tells_each_second_once()
    {
        Stopwatch stopwatch = Stopwatch.StartNew();
        int seconds = 0;
        for (int i = 0; i < 600; i++)
        {
            Frames();
            seconds += stopwatch.IsSecond(autoRestart: true) ? 1 : 0;
        }
        // At about 60 frames to a second, 600 polls cover some ten seconds; the last one may fall
        // just beyond the final poll, hence 9 or 10.
        Assert.InRange(seconds, 9, 10);
    }

    [Fact]
    public void A_deep_copy_shares_nothing_and_keeps_what_was_shared_inside()
    {
        var part = new CopiedPart { Numbers = [1, 2] };
        // One part is reachable by five routes and the object points to itself, so the clone has
        // to remember what it has already copied, both to end and to keep the sharing.
        var source = new CopiedObject { First = part, Second = part, Map = { [Kind.B] = part }, Pair = ("x", part), Table = [[part]] };
        source.Self = source;

        CopiedObject copy = ObjectDeepCopy.Clone(source)!;
        Assert.NotSame(source, copy);
        Assert.NotSame(part, copy.First);
        Assert.NotSame(part.Numbers, copy.First!.Numbers);
        Assert.All([copy.Second, copy.Map[Kind.B], copy.Pair.Item2, copy.Table[0][0]], other => Assert.Same(copy.First, other));
        Assert.Same(copy, copy.Self);
        // Changing the copy's list and map reveals any container still shared: the source must
        // keep [1, 2] and its single entry.
        copy.First.Numbers.Add(3);
        copy.Map[Kind.A] = null;
        Assert.Equal([1, 2], part.Numbers);
        Assert.Single(source.Map);
        Assert.Null(ObjectDeepCopy.Clone<CopiedObject>(null));

        var other = new CopiedObject();
        // The target comes first. Unlike Clone, this copies references, so both objects then hold
        // the same part.
        ObjectDeepCopy.CloneFields(other, source);
        Assert.Same(part, other.First);
    }

    [Fact]
    public void Settings_are_found_by_name_and_made_once_they_are_there()
    {
        Assert.Equal("Settings", TuningSettings.LoadingPath);
        // Asking before the asset exists must not fix the answer at null, as the next read after
        // Resources.Add has to find it.
        Assert.Null(TuningSettings.Instance);
        Resources.Add("Settings/settings_tuning", () => new TuningSettings());
        Assert.NotNull(TuningSettings.Instance);
        Assert.Same(TuningSettings.Instance, TuningSettings.Instance);
    }

    [Fact]
    public void Members_tell_their_stored_names()
    {
        Assert.Equal("kind_a", Kind.A.GetMemberDescription());
        // B has no EnumMember value: the description is then empty, while the JSON name falls back
        // to the member's own.
        Assert.Equal("", Kind.B.GetMemberDescription());
        Assert.Equal("B", Kind.B.GetJsonProperty());
        Assert.Equal("steam", PlatformType.Standalone.GetDescription());
    }

    [Fact]
    public void What_belongs_to_members_takes_their_order()
    {
        var colors = new SerializableResourceDictionary<Kind, int> { { "other", 3 }, { "kind_c", 2 }, { "kind_a", 1 } };
        // Entries follow the declaration order of Kind, matched by stored name, and values move
        // with their keys. "other" matches no member, yet it is kept and goes last.
        colors.ReOrderDict();
        Assert.Equal(["kind_a", "kind_c", "other"], colors.Keys);
        Assert.Equal([1, 2, 3], colors.Values);
        Assert.False(SerializableResourceDictionary<Kind, int>.IsValidKey("other"));
    }

    private enum Kind
    {
        [EnumMember(Value = "kind_a")] A,
        B,
        [EnumMember(Value = "kind_c")] C,
    }

    [AssetSettings("settings_tuning", "Resources/Settings")]
    private sealed class TuningSettings : AssetSettings<TuningSettings>;

    private sealed class CopiedPart
    {
        public List<int> Numbers = [];
    }

    private sealed class CopiedObject
    {
        public CopiedPart? First;
        public CopiedPart? Second;
        public Dictionary<Kind, CopiedPart?> Map = [];
        public (string, CopiedPart?) Pair;
        public CopiedPart[][] Table = [];
        public CopiedObject? Self;
    }
}
