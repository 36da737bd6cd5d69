using Core.Util;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>The templates of all obstacles.</summary>
[AssetSettings("registry_round_obstacles", "Resources/Registries")]
public sealed class RoundObstaclesRegistry : AssetSettings<RoundObstaclesRegistry>
{
    /// <summary>Templates by their code in a sector's mask. Where a code has several, one is chosen at random.</summary>
    public Dictionary<string, List<NamedTemplate>> Obstacles { get; init; } = [];

    public Dictionary<ObstacleSpecialId, NamedTemplate> Specials { get; init; } = [];

    /// <summary>The names of all models to load before the ride.</summary>
    public IReadOnlyList<string> ModelNames { get; init; } = [];

    public NamedTemplate? GetStaticObstacle(string code)
    {
        if (!Enum.IsDefined(typeof(ObstacleStaticId), code))
            throw new ArgumentOutOfRangeException(nameof(code), $"argument out of range exception, code = {code}");
        return Obstacles.TryGetValue(code, out List<NamedTemplate>? templates) && templates.Count > 0 ? Chance.Pick(templates) : null;
    }

    public NamedTemplate? GetSpecialTemplate(ObstacleSpecialId id) => Specials.GetValueOrDefault(id);

    /// <summary>Checks that there is a template for each code.</summary>
    public void Validate()
    {
        foreach (string code in ObstacleStaticParser.SortedStaticObstacles())
            GetStaticObstacle(code);
    }
}
