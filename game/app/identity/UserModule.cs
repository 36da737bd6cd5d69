using Core.Client.Analytics;
using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>The player's identity: his chosen name, his number, and his id for the online services.</summary>
public sealed class UserModule : IClientContextModule
{
    private const int MinLocalId = 1_000_000;
    private const int MaxLocalId = 999_999_999;

    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly LeagueModule _leagueModule = null!;
    [FromContext] private readonly AnalyticsModule _analyticsModule = null!;
    private UserData _userData = null!;

    public string UserName => _userData.UserName ?? "";

    /// <summary>The id for the online services; empty while the player isn't signed in.</summary>
    public string LocalHash => GameServices.Authentication.PlayerId ?? "";

    public Task Load()
    {
        _userData = _profileModule.User;
        if (_userData.LocalId == 0)
            _userData.SetLocalId(Chance.Range(MinLocalId, MaxLocalId));
        if (string.IsNullOrEmpty(_userData.UserName))
            SetUserName($"Player {_userData.LocalId % 1000:000}"); // short enough for the label with the name
        CheckIsTester();
        return Task.CompletedTask;
    }

    public void SetUserName(string name)
    {
        _userData.SetUserName(name);
        _leagueModule.Recalculate(true);
        CheckIsTester();
    }

    /// <summary>Recognises testers by their name, so that their actions aren't counted as those of players.</summary>
    public void CheckIsTester()
    {
        if (!UserName.Contains("qa") || !UserName.Contains("test"))
            return;
        Log.Info("the player is a tester: analytics are off");
        _analyticsModule.EnableSendingEvents(false);
    }
}
