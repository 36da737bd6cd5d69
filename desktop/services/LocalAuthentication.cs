/*
 * Signing in reads the player's id from a file, or creates it there, and hands it to the cloud
 * folder, which names its save file after it. Signing out clears the id in both places, so the
 * cloud save refuses until the next sign-in.
 */
using System.Security.Cryptography;
using Engine;
using Game.Client;

namespace Desktop.Services;

/// <summary>Signs in whoever plays on this computer, with an id that is created once.</summary>
public sealed class LocalAuthentication(ServiceConditions conditions, CloudFolder cloud) : IAuthenticationService
{
    private const int IdLength = 28;
    private const string IdLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public bool IsSignedIn => PlayerId != null;

    public string? PlayerId { get; private set; }

    private static string FilePath => DataFolder.File("player_id.txt");

    public async Task SignInAnonymously()
    {
        await Ask();
        string? known = Files.Read(FilePath)?.Trim();
        // A missing file gives null, which fails the length pattern too, so a missing, cut or
        // altered id is replaced by a new one.
        if (known is not { Length: IdLength } || !known.All(char.IsAsciiLetterOrDigit))
            Files.WriteNow(FilePath, known = RandomNumberGenerator.GetString(IdLetters, IdLength), ownerOnly: true);
        PlayerId = cloud.Player = known;
    }

    /// <summary>This kind of account only exists on phones.</summary>
    public async Task SignInWithGooglePlayGames(string authCode)
    {
        await Ask();
        throw new AuthenticationException(0, "this computer has no account for phone games");
    }

    public void SignOut(bool clearCredentials)
    {
        PlayerId = cloud.Player = null;
        // The next sign-in then creates another id, and with it another cloud file.
        if (clearCredentials)
            File.Delete(FilePath);
    }

    private async Task Ask()
    {
        try
        {
            await conditions.Travel();
        }
        catch (IOException error)
        {
            // Callers get a service exception here instead of the IOException that Travel throws.
            throw new RequestFailedException(0, error.Message);
        }
        if (conditions.Refuses)
            throw new AuthenticationException(0, "the player was refused");
    }
}
