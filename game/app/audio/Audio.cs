using Engine;

namespace Game.Client;

/// <summary>A sound file with its settings.</summary>
/// <param name="Volume">0 means not set.</param>
/// <param name="Cooldown">Seconds before it may sound again; 0 means at once.</param>
public readonly record struct Audio(AudioClip? AudioClip, float Volume, float Cooldown);
