using System.Numerics;

namespace Game.Client.Round;

/// <summary>What a repair has brought, rising.</summary>
public sealed class PlayerHealWidget : PlayerNumberWidget
{
    public void Heal(int heal) => Show(heal);

    protected override Vector2 PickDirection() => Vector2.UnitY;
}
