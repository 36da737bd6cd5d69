namespace Game.Client;

/// <summary>All steps of a season's rewards, sorted for the season window.</summary>
public class SeasonConfig
{
    private readonly List<SeasonItemConfig> _items = [];
    private readonly List<int> _converter = [];
    private readonly List<int> _pointsProgression = [];

    public SeasonConfig(List<SeasonItemConfig> items)
    {
        for (int i = 0; i < items.Count; i++)
        {
            var item = items[i];
            _pointsProgression.Add(item.Points);
            if (item.IsConverter)
            {
                _converter.Add(item.ConverterCount);
                continue;
            }
            item.Index = i;
            _items.Add(item);
        }
    }

    public string SeasonId => _items.Count > 0 ? _items[0].SeasonId : "";

    /// <summary>The steps with rewards.</summary>
    public IReadOnlyList<SeasonItemConfig> Items => _items;

    /// <summary>The gems of each step that only exchanges points for gems.</summary>
    public IReadOnlyList<int> Converter => _converter;

    /// <summary>The points needed for each step, including those that exchange points for gems.</summary>
    public IReadOnlyList<int> PointsProgression => _pointsProgression;
}
