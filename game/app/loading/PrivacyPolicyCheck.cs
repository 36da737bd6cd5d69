using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Analytics;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>Asks the player once to accept the privacy policy, before the first ride.</summary>
public sealed class PrivacyPolicyCheck
{
    private const string AcceptedKey = "privacy_policy_accepted";

    [FromContext(IsGlobal = true)] private readonly UIModule _uiModule = null!;

    public PrivacyPolicyCheck(IClientContext context) => context.Fill(this);

    public static bool IsPrivacyPolicyAccepted
    {
        get => Preferences.GetInt(AcceptedKey) == 1;
        set
        {
            Preferences.Set(AcceptedKey, value ? 1 : 0);
            Preferences.Flush();
        }
    }

    public async Task Process()
    {
        if (IsPrivacyPolicyAccepted)
            return;
        // Load the window's large picture in advance; later it would make the loading bar stop.
        if (GameWindow.IsOpen)
            await MainThread.Offload(Art.PreloadLarge);
        new AnalyticsEvent.PrivacyShown().Launch();
        await _uiModule.AwaitShow<PrivacyPolicyWindow>(new PrivacyPolicyWindowArgs(() => IsPrivacyPolicyAccepted = true));
        var loading = _uiModule.GetWindow<LoadingGameWindow>();
        loading?.SetLoading(false);
        await _uiModule.Manager.AwaitUntilHide<PrivacyPolicyWindow>();
        loading?.SetLoading(true);
        new AnalyticsEvent.PrivacyAccepted().Launch();
    }
}
