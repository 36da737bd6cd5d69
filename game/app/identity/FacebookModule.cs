using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Tells the social network when the game is opened, so that the effect of adverts there can be measured.</summary>
public sealed class FacebookModule : IClientContextModule
{
    public Task Load()
    {
        GameServices.SocialNetwork.Initialize(OnInitComplete);
        return Task.CompletedTask;
    }

    /// <summary>Requests access to the public profile only. Nobody is signed in.</summary>
    public void Login() => GameServices.SocialNetwork.PreparePermissions("public_profile");

    private void OnInitComplete()
    {
        ISocialNetwork network = GameServices.SocialNetwork;
        network.ActivateApp();
        Log.Info($"facebook :: initialized = {network.IsInitialized} logged in = {network.IsLoggedIn}");
    }
}
