/*
 * Holds the camera settings for one stretch of a level, as read from JSON. PresetsConfigStorage
 * indexes the presets by Condition and hands them out by that value. A property missing from the
 * JSON leaves its field at the default given here, or at 0 or false where none is given.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Presets;

/// <summary>How the camera follows the kart over a part of the level.</summary>
[JsonType("preset_camera_config")]
public class PresetCameraConfig
{
    /// <summary>
    /// Serves as the lookup key and must be matched exactly, so callers should pass a value taken
    /// from ConditionsCamera. That list keeps the order of the presets without sorting them, so
    /// they must already be in ascending order in the config.
    /// </summary>
    [JsonProperty("condition")] public float Condition; // the preset is used up to this progress of the level
    [JsonProperty("aim_min_time")] public float AimMinTime = 0.02f;
    [JsonProperty("aim_max_time")] public float AimMaxTime = 0.1f;
    [JsonProperty("aim_min_angle")] public float AimMinAngle = 5f;
    [JsonProperty("aim_max_angle")] public float AimMaxAngle = 15f;
    [JsonProperty("transition_time")] public float TransitionTime; // seconds
    [JsonProperty("speed_offset_y")] public float SpeedOffsetY;
    [JsonProperty("speed_offset_z")] public float SpeedOffsetZ;
    [JsonProperty("camera_position_y")] public float CameraPositionY;
    [JsonProperty("camera_position_z")] public float CameraPositionZ;
    [JsonProperty("camera_aim_y")] public float CameraAimY;
    [JsonProperty("cinema_dumping_x")] public float CinemaDumpingX;
    [JsonProperty("cinema_dumping_y")] public float CinemaDumpingY;
    [JsonProperty("cinema_dumping_z")] public float CinemaDumpingZ;
    [JsonProperty("is_manual_dumping")] public bool IsManualDumping;
    [JsonProperty("manual_position_dumping")] public float ManualPositionDumping;
    [JsonProperty("manual_offset_dumping")] public float ManualOffsetDumping;
}
