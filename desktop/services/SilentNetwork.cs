using Engine;
using Game.Client;

namespace Desktop.Services;

/// <summary>Replaces a social network: accepts everything and knows no friends.</summary>
public sealed class SilentNetwork(ServiceConditions conditions) : ISocialNetwork
{
    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => false;

    /// <summary>How often the game has reported that it was opened.</summary>
    public int Activations { get; private set; }

    public void Initialize(Action completed) => Answer(completed).Forget();

    public void ActivateApp() => Activations++;

    public void PreparePermissions(params string[] permissions)
    {
    }

    private async Task Answer(Action completed)
    {
        try
        {
            await conditions.Travel();
        }
        catch (IOException error)
        {
            Log.Error("social network :: " + error.Message);
            return;
        }
        IsInitialized = !conditions.Refuses;
        completed();
    }
}
