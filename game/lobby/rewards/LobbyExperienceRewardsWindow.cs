/*
 * Celebrates a new account level and then presents its rewards. OnShow writes the texts, takes a
 * token from Reset, passes the arguments to Setup, starts AnimateWindow without waiting for it and
 * launches two analytics events. AnimateWindow brings in shield, number, sparkles and texts in
 * turn and ends with the inherited AnimateBase.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>
/// Fixes the source to AccountLevel, so a caller gives just the level and the rewards.
/// </summary>
public sealed class LobbyExperienceRewardsWindowArgs(int level, IReadOnlyDictionary<InventoryItemId, int> rewards)
    : RewardArgs(Source.AccountLevel, null, rewards)
{
    public int Level { get; } = level;
}

/// <summary>Shows a new level of the account and its rewards.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LobbyExperienceRewardsWindow : RewardsWindowBase
{
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private UIObject _transformShield = null!;
    private CanvasGroup _canvasShield = null!;
    private UIObject _transformLevel = null!;
    private CanvasGroup _canvasLevel = null!;
    private CanvasParticles _particlesSparkles = null!;
    private Label _labelLevel = null!;
    private Plate _labelLevelDescription = null!;
    private WidgetAnimated _animatedDescription = null!;
    private WidgetAnimated _animatedRewardsDescription = null!;

    protected override int DisplayLimit => 10;

    protected override void OnShow(IWindowArgs? args)
    {
        StayInFront<LobbyExperienceRewardsWindow>();
        // The arguments are required: another type fails at this cast, null at the next line.
        var arguments = (LobbyExperienceRewardsWindowArgs)args!;
        _labelLevel.Text = $"{arguments.Level}";
        _labelLevelDescription.Text = _localizationModule.Translate("[experience_rewards_window_description]", arguments.Level);
        CancellationToken token = Reset();
        Setup(arguments);
        AnimateWindow(token).Forget();
        new AnalyticsEvent.LEVEL_UP(arguments.Level).Launch();
        new AnalyticsEvent.AccountLevelUp().Launch();
    }

    private async Task AnimateWindow(CancellationToken token)
    {
        // Runs before the first wait, and so still within OnShow, which keeps the finished layout
        // from showing before the animation.
        _animatedDescription.Hide();
        _animatedRewardsDescription.Hide();
        _particlesSparkles.Hide();
        _canvasLevel.Alpha = _canvasShield.Alpha = 0;
        (_transformShield.Scale, _transformLevel.Scale) = (0, 2);
        await Wait.RealSeconds(0.2f, token);

        AudioEvent.Play(AudioType.LobbyNewLevel);
        _canvasShield.FadeTo(1, 0.2f).Ease(Ease.InSine).Real().ToTask(token).Forget();
        // Not awaited, so the number comes in while the shield still moves: the shield settles
        // after 0.4 seconds, the number after 0.2 + 0.3 = 0.5.
        Pop(token).Forget();
        await Wait.RealSeconds(0.2f, token);

        _canvasLevel.FadeTo(1, 0.2f).Ease(Ease.InSine).Real().ToTask(token).Forget();
        // Awaited, unlike the fade, so that the sparkles start once the number has landed.
        await _transformLevel.ScaleTo(1, 0.3f).Ease(Ease.InQuad).Real().ToTask(token);
        _particlesSparkles.Show();
        await Wait.RealSeconds(0.15f, token);
        await _animatedDescription.Show(token);
        await _animatedRewardsDescription.Show(token);
        await AnimateBase(token);
    }

    /// <summary>
    /// Lets the shield overshoot to 1.4 and settle at 1. The steps are awaited in turn because both
    /// change the same scale.
    /// </summary>
    private async Task Pop(CancellationToken token)
    {
        await _transformShield.ScaleTo(1.4f, 0.25f).Ease(Ease.InSine).Real().ToTask(token);
        await _transformShield.ScaleTo(1, 0.15f).Ease(Ease.InSine).Real().ToTask(token);
    }
}
