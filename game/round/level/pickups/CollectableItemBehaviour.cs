/*
 * Checks that the type is an item, turns the open design type into a concrete one, and hands the
 * result to the base setup.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A pickup that the player keeps for the hangar. "Any design" becomes a random one of the six when it is laid down.</summary>
public sealed class CollectableItemBehaviour : CollectableBehaviour
{
    public override void Setup(IClientContext context, CollectableType type, Quaternion rotation, Transform? relativeTarget)
    {
        if (!type.IsItem())
            throw new ArgumentOutOfRangeException(nameof(type), type, "no item");
        // Must come before anything looks up the type's look: PickupLook has entries for the six
        // designs but none for ItemDesign, so its lookup would throw.
        if (type == CollectableType.ItemDesign)
            type = DrawDesign();
        // Relies on the enum's order: types before ItemDesignWeapon spin, that one and later ones
        // don't.
        LieDown(rotation, isSpinning: type < CollectableType.ItemDesignWeapon);
        base.Setup(context, type, rotation, relativeTarget);
    }

    private static CollectableType DrawDesign()
    {
        InventoryItemId design = Chance.Pick(InventoryGroups.Designs);
        switch (design)
        {
            case InventoryItemId.DesignWeapon:
                return CollectableType.ItemDesignWeapon;
            case InventoryItemId.DesignSteeringWheel:
                return CollectableType.ItemDesignSteeringWheel;
            case InventoryItemId.DesignTalisman:
                return CollectableType.ItemDesignTalisman;
            case InventoryItemId.DesignEngine:
                return CollectableType.ItemDesignEngine;
            case InventoryItemId.DesignExhaust:
                return CollectableType.ItemDesignExhaust;
            case InventoryItemId.DesignWheels:
                return CollectableType.ItemDesignWheels;
            // Reached when Designs holds an id without a case; the error is logged and an engine
            // design appears instead of nothing.
            default:
                Log.Error($"no pickup for the design {design}");
                return CollectableType.ItemDesignEngine;
        }
    }
}
