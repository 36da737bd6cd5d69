namespace Game.Client;

/// <summary>One row of a league's table: the player, or a rival who exists only in it.</summary>
public class LeagueRecord(int index, int score, bool isHero)
{
    private IReadOnlyList<string> _names = [];
    private string _name = "";
    private int _index = index;
    private int _nameIndex;

    public int Score { get; } = score;

    public bool IsHero { get; } = isHero;

    /// <summary>Counted from 1.</summary>
    public int Place => _index + 1;

    /// <summary>Which name a rival bears; never negative, whatever his score.</summary>
    public int NameIndex => _names.Count == 0 ? 0 : (_nameIndex % _names.Count + _names.Count) % _names.Count;

    public string Name => IsHero ? _name : _names.Count == 0 ? "" : _names[NameIndex];

    public void SetName(string name) => _name = name;

    /// <summary>Rivals move on to other names with every tick.</summary>
    public void SetTicks(int ticks, IReadOnlyList<string> names)
    {
        _names = names;
        _nameIndex = Score * _index + 40 * ticks;
    }

    public void UpdateIndex(int index) => _index = index;
}
