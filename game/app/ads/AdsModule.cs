/*
 * Stands between game code that wants an advert and AdsSdkModule, which deals with the advert
 * service. Callers ask CanShow first and then await Show, which launches the analytics events,
 * waits for the outcome and passes it to the callback. A rewarded advert also sets a flag that
 * makes the next question about an interruption answer no.
 */
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Analytics;

namespace Game.Client;

/// <summary>Shows adverts for a reward and counts them.</summary>
public sealed class AdsModule : IClientContextModule
{
    [FromContext] private readonly AdsSdkModule _adsSdk = null!;
    [FromContext] private readonly ProfileModule _profileModule = null!;
    private SettingsData _settings = null!;
    private bool _isSkipNextInterruption;

    /// <summary>
    /// Readable only after Load, which fetches the settings. It has no influence on rewarded
    /// adverts.
    /// </summary>
    public bool AdsEnabled => _settings.AdsEnabled;

    public Task Load()
    {
        _settings = _profileModule.Settings;
        return Task.CompletedTask;
    }

    /// <summary>Switches off adverts that interrupt the game, permanently. Those that the player chooses to watch remain.</summary>
    public void DisableAds() => _settings.DisableAds();

    public void SkipNextInterruption() => _isSkipNextInterruption = true;

    /// <summary>
    /// Asking about an interruption can change state, because it uses up a pending skip. After a
    /// rewarded advert the first such question returns false, and the second goes by the SDK's
    /// readiness and AdsEnabled. Ask only when an advert would really be shown.
    /// </summary>
    public bool CanShow(AdsType type)
    {
        if (type == AdsType.Reward)
            return _adsSdk.IsRewardReady;
        if (type != AdsType.Interruption)
            return false;
        if (!_isSkipNextInterruption)
            return _adsSdk.IsInterstitialReady && AdsEnabled;
        _isSkipNextInterruption = false;
        return false;
    }

    /// <summary>Shows an advert.</summary>
    /// <param name="callback">Called afterwards, with true if the player has earned the reward.</param>
    public async Task Show(AdsType type, Source source, Action<bool>? callback)
    {
        new AnalyticsEvent.AdvertisementStartShow(source).Launch();
        new AnalyticsEvent.AD_IMPRESSION(source).Launch();
        string placement = source.GetMemberDescription();
        new AdsShowingEvent(Config.AdsNetwork, placement).Launch();

        // Both start events are out before the wait begins. The finish events follow only if the
        // reward was earned, while the callback is called in either case.
        bool isEarned = await Show(type);
        if (isEarned)
        {
            new AnalyticsEvent.AdvertisementFinishShow(source).Launch();
            new AdsShowedEvent(Config.AdsNetwork, placement).Launch();
        }
        callback?.Invoke(isEarned);
    }

    /// <summary>
    /// Turns the SDK's callback into a task. The result starts as null, meaning no answer yet, so
    /// that false can count as an answer. The callback may also run at once, when the SDK refuses,
    /// and the wait then finds the result already set.
    /// </summary>
    private async Task<bool> Show(AdsType type)
    {
        bool? result = null;
        if (type == AdsType.Reward)
        {
            SkipNextInterruption();
            _adsSdk.ShowRewarded(isEarned => result = isEarned);
        }
        else
        {
            _adsSdk.ShowInterstitial(isEarned => result = isEarned);
        }
        await Wait.Until(() => result != null);
        return result!.Value;
    }
}
