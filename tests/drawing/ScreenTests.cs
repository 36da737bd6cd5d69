using System.Numerics;
using Engine.Drawing;
using Tests.App;

namespace Tests.Drawing;

/// <summary>
/// Looks at what reaches the screen. The game runs in a process of its own, because a window would change all other tests.
/// </summary>
public sealed class ScreenTests : IDisposable
{
    private const string Script = """
        until context lobby
        gear 6
        give equipment_weapon_shotgun 40
        seconds 1
        compare lobby
        press garage
        seconds 1
        touch 0.5 0.3
        move 0.5 0.43 0.2
        compare list
        release
        seed 1
        ride level_01
        touch 0.5 0.3
        seconds 1
        release
        spawn walker_desert 12 40
        frames 20
        burst 30
        frames 6
        compare crowd
        scene ui_kit
        touch 0.5 0
        move 0.5 2 0.1
        frames 60
        compare kit
        quit
        """;

    /// <summary>Edges differ, so only the average colours of this many parts of the picture are compared.</summary>
    private const int Columns = 9, Rows = 20;

    /// <summary>How far these may differ, of 255. Usually it is less than 4.</summary>
    private const float Tolerance = 7;

    private readonly string _data = Directory.CreateTempSubdirectory("scrapway-test").FullName;

    /// <summary>The pictures stay there, so that one can look at them when the test has failed.</summary>
    private readonly string _pictures = Path.Combine(AppContext.BaseDirectory, "screens");

    [ScreenFact]
    public void The_game_looks_the_same_with_and_without_a_graphics_card()
    {
        Play();
        Assert.All((string[])["lobby", "list", "crowd", "kit"], Compare);
    }

    public void Dispose() => Directory.Delete(_data, recursive: true);

    private void Play()
    {
        if (Directory.Exists(_pictures))
            Directory.Delete(_pictures, recursive: true);
        Directory.CreateDirectory(_pictures);
        DriverProcess.Play(Script, ["--data", _data], _pictures);
    }

    private void Compare(string scene)
    {
        Vector3[] card = Read($"{scene}-card.png"), software = Read($"{scene}-software.png");
        Assert.True(card.Select(Vector3.Round).Distinct().Count() > card.Length / 2, $"{scene} is nearly empty, see {_pictures}");
        float[] differences = [.. card.Zip(software, (a, b) => Vector3.Abs(a - b))
            .Select(apart => Math.Max(apart.X, Math.Max(apart.Y, apart.Z)))];
        float most = differences.Max();
        int where = Array.IndexOf(differences, most);
        Assert.True(most <= Tolerance,
            $"{scene} differs by {most:0} in column {where % Columns + 1}, row {where / Columns + 1}, see {_pictures}");
        // No pixel would differ if both had been drawn in the same way.
        Assert.NotEqual(0, most);
    }

    /// <summary>The average colour of each part of a picture.</summary>
    private Vector3[] Read(string picture)
    {
        var (width, height, pixels) = PictureFile.Read(Path.Combine(_pictures, picture));
        var sums = new Vector3[Columns * Rows];
        var counts = new int[sums.Length];
        for (int i = 0; i < width * height; i++)
        {
            int part = i / width * Rows / height * Columns + i % width * Columns / width;
            Vector3 color = new(pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2]);
            // Light is added up, not its sRGB values; their squares come near enough.
            sums[part] += color * color;
            counts[part]++;
        }
        return [.. sums.Zip(counts, (sum, count) => Vector3.SquareRoot(sum / count))];
    }
}
