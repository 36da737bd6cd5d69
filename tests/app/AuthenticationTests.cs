/*
 * Signs in through the authentication module with fakes in place of Play Games and the game's
 * service. The fakes can leave a question unanswered, and Until runs the module's task to its end.
 * What the service was told, the player's name and the log show how far the sign-in came.
 */
using Engine;
using Game.Client;
using Tests.Engine;

namespace Tests.App;

public class AuthenticationTests : EngineTest
{
    private const string Secret = "the-code";

    private readonly List<string> _log = [];

    /// <summary>
    /// Both answers lead to a sign-in by code. Without the code the name is known but nobody is
    /// signed in; without the first answer there is no name either, although a code could be had.
    /// </summary>
    [Theory]
    [InlineData(true, true, "code")]
    [InlineData(true, false, "")]
    [InlineData(false, true, "")]
    public void Play_games_may_stay_silent_at_each_step(bool authenticates, bool givesCode, string signedInBy)
    {
        var service = new FakeAuthentication();
        GameServices.Authentication = service;
        Log.Written += Note;
        var module = new AuthenticationModule();
        Until(module.AuthGooglePlayGames(new FakePlayGames(authenticates, givesCode)));
        // Taken off before the assertions, so that a failed one leaves no listener behind.
        Log.Written -= Note;

        Assert.Equal(signedInBy, service.SignedInBy);
        Assert.Equal(authenticates ? "Player One" : null, module.GoogleName);
        Assert.DoesNotContain(_log, line => line.Contains(Secret));
    }

    [Fact]
    public void A_silent_service_is_given_up()
    {
        GameServices.Authentication = new UnansweringAuthentication();
        // There is nothing to assert: the service's task doesn't end, so Until returns only if
        // Auth stops waiting by itself.
        Until(new AuthenticationModule().Auth());
    }

    /// <summary>
    /// Keeps the stack too, since the code mustn't appear in either.
    /// </summary>
    private void Note(string text, string stack, LogKind kind) => _log.Add(text + stack);

    private sealed class FakePlayGames(bool authenticates, bool givesCode) : IPlayGames
    {
        public string UserId => "1";

        public string UserName => "Player One";

        public void Authenticate(Action<PlayGamesStatus> answer)
        {
            // Otherwise the callback isn't called at all, which is silence and not a refusal.
            if (authenticates)
                answer(PlayGamesStatus.Success);
        }

        public void RequestServerSideAccess(bool forceRefresh, Action<string> answer)
        {
            if (givesCode)
                answer(Secret);
        }
    }

    private sealed class FakeAuthentication : IAuthenticationService
    {
        public string SignedInBy { get; private set; } = "";

        public bool IsSignedIn => SignedInBy.Length > 0;

        public string? PlayerId => null;

        public Task SignInAnonymously()
        {
            // Differs from the expected empty text, so falling back to an anonymous sign-in would
            // fail the test.
            SignedInBy = "nobody";
            return Task.CompletedTask;
        }

        public Task SignInWithGooglePlayGames(string authCode)
        {
            Assert.Equal(Secret, authCode);
            SignedInBy = "code";
            return Task.CompletedTask;
        }

        public void SignOut(bool clearCredentials) => SignedInBy = "";
    }

    private sealed class UnansweringAuthentication : IAuthenticationService
    {
        public bool IsSignedIn => false;

        public string? PlayerId => null;

        public Task SignInAnonymously() => new TaskCompletionSource().Task;

        public Task SignInWithGooglePlayGames(string authCode) => new TaskCompletionSource().Task;

        public void SignOut(bool clearCredentials)
        {
        }
    }
}
