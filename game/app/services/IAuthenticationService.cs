namespace Game.Client;

/// <summary>Signs players in and gives each an id that is the same on all devices.</summary>
public interface IAuthenticationService
{
    bool IsSignedIn { get; }

    /// <summary>The player's id; null before the first sign-in.</summary>
    string? PlayerId { get; }

    Task SignInAnonymously();

    Task SignInWithGooglePlayGames(string authCode);

    void SignOut(bool clearCredentials);
}

/// <summary>The service couldn't be reached or gave an invalid answer.</summary>
public class RequestFailedException(int errorCode, string message) : Exception(message)
{
    public int ErrorCode { get; } = errorCode;
}

/// <summary>The service has refused to sign the player in.</summary>
public sealed class AuthenticationException(int errorCode, string message) : RequestFailedException(errorCode, message)
{
    public const int ClientInvalidUserState = 10000;
}
