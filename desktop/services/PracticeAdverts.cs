/*
 * Each call from the game starts a flow that is not awaited and reports to the given listener. The
 * service conditions decide which callback comes: failing affects all three flows, refusing only
 * the loading. Showing goes through the replaceable Play function, whose result is passed on to
 * the listener.
 */
using Engine;
using Game.Client;

namespace Desktop.Services;

/// <summary>Made-up adverts that load, play and pay rewards like real ones.</summary>
public sealed class PracticeAdverts(ServiceConditions conditions) : IAdsSdk
{
    private const float LoadingTime = 1;

    /// <summary>Plays an advert and returns how it ended.</summary>
    public Func<Task<AdsCompletion>> Play { get; set; } = AdvertBreak.Play;

    public void Initialize(string gameId, bool isTestMode, IAdsListener listener) => Start(listener).Forget();

    public void SetMetadata(string category, string key, string value)
    {
    }

    public void Load(string placementId, IAdsListener listener) => Fetch(placementId, listener).Forget();

    public void Show(string placementId, IAdsListener listener) => Run(placementId, listener).Forget();

    private async Task Start(IAdsListener listener)
    {
        try
        {
            // Throws only if the service fails; a refusing one still initializes and turns adverts
            // down when they are loaded.
            await conditions.Travel();
            listener.OnInitializationComplete();
        }
        catch (IOException error)
        {
            listener.OnInitializationFailed("InternalError", error.Message);
        }
    }

    private async Task Fetch(string placementId, IAdsListener listener)
    {
        // Added to the configured delay, so a delay of 12 gives 13 seconds. Travel is not used,
        // because failure is reported through the listener here.
        await Wait.RealSeconds(LoadingTime + conditions.Delay);
        // Failing goes before refusing: with both set, the listener hears of a timeout.
        if (conditions.Fails)
            listener.OnAdFailedToLoad(placementId, AdsLoadError.Timeout, "the network does not answer");
        else if (conditions.Refuses)
            listener.OnAdFailedToLoad(placementId, AdsLoadError.NoFill, "there is nothing to show");
        else
            listener.OnAdLoaded(placementId);
    }

    private async Task Run(string placementId, IAdsListener listener)
    {
        if (conditions.Fails)
        {
            listener.OnShowFailure(placementId, "VideoPlayerError", "the video does not start");
            return;
        }
        listener.OnShowStart(placementId);
        // Play is awaited before the call is made, so completion is reported only after the advert
        // has ended.
        listener.OnShowComplete(placementId, await Play());
    }
}
