namespace Core.Client.Services;

public interface IVibrator
{
    void Vibrate(long milliseconds);

    /// <summary>Vibrates for the device's usual time.</summary>
    void Vibrate();
}
