using Game.Client;

namespace Desktop;

/// <summary>The options that the program is started with.</summary>
public sealed record GameOptions
{
    /// <summary>The folder for the player's data; null for the system's usual place.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Runs without a window. Everything works as usual, but nothing is drawn.</summary>
    public bool IsHeadless { get; init; }

    /// <summary>Runs as fast as possible; the game's time follows the frames, not the clock.</summary>
    public bool IsFast { get; init; }

    /// <summary>Frames per second of game time in a fast run.</summary>
    public int FrameRate { get; init; } = 60;

    /// <summary>The development environment adds cheats and a performance graph; players get production.</summary>
    public BuildEnvironment Environment { get; init; } = BuildEnvironment.Production;

    /// <summary>The address of a server with newer game data, such as "https://example.org"; without one nothing is downloaded.</summary>
    public string ContentServer { get; init; } = "";

    /// <summary>Reads the game data from the design sheets, at the start and before each ride. Only in development.</summary>
    public bool ReadsSheets { get; init; }

    public int Width { get; init; } = 540;

    public int Height { get; init; } = 1200;

    public static GameOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new GameOptions();
        for (int i = 0; i < arguments.Count; i++)
        {
            options = arguments[i] switch
            {
                "--data" when i + 1 < arguments.Count => options with { DataFolder = arguments[++i] },
                "--content" when i + 1 < arguments.Count => options with { ContentServer = arguments[++i].TrimEnd('/') },
                "--sheets" => options with { ReadsSheets = true },
                "--headless" => options with { IsHeadless = true },
                "--fast" => options with { IsFast = true },
                "--development" => options with { Environment = BuildEnvironment.Development },
                "--size" when i + 1 < arguments.Count && arguments[i + 1].Split('x') is [var width, var height]
                    && int.TryParse(width, out int w) && int.TryParse(height, out int h) => Sized(options, w, h, ref i),
                _ => throw new ArgumentException($"unknown argument \"{arguments[i]}\""),
            };
        }
        if (options is { ReadsSheets: true, Environment: not BuildEnvironment.Development })
            throw new ArgumentException("--sheets needs --development");
        return options;
    }

    private static GameOptions Sized(GameOptions options, int width, int height, ref int index)
    {
        index++;
        return options with { Width = width, Height = height };
    }
}
