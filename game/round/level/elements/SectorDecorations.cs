/*
 * Places roadside props and, in the level's last sector, the finish arch whenever the sector is
 * enabled. Setup creates the props only for a sector with a landscape; without one, Enable skips
 * them.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Round.Level;

/// <summary>Loose things at the road's edges, and the finish arch at the level's end.</summary>
public sealed class SectorDecorations : SectorElement
{
    private const float FinishTime = 0.01f;

    [FromContext] private readonly LevelModule _levelModule = null!;
    private SectorBehaviour _sectorBehaviour = null!;
    private RoadsideProps? _looseThings;

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        _sectorBehaviour = behaviour;
        if (behaviour.Landscape is { } landscape)
            _looseThings = new RoadsideProps(landscape, behaviour.Roots[^1].Object);
    }

    public override Task Enable(bool isLoading)
    {
        _looseThings?.Place(_sectorBehaviour, _levelModule);
        if (_sectorBehaviour.Config.IsLast)
        {
            SceneObject sign = Template.Make(() => RoundTemplatesRegistry.Instance.DecorationSignFinish(_sectorBehaviour.Lines));
            // Lanes are numbered from 0, so the middle is half a lane below half their count: 3
            // lanes give 1, the centre lane, and 4 give 1.5, between lanes 1 and 2.
            float middle = _sectorBehaviour.Lines * 0.5f - 0.5f;
            (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(middle, FinishTime, _sectorBehaviour, true);
            sign.Transform.SetPose(position, rotation);
        }
        return Task.CompletedTask;
    }
}
