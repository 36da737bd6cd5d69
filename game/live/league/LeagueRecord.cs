namespace Game.Client;

/// <summary>One row of a league's table: the player or an invented one.</summary>
public class LeagueRecord(int index, int score, bool isHero)
{
    private IReadOnlyList<string> _names = [];
    private string _name = "";
    private int _index = index;
    private int _nameIndex;

    public int Score { get; } = score;

    public bool IsHero { get; } = isHero;

    /// <summary>The place in the table, beginning with 1.</summary>
    public int Place => _index + 1;

    /// <summary>The index of an invented player's name; valid for any number of points.</summary>
    public int NameIndex => _names.Count == 0 ? 0 : (_nameIndex % _names.Count + _names.Count) % _names.Count;

    public string Name => IsHero ? _name : _names.Count == 0 ? "" : _names[NameIndex];

    public void SetName(string name) => _name = name;

    /// <summary>Gives an invented player another name with each update of the league.</summary>
    public void SetTicks(int ticks, IReadOnlyList<string> names)
    {
        _names = names;
        _nameIndex = Score * _index + 40 * ticks;
    }

    public void UpdateIndex(int index) => _index = index;
}
