/*
 * Slides the boss sideways to another lane within the time its config gives. Enable picks the
 * start and the target once; the base class's Simulate then passes Move an eased share of the way
 * until the time is up.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>The boss changes lanes: to the kart's lane or a random one. A small boss chooses a free lane.</summary>
public sealed class BossPhaseChangeLine : BossPhaseTimed
{
    [FromContext] private readonly LevelModule _levelModule = null!;

    private float _initLine, _endLine;

    public override void Enable(BossAbilityConfig config)
    {
        base.Enable(config);
        _initLine = _endLine = Behaviour.Phase.RoadLine;
        // Without a sector both ends stay equal, so the phase runs out its time while the boss
        // keeps its lane.
        if (_levelModule.CurrentSector is not { } sector)
            return;
        if (config.IsAimHero)
        {
            float line = _levelModule.GetPlayerCurrentLine();
            _endLine = Math.Clamp(config.IsOnLine ? MathF.Round(line) : line, 0, sector.Lines - 1);
        }
        else
        {
            _endLine = Chance.Range(0, sector.Lines);
        }
        // This comes last because it replaces the lane picked above; an empty list leaves that
        // pick in force.
        if (Behaviour.IsMini && Behaviour.Movement.LastSector is { IsValid: true } last)
            TakeFreeLine(last.GetFreeLines(Behaviour.Movement.LastTime));
    }

    protected override void Move(float t) => Behaviour.Phase.SetLine(Maths.Lerp(_initLine, _endLine, t), _endLine);

    private void TakeFreeLine(List<int> lines)
    {
        if (lines.Count > 0)
            _endLine = Chance.Pick(lines);
        else
            Log.Info("no free lines, randomizing");
    }
}
