using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>The finish arch, where the road goes on beyond the level's end.</summary>
public sealed class SectorDecorations : SectorElement
{
    private const float FinishTime = 0.01f;

    private SectorBehaviour _sectorBehaviour = null!;
    private LevelModule _levelModule = null!;

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        _sectorBehaviour = behaviour;
        _levelModule = context.Get<LevelModule>()!;
    }

    public override Task Enable(bool isLoading)
    {
        if (_sectorBehaviour.Config.IsLast)
        {
            SceneObject sign = Template.Make(() => RoundTemplatesRegistry.Instance.DecorationSignFinish(_sectorBehaviour.Lines));
            float middle = _sectorBehaviour.Lines * 0.5f - 0.5f;
            (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(middle, FinishTime, _sectorBehaviour, true);
            sign.Transform.SetPose(position, rotation);
        }
        return Task.CompletedTask;
    }

    /// <summary>The sign stays where it is.</summary>
    public override Task Disable() => Task.CompletedTask;

    public override void Simulate(float dt)
    {
    }
}
