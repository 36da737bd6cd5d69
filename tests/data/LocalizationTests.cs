using Core.Client;
using Core.Client.Configs;
using Core.Client.Context;
using Engine;
using Game;
using Game.Client;
using Tests.Engine;
using Tests.Framework;

namespace Tests.Data;

public class LocalizationTests : EngineTest
{
    private readonly LocalizationContext _context;

    public LocalizationTests()
    {
        var application = new TestApplication();
        application.GlobalContext = _context = new LocalizationContext(application);
        Until(_context.Load());
    }

    [Theory]
    [InlineData(Language.Unknown)] // at the first start, here on a German computer
    [InlineData(Language.Russian)]
    public void A_language_that_is_not_offered_becomes_English(Language chosen)
    {
        const string system = "LC_ALL"; // counts more than the other variables that name the system's language
        string? usual = Environment.GetEnvironmentVariable(system);
        Environment.SetEnvironmentVariable(system, "de_DE.UTF-8");
        try
        {
            LocalizationModule.SettingsLanguage = chosen;
            Until(_context.Localization.Load());
        }
        finally
        {
            Environment.SetEnvironmentVariable(system, usual);
        }
        Assert.Equal(Language.English, LocalizationModule.SettingsLanguage);
        Assert.Equal("Carnival tickets", Translate("[currency_carnival]"));
    }

    [Fact]
    public void Texts_take_arguments_and_a_gap_shows_its_key()
    {
        Assert.Equal("Day 5", _context.Localization.Translate("[carnival_day]", 5));
        Assert.Equal("Day {0}", Translate("[carnival_day]"));
        Assert.Equal("", Translate(""));
        Assert.Empty(Logged);

        Assert.Equal("[moon]", Translate("[moon]", "5"));
        Assert.Equal("localization config storage :: no translation for key [moon]", Assert.Single(Logged));
        // A text with a mistake is shown as it is, and reported only once.
        for (int i = 0; i < 2; i++)
            Assert.Contains("{value|absolute_100}", Translate("[bonus_relative_attack]", "5"));
        Assert.Equal(2, Logged.Count);
    }

    [Theory]
    [InlineData("1.00:00:40", "24h 00m")]
    [InlineData("1.05:00:00", "01d 05h")]
    [InlineData("02:03:59", "02h 03m")]
    [InlineData("00:59:59", "59m 59s")]
    public void Times_show_their_two_largest_units(string span, string expected) =>
        Assert.Equal(expected, new LocalizationTools(_context).ConvertToLocalizedString(TimeSpan.Parse(span)));

    [Theory]
    [InlineData(12345.6f, "12.3 km")]
    [InlineData(999.4f, "0.9 km")]
    [InlineData(999.6f, "1.0 km")]
    public void Distances_are_cut_to_a_tenth_of_a_kilometre(float metres, string expected) =>
        Assert.Equal(expected, new LocalizationTools(_context).ConvertToDistance(metres));

    [Theory]
    [InlineData("be_BY.UTF-8", Language.Russian)]
    [InlineData("zh_CN", Language.Chinese)]
    [InlineData("zh_TW", Language.English)]
    [InlineData("pt", Language.Portuguese)]
    [InlineData("C.UTF-8", Language.English)]
    public void The_system_names_its_language(string locale, Language expected) => Assert.Equal(expected, LanguageTool.FromLocale(locale));

    private string Translate(string key, params string[] arguments) => _context.Localization.Translate(key, arguments);

    private sealed class LocalizationContext(IApplication application) : ClientContext(application)
    {
        public readonly LocalizationModule Localization = new();
        public readonly ConfigModule Configs = new();
    }
}
