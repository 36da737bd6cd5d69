/*
 * Holds the target area shared by the guns and the rockets, whose classes inherit these JSON keys.
 */
using Newtonsoft.Json;

namespace Game.Client.Ability;

/// <summary>The area in which a weapon looks for targets, in metres.</summary>
public class AbilityShootingAimConfig
{
    [JsonProperty("is_separate_target")] public int IsSeparateTarget;
    [JsonProperty("is_reverse_sort")] public bool IsReverseSort;
    [JsonProperty("show_debug_aim")] public int ShowDebugAim;
    /// <summary>
    /// Distances and widths are whole numbers, so half a metre cannot be expressed.
    /// </summary>
    [JsonProperty("max_distance")] public int MaxDistance;
    [JsonProperty("min_distance")] public int MinDistance;
    [JsonProperty("aim_front_width")] public int AimFrontWidth;
    [JsonProperty("aim_back_width")] public int AimBackWidth;
}
