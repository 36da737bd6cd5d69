/*
 * Yields the scenery of a stretch lazily, in a fixed order: rows, patches on the road, grass, then
 * groups in bands. All steps draw from one random source, so the same seed repeats a result only
 * if the calls and their order stay the same. Rows and groups note the ground they use in _taken,
 * and groups look there for free space, which is why the rows come first. Both the random source
 * and _taken carry over from one call of Dress to the next on the same instance.
 */
using Engine;

namespace Game.Client.Round.Level.Dressing;

/// <summary>Places the scenery beside a stretch of road by the landscape's rules. The same seed gives the same scenery.</summary>
public sealed class SceneryPlacer(Landscape rules, int seed, float halfWidth = SceneryPlacer.RuleHalfWidth)
{
    /// <summary>Metres by which the ground beside the road is higher than the road.</summary>
    public const float GroundUp = 0.3f;

    /// <summary>The rules are written for a road with three lanes; on wider ones everything moves outwards.</summary>
    private const float RuleHalfWidth = 7.5f, Lane = 5;

    /// <summary>
    /// One more or one fewer draw anywhere changes everything placed after it.
    /// </summary>
    private readonly RandomSource _chance = new(seed);
    /// <summary>
    /// Circles in road coordinates. Patches, grass, verges and things on the road's middle are not
    /// entered.
    /// </summary>
    private readonly List<(float Along, float Across, float Radius)> _taken = [];
    /// <summary>
    /// With a half width of 10 this is 2.5 metres; with the default it is 0.
    /// </summary>
    private readonly float _push = halfWidth - RuleHalfWidth;

    /// <param name="first">Where the stretch begins, in metres along the road.</param>
    public IEnumerable<SceneryPlacement> Dress(float first, float last)
    {
        foreach (Landscape.Row row in rules.Rows)
        {
            // The first angle serves the right side, the second the left; a row without angles
            // places nothing.
            for (int i = 0; i < row.Turned.Count; i++)
            {
                foreach (SceneryPlacement thing in Line(row, i == 0 ? 1 : -1, row.Turned[i], first, last))
                    yield return thing;
            }
        }

        int lanes = (int)MathF.Round(halfWidth * 2 / Lane);
        // Every must be above 0, or along would not advance and the loop would not end.
        for (float along = first + Gap(); along < last; along += Gap())
        {
            // Picks a lane's middle, then strays a little: three lanes give -5, 0 and 5, four give
            // -7.5, -2.5, 2.5 and 7.5.
            float across = (_chance.Range(0, lanes) - (lanes - 1) / 2f) * Lane + _chance.Range(-0.9f, 0.9f);
            yield return Thing(_chance.Pick(rules.OnRoad.Things), along, across, 0, _chance.Range(-8f, 8f), 1, false);
        }
        for (int i = 0; i < (int)((last - first) * rules.Grass.PerMetre); i++)
        {
            // Folding the bell curve to one side makes grass densest a metre from the road's edge
            // and thinner further out.
            float across = halfWidth + 1 + Math.Abs(Gauss(rules.Grass.Spread));
            yield return Thing(_chance.Pick(rules.Grass.Things), _chance.Range(first, last), _chance.Range(0, 2) == 0 ? -across : across,
                GroundUp, _chance.Range(0f, 360f), _chance.Range(0.7f, 1.3f));
        }
        foreach (Landscape.Band band in rules.Bands)
        {
            for (int side = -1; side <= 1; side += 2)
            {
                foreach (SceneryPlacement thing in Groups(band, side, first, last))
                    yield return thing;
            }
        }

        float Gap() => _chance.Range(0.5f, 1.5f) * rules.OnRoad.Every;
    }

    private IEnumerable<SceneryPlacement> Line(Landscape.Row row, int side, float turned, float first, float last)
    {
        bool isVerge = row.Things[0].StartsWith("verge");
        // Math.Sign pushes outwards on either side: 9 on the left with a push of 2.5 becomes
        // -11.5. A row in the middle stays there.
        float across = row.Across == 0 ? 0 : row.Across * side + Math.Sign(row.Across * side) * _push;
        // Starting at a multiple of the distance lets the row continue evenly from one stretch to the next.
        float start = (row.From ?? 0) + (side < 0 ? row.Shift : 0);
        // From only sets the phase: with 0, every 30 and a stretch from 100, the row starts at
        // 120; with 150 it also starts at 120.
        start += MathF.Ceiling((first - start) / row.Every) * row.Every;
        for (float along = start; along < last; along += row.Every)
        {
            yield return Thing(_chance.Pick(row.Things), along, across, across == 0 || isVerge ? 0 : GroundUp, turned, 1, !isVerge);
            // Placed halfway to the next post, since a span reaches half its length both ways.
            if (row.Wires != null)
                yield return Thing(row.Wires, along + row.Every / 2, across, GroundUp, 0, 1, false) with { Span = row.Every };
            if (across != 0 && !isVerge)
                _taken.Add((along, across, 0.6f));
        }
    }

    private IEnumerable<SceneryPlacement> Groups(Landscape.Band band, int side, float first, float last)
    {
        // Groups are drawn without putting them back, so each turns up once before any repeats.
        List<List<string>> pack = [];
        float along = first + _chance.Range(0, band.Every[1]);
        for (; along < last; along += _chance.Range(band.Every[0], band.Every[1]))
        {
            if (pack.Count == 0)
                pack.AddRange(band.Groups);
            int drawn = _chance.Range(0, pack.Count);
            List<string> group = pack[drawn];
            pack.RemoveAt(drawn);

            (float Along, float Across, float Radius)? leader = null;
            foreach (string name in group)
            {
                // A model without room is left out; if nothing of the group stands yet, the next
                // one to find a place becomes the leader.
                if (Spot(name, band, side, along, leader) is not { } spot)
                    continue;
                _taken.Add(spot);
                leader ??= spot;
                bool isPlain = name == "dune_wide";
                yield return Thing(name, spot.Along, spot.Across, isPlain ? -0.6f : GroundUp,
                    Facing(name, side), _chance.Range(0.88f, 1.15f), throwsShadow: !isPlain);
            }
        }
    }

    /// <summary>Finds a free place for a model of a group: anywhere in the band for the first, close to it for the others.</summary>
    private (float Along, float Across, float Radius)? Spot(
        string name, Landscape.Band band, int side, float along, (float Along, float Across, float Radius)? leader)
    {
        float[] size = rules.Measure(name).Size;
        // Half the longer side of the footprint. Dunes count as points, so they may overlap their
        // neighbours.
        float radius = name.StartsWith("dune") ? 0 : Math.Max(size[0], size[2]) / 2;
        for (int i = 0; i < 12; i++)
        {
            float s = along, t;
            if (leader is { } lead)
            {
                (float sin, float cos) = MathF.SinCos(_chance.Range(0, MathF.Tau));
                // Clears the leader at once: for a stored radius of 1.8 and an own radius of 1,
                // the distance is at least 3, while IsFree asks for more than 2.7.
                float distance = lead.Radius + radius + _chance.Range(0.2f, 1.1f);
                (s, t) = (lead.Along + distance * sin, lead.Across + distance * cos);
            }
            else
            {
                // The lower bound keeps a leader's edge 1.2 metres off the road at any width, so
                // only followers can fail the test for the road below.
                float across = Math.Max(RuleHalfWidth + 1.2f + radius, _chance.Range(band.Across[0], band.Across[1]));
                t = side * (_push + Math.Max(band.Across[0], across));
            }
            // Rejects places that reach within a metre of the road or cross to its other side. The
            // radius is shrunk by a tenth, so circles may overlap slightly.
            if (Math.Abs(t) - radius > halfWidth + 1 && t * side > 0 && IsFree(s, t, radius * 0.9f))
                return (s, t, radius * 0.9f);
        }
        return null;
    }

    private bool IsFree(float along, float across, float radius)
    {
        foreach ((float s, float t, float r) in _taken)
        {
            if ((along - s) * (along - s) + (across - t) * (across - t) <= (radius + r) * (radius + r))
                return false;
        }
        return true;
    }

    /// <summary>
    /// The sign mirrors the turn between the two sides. A name in both sets is treated as ToPlayer.
    /// </summary>
    private float Facing(string name, int side) =>
        rules.ToPlayer.Contains(name) ? -side * _chance.Range(4f, 22f)
        : rules.ToRoad.Contains(name) ? -side * _chance.Range(40f, 75f)
        : _chance.Range(0f, 360f);

    /// <summary>
    /// Box-Muller transform, using two draws. The floor of 1e-6 avoids the logarithm of 0 and
    /// limits the result to about 5.3 times the spread.
    /// </summary>
    private float Gauss(float spread) =>
        spread * MathF.Sqrt(-2 * MathF.Log(Math.Max(_chance.Value, 1e-6f))) * MathF.Cos(MathF.Tau * _chance.Value);

    /// <summary>The rules count degrees counter-clockwise, starting from the direction towards the player.</summary>
    private SceneryPlacement Thing(string name, float along, float across, float up, float turn, float scale, bool throwsShadow = true) =>
        new($"{rules.Name}/{name}", along, across, up, 180 - turn, scale, 0, throwsShadow);
}
