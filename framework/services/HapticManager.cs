/*
 * Turns a strength, which is simply a length in milliseconds, into a call to the device's
 * vibrator. The plain methods vibrate at each call, while those with a cooldown go through
 * VibrateCooldown and may be skipped. All state is static and shared by the whole program.
 */
using Core.Client.Services;
using Engine;

namespace Core.Client.Haptic;

/// <summary>Vibrations in three strengths, which differ in length. The player can switch them off.</summary>
public static class HapticManager
{
    public const int CooldownCommon = 100;

    /// <summary>
    /// One timer for each strength, so that a weak vibration doesn't hold back a strong one.
    /// </summary>
    private static readonly Stopwatch TimerWeak = new();
    private static readonly Stopwatch TimerMedium = new();
    private static readonly Stopwatch TimerStrong = new();
    private static bool _isEnabled = true;

    /// <summary>The length of a weak vibration in milliseconds.</summary>
    public static int StrengthWeak { get; private set; } = 12;

    public static int StrengthMedium { get; private set; } = 25;

    public static int StrengthStrong { get; private set; } = 50;

    public static void Vibrate(int strength)
    {
        // Without a vibrator the call does nothing.
        if (_isEnabled)
            PlatformServices.Vibrator?.Vibrate(strength);
    }

    public static void VibrateWeak() => Vibrate(StrengthWeak);

    public static void VibrateMedium() => Vibrate(StrengthMedium);

    public static void VibrateStrong() => Vibrate(StrengthStrong);

    public static void VibrateWeakWithCooldown(int cooldown) => VibrateCooldown(StrengthWeak, cooldown, TimerWeak);

    public static void VibrateMediumWithCooldown(int cooldown) => VibrateCooldown(StrengthMedium, cooldown, TimerMedium);

    public static void VibrateStrongWithCooldown(int cooldown) => VibrateCooldown(StrengthStrong, cooldown, TimerStrong);

    public static void SetEnabled(bool isEnabled) => _isEnabled = isEnabled;

    public static void SetStrengthWeak(int value) => StrengthWeak = value;

    public static void SetStrengthMedium(int value) => StrengthMedium = value;

    public static void SetStrengthString(int value) => StrengthStrong = value;

    /// <summary>Restores the state at the start of the program. For tests.</summary>
    public static void Reset()
    {
        _isEnabled = true;
        TimerWeak.Reset();
        TimerMedium.Reset();
        TimerStrong.Reset();
    }

    private static void VibrateCooldown(int strength, int cooldown, Stopwatch timer)
    {
        // A timer that isn't running means no earlier call, so the first one passes. With a
        // cooldown of 100, a call 60 ms after the last vibration is skipped and doesn't extend the
        // wait; one after 120 ms passes.
        if (timer.IsRunning && timer.ElapsedMilliseconds < cooldown)
            return;
        Vibrate(strength);
        // Restarts even if vibrations are switched off, and plain calls such as VibrateWeak don't
        // touch it.
        timer.Restart();
    }
}
