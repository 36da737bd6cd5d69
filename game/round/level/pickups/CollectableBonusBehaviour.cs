using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A pickup that acts at once: health, a bomb, a magnet or coins.</summary>
public sealed class CollectableBonusBehaviour : CollectableBehaviour
{
    public override void Setup(IClientContext context, CollectableType type, Quaternion rotation, Transform? relativeTarget)
    {
        if (!type.IsBonus())
            throw new ArgumentOutOfRangeException(nameof(type), type, "no bonus");
        LieDown(rotation, isSpinning: true);
        base.Setup(context, type, rotation, relativeTarget);
    }
}
