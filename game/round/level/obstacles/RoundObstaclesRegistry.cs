using Core.Util;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>What the obstacles on the road are made from.</summary>
[AssetSettings("registry_round_obstacles", "Resources/Registries")]
public sealed class RoundObstaclesRegistry : AssetSettings<RoundObstaclesRegistry>
{
    /// <summary>By the code in a sector's mask. Which one stands there is drawn.</summary>
    public Dictionary<string, List<NamedTemplate>> Obstacles { get; init; } = [];

    public Dictionary<ObstacleSpecialId, NamedTemplate> Specials { get; init; } = [];

    /// <summary>All the models, to be loaded before the ride.</summary>
    public IReadOnlyList<string> ModelNames { get; init; } = [];

    public NamedTemplate? GetStaticObstacle(string code)
    {
        if (!Enum.IsDefined(typeof(ObstacleStaticId), code))
            throw new ArgumentOutOfRangeException(nameof(code), $"argument out of range exception, code = {code}");
        return Obstacles.TryGetValue(code, out List<NamedTemplate>? templates) && templates.Count > 0 ? Chance.Pick(templates) : null;
    }

    public NamedTemplate? GetSpecialTemplate(ObstacleSpecialId id) => Specials.GetValueOrDefault(id);

    /// <summary>Every code is known here.</summary>
    public void Validate()
    {
        foreach (string code in ObstacleStaticParser.SortedStaticObstacles())
            GetStaticObstacle(code);
    }
}
