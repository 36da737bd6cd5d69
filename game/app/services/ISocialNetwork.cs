namespace Game.Client;

/// <summary>A social network that is told when the game is opened. It isn't used for signing in.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    void Initialize(Action completed);

    void ActivateApp();

    void PreparePermissions(params string[] permissions);
}
