using System.Numerics;

namespace Game.Client.Round;

/// <summary>Shows the health that a repair has brought, as numbers that rise.</summary>
public sealed class PlayerHealWidget : PlayerNumberWidget
{
    public void Heal(int heal) => Show(heal);

    protected override Vector2 PickDirection() => Vector2.UnitY;
}
