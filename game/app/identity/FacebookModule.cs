using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Tells the social network that the game was opened, so that its adverts can be judged.</summary>
public sealed class FacebookModule : IClientContextModule
{
    public Task Load()
    {
        GameServices.SocialNetwork.Initialize(OnInitComplete);
        return Task.CompletedTask;
    }

    /// <summary>Asks for nothing but what everybody may see; nobody is signed in.</summary>
    public void Login() => GameServices.SocialNetwork.PreparePermissions("public_profile");

    private void OnInitComplete()
    {
        ISocialNetwork network = GameServices.SocialNetwork;
        network.ActivateApp();
        Log.Info($"facebook :: initialized = {network.IsInitialized} logged in = {network.IsLoggedIn}");
    }
}
