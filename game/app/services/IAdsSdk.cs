/*
 * Separates requests for adverts from their outcomes: the methods of IAdsSdk return nothing, so a
 * caller learns what happened only through the IAdsListener that it passes to Initialize, Load or
 * Show. The placement id in the answers tells which advert is meant.
 */
namespace Game.Client;

/// <summary>Loads and shows video adverts. It answers on the main thread.</summary>
public interface IAdsSdk
{
    void Initialize(string gameId, bool isTestMode, IAdsListener listener);

    void SetMetadata(string category, string key, string value);

    void Load(string placementId, IAdsListener listener);

    void Show(string placementId, IAdsListener listener);
}

public interface IAdsListener
{
    void OnInitializationComplete();

    void OnInitializationFailed(string error, string message);

    void OnAdLoaded(string placementId);

    void OnAdFailedToLoad(string placementId, AdsLoadError error, string message);

    void OnShowFailure(string placementId, string error, string message);

    void OnShowStart(string placementId);

    void OnShowClick(string placementId);

    void OnShowComplete(string placementId, AdsCompletion completion);
}

public enum AdsLoadError
{
    InitializationFailed = 0,
    InternalError = 1,
    InvalidArgument = 2,
    NoFill = 3,
    Timeout = 4,
    Unknown = 5,
}

/// <summary>
/// Skipped is 0 and therefore also the value of an unset variable of this type.
/// </summary>
public enum AdsCompletion
{
    Skipped,
    Completed,
    Unknown,
}
