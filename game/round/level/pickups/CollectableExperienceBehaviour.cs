using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>An experience gem of one of the three grades. It hops when it appears.</summary>
public sealed class CollectableExperienceBehaviour : CollectableBehaviour
{
    public override void Setup(IClientContext context, CollectableType type, Quaternion rotation, Transform? relativeTarget)
    {
        base.Setup(context, type, rotation, relativeTarget);
        Visual.Hop();
    }
}
