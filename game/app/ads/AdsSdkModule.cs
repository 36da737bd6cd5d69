/*
 * Runs a cycle around one rewarded advert: Load initialises the service, OnInitializationComplete
 * requests an advert, OnAdLoaded marks it ready, and ShowRewarded uses it up. The end or failure
 * of the show answers the waiting callback and requests the next advert. The service reports back
 * through the listener methods, and the shared state is the ready flag and the one pending
 * callback.
 */
using Core.Client.Context;
using Engine;

namespace Game.Client;

/// <summary>Keeps one advert loaded, shows it, and reports exactly once how it ended.</summary>
public sealed class AdsSdkModule : IClientContextModule, IAdsListener
{
    /// <summary>
    /// Seconds between two attempts to load an advert. Without a pause they would never stop while the player is offline.
    /// </summary>
    private const float RetryDelay = 5;

    private IClientContext _context = null!;
    private string _idReward = "";
    /// <summary>
    /// The caller waiting for the current show, or null when nobody waits. There is room for one
    /// only, so a new request first refuses the old one.
    /// </summary>
    private Action<bool>? _callback;

    public bool IsRewardReady { get; private set; }

    /// <summary>Always false: this game has no adverts that interrupt it.</summary>
    public bool IsInterstitialReady => false;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        // Set before Initialize, because the listener methods load this placement and compare
        // incoming ones with it.
        _idReward = Config.AdsRewardedAndroid;
        GameServices.Ads.Initialize(Config.AdsAndroid, _context.IsDevelopment(), this);
        // The player hasn't agreed to personalised adverts.
        GameServices.Ads.SetMetadata("gdpr", "consent", "false");
        return Task.CompletedTask;
    }

    /// <summary>
    /// The callback gets false at once if no advert is ready. Otherwise it is kept until the show
    /// completes or fails, or until another request displaces it.
    /// </summary>
    public void ShowRewarded(Action<bool> callback)
    {
        RefusePending();
        if (!IsRewardReady)
        {
            Log.Error("rewarded ads is not ready call");
            callback(false);
            return;
        }
        _callback = callback;
        // The loaded advert counts as used from here on, so CanShow says no until OnAdLoaded
        // reports the next one.
        IsRewardReady = false;
        GameServices.Ads.Show(_idReward, this);
    }

    /// <summary>
    /// Answers false straight away, after refusing a rewarded show that is still pending.
    /// </summary>
    public void ShowInterstitial(Action<bool> callback)
    {
        RefusePending();
        Log.Error("interstitial ads is not ready call");
        callback(false);
    }

    public void OnInitializationComplete()
    {
        Log.Info("ads :: initialized");
        GameServices.Ads.Load(_idReward, this);
    }

    public void OnInitializationFailed(string error, string message) => Log.Error($"ads :: initialization failed {error} {message}");

    public void OnAdLoaded(string placementId)
    {
        if (placementId != _idReward)
            return;
        IsRewardReady = true;
        new AdsLoadedEvent().Launch();
    }

    public void OnAdFailedToLoad(string placementId, AdsLoadError error, string message)
    {
        if (_context.IsDevelopment())
            Log.Error($"ads :: failed to load {error} {placementId} {message}");
        // Compares by the enum's order: NoFill and the values above it lead to another attempt,
        // the values below it don't.
        if (error >= AdsLoadError.NoFill)
            Retry(placementId).Forget();
    }

    public void OnShowFailure(string placementId, string error, string message) => Finish(placementId, false);

    public void OnShowStart(string placementId)
    {
    }

    public void OnShowClick(string placementId)
    {
    }

    /// <summary>
    /// Only Completed earns the reward. An advert that ended in another way reports false, just
    /// like a failed show.
    /// </summary>
    public void OnShowComplete(string placementId, AdsCompletion completion) =>
        Finish(placementId, completion == AdsCompletion.Completed);

    private void RefusePending()
    {
        if (_callback == null)
            return;
        Log.Error("duplicate ads call");
        Answer(false);
    }

    /// <summary>
    /// The field is cleared before the call, so a callback may request another advert without being
    /// refused as a duplicate. A second report for the same show finds null and does nothing.
    /// </summary>
    private void Answer(bool isEarned)
    {
        Action<bool>? callback = _callback;
        _callback = null;
        callback?.Invoke(isEarned);
    }

    /// <summary>
    /// The caller gets its answer before the next advert is requested.
    /// </summary>
    private void Finish(string placementId, bool isEarned)
    {
        Answer(isEarned);
        Reload(placementId);
    }

    /// <summary>
    /// Waits RetryDelay, 5 real seconds, before asking again. If that attempt fails too,
    /// OnAdFailedToLoad decides anew, so the attempts go on one after the other.
    /// </summary>
    private async Task Retry(string placementId)
    {
        await Wait.RealSeconds(RetryDelay);
        Reload(placementId);
    }

    private void Reload(string placementId)
    {
        if (placementId == _idReward)
            GameServices.Ads.Load(_idReward, this);
    }
}
