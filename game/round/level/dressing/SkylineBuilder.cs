using Engine;

namespace Game.Client.Round.Level.Dressing;

/// <summary>
/// Builds the mountains, peaks or blocks in the distance: a row on both sides of the road, and the horizon ahead, which moves
/// along with the kart. Each consists of plates that lie on top of each other.
/// </summary>
public sealed class SkylineBuilder(Landscape rules, int seed)
{
    private const float Sunk = -0.3f;

    /// <summary>A plate's top is uneven: the next one is sunk into it a little, so that no sky shines through between them.</summary>
    private const float Stacked = 0.95f;

    private readonly Landscape.SkylineRule _kit = rules.Skyline;
    private readonly RandomSource _chance = new(seed + 7);

    /// <summary>The skyline on both sides of a stretch of road.</summary>
    public IEnumerable<SceneryPlacement> Beside(float first, float last)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            for (float along = first + _chance.Range(0, _kit.Every[0]); along < last; along += Between(_kit.Every))
            {
                float across = side * Between(_kit.Across);
                foreach (SceneryPlacement plate in Stack(along, across, Between(_kit.Size)))
                    yield return plate;
                if (_chance.Value < 0.4f)
                {
                    yield return Thing(_chance.Pick(_kit.Beside), along - _chance.Range(20f, 34f), across * 0.8f, 0,
                        _chance.Range(-30f, 30f), _chance.Range(0.85f, 1.15f));
                }
            }
        }
    }

    /// <summary>The horizon. Its places are metres ahead of the kart and to its side.</summary>
    public IEnumerable<SceneryPlacement> Ahead()
    {
        for (int i = 0; i < _kit.Horizon; i++)
        {
            float along = Between(_kit.Ahead), slope = (i - (_kit.Horizon - 1) / 2f + _chance.Range(-0.3f, 0.3f)) * 0.95f / _kit.Horizon;
            float degrees = slope * Maths.RadToDeg;
            if (degrees > _kit.Open[0] && degrees < _kit.Open[1])
                continue;
            foreach (SceneryPlacement plate in Stack(along, slope * along, Between(_kit.Size) * along / _kit.Ahead[0]))
                yield return plate;
        }
    }

    private IEnumerable<SceneryPlacement> Stack(float along, float across, float scale)
    {
        if (_kit.Single.Count > 0 && _chance.Value < (_kit.Tops.Count == 0 ? 0.75f : 0.2f))
        {
            string name = _chance.Pick(_kit.Single);
            float low = 0.13f * Math.Max(along, 250) / rules.Measure(name).Top; // so low that the upper part of the sky stays visible
            yield return Thing(name, along, across, 0, Turn(), Math.Min(scale, low));
            yield break;
        }
        List<string> pile = [_chance.Pick(_kit.Foot)];
        for (int count = _chance.Range(_kit.Count[0], _kit.Count[1] + 1); count > 0; count--)
            pile.Add(_chance.Pick(_kit.Plates));
        if (_kit.Tops.Count > 0)
            pile.Add(_chance.Pick(_kit.Tops));

        float up = 0, turn = Turn();
        foreach (string name in pile)
        {
            yield return Thing(name, along, across, up, turn, scale);
            up += rules.Measure(name).Top * scale * Stacked;
            if (_kit.Shrink < 1)
                (scale, turn) = (scale * (_kit.Shrink + _chance.Range(-0.04f, 0.06f)), Turn());
        }
    }

    private float Turn() => _chance.Range(-1f, 1f) * _kit.Turn;

    private float Between(float[] range) => _chance.Range(range[0], range[1]);

    private SceneryPlacement Thing(string name, float along, float across, float up, float turn, float scale) =>
        new($"{rules.Name}/{name}", along, across, up + Sunk, 180 - turn, scale, 0, false);
}
