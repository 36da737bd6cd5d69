namespace Game.Client;

public enum PlayGamesStatus
{
    Success = 0,
    InternalError = 1,
    Canceled = 2,
}

/// <summary>The player's game account on his phone. Its answers can be late or never come.</summary>
public interface IPlayGames
{
    string UserId { get; }

    string UserName { get; }

    void Authenticate(Action<PlayGamesStatus> answer);

    void RequestServerSideAccess(bool forceRefresh, Action<string> answer);
}
