namespace Core.Client.Services;

public interface IVibrator
{
    void Vibrate(long milliseconds);

    /// <summary>As long as the device does by itself.</summary>
    void Vibrate();
}
