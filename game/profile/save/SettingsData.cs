/*
 * Keeps the switches for vibration, music, sound and ads in the profile's settings section. A
 * toggle inverts the stored value and requests a save within a few seconds, so quick changes can
 * share one write, while DisableAds requests it for the end of the frame.
 */
namespace Game.Client;

/// <summary>Reads and changes the player's saved settings.</summary>
public class SettingsData(LocalProfile.Settings data, ProfileModule module) : LocalProfileData(module)
{
    private readonly LocalProfile.Settings _data = data;

    public bool VibrationEnabled => _data.VibrationEnabled;

    public bool MusicEnabled => _data.MusicEnabled;

    public bool SoundEnabled => _data.SoundEnabled;

    public bool AdsEnabled => _data.AdsEnabled;

    public void ToggleVibration()
    {
        _data.VibrationEnabled = !_data.VibrationEnabled;
        Save(false);
    }

    public void ToggleMusic()
    {
        _data.MusicEnabled = !_data.MusicEnabled;
        Save(false);
    }

    public void ToggleSound()
    {
        _data.SoundEnabled = !_data.SoundEnabled;
        Save(false);
    }

    /// <summary>
    /// Works in one direction only; no method here turns ads on again.
    /// </summary>
    public void DisableAds()
    {
        _data.AdsEnabled = false;
        Save(true);
    }
}
