using Game.Client;

namespace Desktop;

/// <summary>How the program is started.</summary>
public sealed record GameOptions
{
    /// <summary>Where the player's data lies; nothing means the system's own place for it.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Without a window the game runs the same, and draws nothing.</summary>
    public bool IsHeadless { get; init; }

    /// <summary>As fast as it goes: the clock moves with the frames.</summary>
    public bool IsFast { get; init; }

    /// <summary>Frames a second of a fast run.</summary>
    public int FrameRate { get; init; } = 60;

    /// <summary>Development adds cheats, a graph and looser rules; what players get is production.</summary>
    public BuildEnvironment Environment { get; init; } = BuildEnvironment.Production;

    /// <summary>Scheme and host of a server that publishes newer game data; nothing is fetched without one.</summary>
    public string ContentServer { get; init; } = "";

    /// <summary>Takes the game data from the design sheets, at the start and before each ride. Development builds only.</summary>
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
