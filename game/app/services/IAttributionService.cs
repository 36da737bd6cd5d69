namespace Game.Client;

/// <summary>Tells the makers which of their adverts brought the players who stay.</summary>
public interface IAttributionService
{
    void Start(string appToken, bool isSandbox);

    void TrackEvent(string eventToken);

    void TrackAdRevenue(string source);
}
