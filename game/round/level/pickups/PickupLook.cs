using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>The look of a kind of pickup.</summary>
/// <param name="Radius">The radius of the glow around it.</param>
/// <param name="Beam">The height of the column of light above it, which makes it visible from afar; 0 for none.</param>
public sealed record PickupLook(string ModelName, Color Color, float Radius, float Beam = 0)
{
    private static readonly Dictionary<CollectableType, PickupLook> Looks = new()
    {
        [CollectableType.Health] = new("health", Color.Hex("5CFF6A"), 1.5f, 1),
        [CollectableType.Bomb] = new("bomb", RideColors.Orange, 1.5f, 1),
        [CollectableType.Magnet] = new("magnet", Color.Hex("FF4A6A"), 1.5f, 1),
        [CollectableType.Coins01] = new("coins_01", RideColors.Yellow, 1.2f),
        [CollectableType.Coins02] = new("coins_02", RideColors.Yellow, 1.4f),
        [CollectableType.Coins03] = new("coins_03", RideColors.Yellow, 1.6f),
        [CollectableType.ExperienceCommon] = new("experience_common", RideColors.Cyan, 1.5f),
        [CollectableType.ExperienceRare] = new("experience_rare", RideColors.Purple, 1.8f),
        [CollectableType.ExperienceEpic] = new("experience_epic", Color.Hex("FFB020"), 2.1f),
        [CollectableType.ItemEquipment] = new("gear_crate", RideColors.Gold, 1.8f, 1),
        [CollectableType.ItemKeyCommon] = new("key_common", RideColors.Ice, 1.8f, 0.7f),
        [CollectableType.ItemKeyEpic] = new("key_epic", RideColors.Purple, 1.8f, 0.7f),
        [CollectableType.ItemGem] = new("gem", Color.Hex("E060FF"), 1.8f, 0.7f),
        [CollectableType.ItemDesignWeapon] = Design("weapon"),
        [CollectableType.ItemDesignSteeringWheel] = Design("steering_wheel"),
        [CollectableType.ItemDesignTalisman] = Design("talisman"),
        [CollectableType.ItemDesignEngine] = Design("engine"),
        [CollectableType.ItemDesignExhaust] = Design("exhaust"),
        [CollectableType.ItemDesignWheels] = Design("wheels"),
    };

    /// <summary>All looks, to be loaded before the ride.</summary>
    public static IEnumerable<PickupLook> All => Looks.Values;

    public string ModelName { get; } = $"pickups/{ModelName}";

    /// <summary>The effect shown at the kart when the pickup reaches it.</summary>
    public ParticleEffect Taken { get; } = KartEffects.Pickup(Color);

    public static PickupLook Of(CollectableType type) => Looks[type];

    private static PickupLook Design(string name) => new($"design_{name}", RideColors.Ice, 1.8f, 0.7f);
}
