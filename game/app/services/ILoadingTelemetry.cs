namespace Game.Client;

/// <summary>Records how long players wait while the game loads.</summary>
public interface ILoadingTelemetry
{
    void Start();

    ulong StartGroup();

    ulong StartEvent(LoadingScene scene);

    void StopEvent(ulong handle);

    void StopGroup(ulong handle);

    /// <summary>Sends the recorded times.</summary>
    void Flush();
}

/// <summary>The parts of the game whose loading is measured.</summary>
public enum LoadingScene
{
    Invalid = 0,
    Entry = 1,
    Lobby = 2,
    Round = 3,
}
