namespace Game.Client;

/// <summary>Hears that the game was opened. Nobody signs in through it.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    void Initialize(Action completed);

    void ActivateApp();

    void PreparePermissions(params string[] permissions);
}
