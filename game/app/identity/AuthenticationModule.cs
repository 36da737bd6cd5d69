/*
 * Signs in to the authentication service in two stages: through Google Play Games where that is
 * available, then anonymously if the player still isn't signed in. The Google path first
 * authenticates on the device, then requests a server code and exchanges it for a sign-in. Each
 * wait has its own limit, and failures are logged rather than passed on by Auth, so callers have
 * to look at the service's state to learn the outcome.
 */
using Core.Client.Context;
using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>
/// Signs the player in, so that progress is available on other devices. On a phone the phone's game account is tried first. If
/// everything fails, the game still runs.
/// </summary>
public sealed class AuthenticationModule : IClientContextModule
{
    /// <summary>
    /// The limits on the longest path add up to 3 + 3 + 6 + 6 = 18, which stays below the 20
    /// seconds that LoadingModule allows for Auth. Keep that in mind when raising one.
    /// </summary>
    private const float TimeoutGooglePlayAuthenticate = 3;
    private const float TimeoutGooglePlayTokenAccess = 3;
    private const float TimeoutSignIn = 6;
    private const string LogName = "authentication module";

    public string? GoogleId { get; private set; }

    public string? GoogleName { get; private set; }

    public static bool NeedUseGooglePlayServicesAuth() => Platform.Type == PlatformType.Android && !Platform.IsEngineEditor();

    public async Task Auth()
    {
        IAuthenticationService service = GameServices.Authentication;
        Log.Info($"{LogName} :: auth start player id = {service.PlayerId}");
        if (NeedUseGooglePlayServicesAuth() && GameServices.PlayGames is { } playGames)
            await TryAuthGooglePlayGames(playGames);
        // Checks the service rather than a result of the Google attempt, so it covers a refusal, a
        // timeout and an exception alike.
        if (!service.IsSignedIn)
            await AuthAnonymously();
        Log.Info($"{LogName} :: auth finished player id = {service.PlayerId}");
    }

    public async Task AuthGooglePlayGames(IPlayGames playGames)
    {
        Log.Info($"{LogName} :: google play games auth started");
        PlayGamesStatus? answer = null;
        Log.Info($"{LogName} :: google play games authenticate started");
        playGames.Authenticate(status => answer = status);
        bool inTime = await Wait.Until(() => answer != null, TimeoutGooglePlayAuthenticate, realTime: false);
        // No answer in time counts as an internal error. A later answer only sets the local
        // variable and has no effect.
        PlayGamesStatus result = answer ?? PlayGamesStatus.InternalError;
        Log.Info($"{LogName} :: google play games authenticate finished result = {result} timeout = {!inTime}");
        if (result != PlayGamesStatus.Success)
            return;

        // Set before the sign-in below, so a name and id don't prove that the service accepted the
        // player.
        GoogleName = playGames.UserName;
        GoogleId = playGames.UserId;
        Log.Info($"{LogName} :: google play games request server side access started");
        string? code = null;
        playGames.RequestServerSideAccess(forceRefresh: true, given => code = given);
        await Wait.Until(() => code != null, TimeoutGooglePlayTokenAccess, realTime: false);
        // Never log the code itself, because it works like a password.
        Log.Info($"{LogName} :: google play games request server side access finished timeout = {code == null}");
        if (code != null)
            await SignInWithGooglePlayGamesAsync(code);
    }

    public async Task SignInWithGooglePlayGamesAsync(string authCode)
    {
        IAuthenticationService service = GameServices.Authentication;
        // The present session and its credentials are dropped first. If the new sign-in then
        // fails, the player is signed out, and Auth goes on to the anonymous one.
        if (service.IsSignedIn)
            service.SignOut(clearCredentials: true);
        try
        {
            Log.Info($"{LogName} :: sign in google play games started");
            await InTime(service.SignInWithGooglePlayGames(authCode));
            Log.Info($"{LogName} :: sign in google play games completed");
        }
        catch (AuthenticationException error) when (error.ErrorCode == AuthenticationException.ClientInvalidUserState
            && error.Message.Contains("The player is already signed in"))
        {
            Log.Info($"{LogName} :: sign in google play games completed, but player already was sign in");
        }
        catch (RequestFailedException error)
        {
            Log.Exception(error);
        }
    }

    public async Task AuthAnonymously()
    {
        // The filter of the first catch leaves only request failures that aren't authentication
        // errors to the second, among them the timeout from InTime.
        try
        {
            Log.Info($"{LogName} :: sign in anonymously started");
            await InTime(GameServices.Authentication.SignInAnonymously());
            Log.Info($"{LogName} :: sign in anonymously completed player id = = {GameServices.Authentication.PlayerId}");
        }
        catch (Exception error) when (error is AuthenticationException or not RequestFailedException)
        {
            Log.Error($"{LogName} :: exception during auth {error}");
        }
        catch (RequestFailedException)
        {
            Log.Error($"{LogName} :: cannot sign in because request failed");
        }
    }

    /// <summary>
    /// Turns a timeout into a RequestFailedException, so that callers handle it like a failed
    /// request. The sign-in task isn't cancelled and may still finish later.
    /// </summary>
    private static async Task InTime(Task signIn)
    {
        if (!await signIn.Within(TimeoutSignIn))
            throw new RequestFailedException(0, "the service does not answer");
    }

    /// <summary>
    /// Catches everything, because an exception that escaped would make Auth skip the anonymous
    /// sign-in.
    /// </summary>
    private async Task TryAuthGooglePlayGames(IPlayGames playGames)
    {
        try
        {
            await AuthGooglePlayGames(playGames);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
