using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>A vehicle's health, attack and driving behaviour.</summary>
[JsonType("vehicle_config")]
public class VehicleConfig
{
    [JsonProperty("vehicle_id")] public VehicleId VehicleId;
    [JsonProperty("scale")] public float Scale = 1f;
    [JsonProperty("is_visible")] public bool IsVisible;
    [JsonProperty("is_playable")] public bool IsPlayable;
    [JsonProperty("sort_index")] public int SortIndex;
    [JsonProperty("health")] public int Health;
    [JsonProperty("attack")] public int Attack;
    [JsonProperty("interaction_radius")] public float InteractionRadius;
    // The part of the screen's width that the finger needs to steer from one edge of the road to the other.
    [JsonProperty("input_screen_width")] public float InputScreenWidth;
    [JsonProperty("input_future_min")] public float InputRoadFutureMin; // the kart steers at a point at least this many metres ahead
    [JsonProperty("input_future_change_speed")] public float InputFutureChangeSpeed;
    [JsonProperty("input_future_velocity_factor")] public float InputRoadFutureVelocityFactor;
    [JsonProperty("max_speed")] public int MaxSpeed;
    [JsonProperty("acceleration")] public int Acceleration;
    [JsonProperty("deceleration")] public int Deceleration;
    [JsonProperty("gravity_factor")] public float MovementGravityFactor;
    [JsonProperty("steering_speed")] public float MovementSteeringSpeed;
    [JsonProperty("min_speed_for_steer")] public float MovementMinSpeedForSteer;
    [JsonProperty("max_speed_for_steer")] public float MovementMaxSpeedSteering;
    // The distance from the road's middle, in halves of its width, from which the kart counts as off the road.
    [JsonProperty("ejection_road_with_threshold")] public float MovementEjectionThreshold = 1.05f;
    [JsonProperty("max_ramp_velocity")] public float MovementMaxRampVelocity = 22f;
    [JsonProperty("flight_steering_factor")] public float MovementFlightSteeringFactor = 0.2f;
    [JsonProperty("flight_acceleration_factor")] public float MovementFlightAccelerationFactor = 0.2f;
    [JsonProperty("v_tilt_forward")] public float VisualTiltForward;
    [JsonProperty("v_tilt_rear")] public float VisualTiltRear;
    [JsonProperty("v_tilt_acceleration")] public float VisualTiltAcceleration;
    [JsonProperty("v_tilt_side")] public float VisualTiltSide;
    [JsonProperty("v_tilt_side_acceleration")] public float VisualTiltSideAcceleration;
    [JsonProperty("v_skid_max_speed_forward")] public float VisualSkidMaxSpeedForward = 15f;
    [JsonProperty("v_skid_min_speed_side")] public float VisualSkidMinSpeedSideways = 3f;
    [JsonProperty("audio_engine")] public AudioType AudioEngine;
    [JsonProperty("audio_engine_volume")] public float AudioEngineVolume = 0.4f;
    [JsonProperty("audio_idle_pitch")] public float AudioIdlePitch = 1f;
    [JsonProperty("audio_moving_pitch")] public float AudioMovingPitch = 1f;
    [JsonProperty("audio_flying_pitch")] public float AudioFlyingPitch = 1f;
    [JsonProperty("audio_normal_speed")] public float AudioNormalSpeed = 1f;
    [JsonProperty("audio_flying_speed")] public float AudioFlyingSpeed = 1f;
    [JsonProperty("price_gems")] public int PriceGems = 1; // gems to unlock the vehicle
}
