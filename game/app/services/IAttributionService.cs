namespace Game.Client;

/// <summary>Records by which advert a player has found the game.</summary>
public interface IAttributionService
{
    void Start(string appToken, bool isSandbox);

    void TrackEvent(string eventToken);

    void TrackAdRevenue(string source);
}
