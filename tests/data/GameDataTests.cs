using System.ComponentModel;
using System.Diagnostics;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Core.Client.UI;
using Engine;
using Newtonsoft.Json.Linq;

namespace Tests.Data;

public class GameDataTests
{
    [Fact]
    public void The_built_in_data_is_sound()
    {
        var complaints = GameDataLinter.Lint(Read);
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    /// <summary>Runs the script that makes the levels' file and compares the result. Skipped where Python isn't installed.</summary>
    [Fact]
    public void The_levels_are_those_of_their_script()
    {
        string script = Path.Combine(Path.GetDirectoryName(Resources.Root)!, "art", "campaign", "levels.py"), made = Path.GetTempFileName();
        try
        {
            using Process python = Process.Start("python3", [script, made]);
            python.WaitForExit();
            // On Windows it may be a stand-in that only tells where to get the real one.
            if (python.ExitCode == 9009)
                return;
            Assert.Equal(0, python.ExitCode);
            Assert.True(File.ReadAllText(made) == Read("config_levels"),
                "config_levels.json is made from art/campaign/levels.py: change that, and run: python3 art/campaign/levels.py");
        }
        catch (Win32Exception)
        {
            // Python isn't installed.
        }
        finally
        {
            File.Delete(made);
        }
    }

    /// <summary>Texts in brackets are keys. The compiled game lists all its texts, so that one test can look up every key.</summary>
    [Fact]
    public void Every_text_that_the_code_names_exists()
    {
        var texts = (JObject)JObject.Parse(Read("config_localization_en"))["data"]!;
        using var game = new PEReader(File.OpenRead(typeof(Game.Client.UI.NameWindow).Assembly.Location));
        MetadataReader code = game.GetMetadataReader();
        var missing = new List<string>();
        for (UserStringHandle at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = code.GetNextHandle(at))
        {
            string text = code.GetUserString(at);
            if (Regex.IsMatch(text, @"^\[[a-z0-9_]+\]$") && !texts.ContainsKey(text))
                missing.Add(text);
        }
        Assert.Empty(missing);
    }

    [Theory]
    [InlineData("icons", @"(?:\bIcon = |new IconButton\(|new SideButton\(|Art\.Icon\()""(\w+)""")]
    [InlineData("surfaces", @"(?:new Surface\(|Art\.Surface\()""([\w-]+)""")]
    public void Every_picture_that_the_code_names_exists(string section, string use)
    {
        var pictures = (JObject)JObject.Parse(Resources.ReadText("Icons/atlas")!)[section]!;
        string code = Path.Combine(Path.GetDirectoryName(Resources.Root)!, "game");
        string[] names = [.. Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), use)).Select(match => match.Groups[1].Value).Distinct()];
        Assert.NotEmpty(names);
        Assert.Empty(names.Except(pictures.Properties().Select(picture => picture.Name)));
    }

    [Fact]
    public void Every_window_says_what_kind_it_is()
    {
        Type[] unmarked = [.. typeof(Game.Client.UI.NameWindow).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Window)) && !type.IsAbstract && !type.IsDefined(typeof(WindowAttribute), false))];
        Assert.Empty(unmarked);
    }

    private static string Read(string id) => Resources.ReadText($"Configs/{id}")!;
}
