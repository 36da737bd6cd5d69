namespace Game.Client;

/// <summary>Knows the player by an id that stays the same on every device.</summary>
public interface IAuthenticationService
{
    bool IsSignedIn { get; }

    /// <summary>Nothing before the first sign-in.</summary>
    string? PlayerId { get; }

    Task SignInAnonymously();

    Task SignInWithGooglePlayGames(string authCode);

    void SignOut(bool clearCredentials);
}

/// <summary>The service could not be reached or did not answer properly.</summary>
public class RequestFailedException(int errorCode, string message) : Exception(message)
{
    public int ErrorCode { get; } = errorCode;
}

/// <summary>The service refused.</summary>
public sealed class AuthenticationException(int errorCode, string message) : RequestFailedException(errorCode, message)
{
    public const int ClientInvalidUserState = 10000;
}
