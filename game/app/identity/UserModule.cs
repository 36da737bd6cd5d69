using Core.Client.Analytics;
using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Who the player is: the name he gave himself, a number of his own, and the id that the online services know.</summary>
public sealed class UserModule : IClientContextModule
{
    private const int MinLocalId = 1_000_000;
    private const int MaxLocalId = 999_999_999;

    [FromContext] private readonly ProfileModule _profileModule = null!;
    [FromContext] private readonly LeagueModule _leagueModule = null!;
    private IClientContext _context = null!;
    private UserData _userData = null!;

    public string UserName => _userData.UserName ?? "";

    /// <summary>Empty while nobody is signed in.</summary>
    public string LocalHash => GameServices.Authentication.PlayerId ?? "";

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _userData = _profileModule.User;
        if (_userData.LocalId == 0)
            _userData.SetLocalId(Chance.Range(MinLocalId, MaxLocalId));
        if (string.IsNullOrEmpty(_userData.UserName))
            SetUserName($"Player {_userData.LocalId % 1000:000}"); // fits its plate
        CheckIsTester();
        return Task.CompletedTask;
    }

    public void SetUserName(string name)
    {
        _userData.SetUserName(name);
        _leagueModule.Recalculate(true);
        CheckIsTester();
    }

    /// <summary>What testers do must not count as what players do.</summary>
    public void CheckIsTester()
    {
        if (!UserName.Contains("qa") || !UserName.Contains("test"))
            return;
        Log.Info("the player is a tester: analytics are off");
        _context.Get<AnalyticsModule>()!.EnableSendingEvents(false);
    }
}
