/*
 * Builds the window for a new account level: BuildRewards makes the common reward layout, then a
 * shield with the level, sparkles and a text are laid over it. What AnimateWindow fades, scales or
 * reveals is kept in fields, with the component that each effect needs.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyExperienceRewardsWindow
{
    /// <summary>
    /// Distance of the shield's centre from the top. Rays and sparkles use it too, so all three
    /// share one centre.
    /// </summary>
    private const float ShieldY = 704;

    protected override void Build()
    {
        _labelLevelDescription = new Plate(" ", 92, 145);
        var look = new RewardLook(TitleY: 1274, Top: 1600, RaysY: ShieldY, Rays: Color.Hex("2b6f9c").WithAlpha(0.4f));
        BuildRewards(_labelLevelDescription, look);
        var pay = new Caption("[experience_rewards_window_pay]", Letters.Heading) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -1472 };

        var shield = new Picture(Art.Surface("badge-account"), 800);
        var level = new Caption("1", Letters.Outlined(270, 30, 14));
        // Shield and number are siblings, so each can be scaled and faded without affecting the
        // other.
        var emblem = new UIObject("emblem")
        {
            Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ShieldY, Size = new Vector2(800), Content = { shield, level },
        };
        var sparkles = new UIObject("sparkles") { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ShieldY, Size = new Vector2(1200, 700) };
        _particlesSparkles = sparkles.Add<CanvasParticles>(stars =>
        {
            stars.Sprites = [Art.Surface("twinkle")!];
            stars.Burst = 6;
            stars.Rate = 5;
            stars.Speed = (0, 40);
            stars.Size = (60, 150);
            stars.Lifetime = (0.8f, 1.6f);
        });
        Content.Add([sparkles, emblem, pay]);
        // The elements just added would otherwise lie over the close button.
        CloseButton.Object.SiblingIndex = int.MaxValue;

        (_transformShield, _transformLevel, _labelLevel) = (shield, level, level.Label);
        (_canvasShield, _canvasLevel) = (shield.Add<CanvasGroup>(), level.Add<CanvasGroup>());
        (_animatedDescription, _animatedRewardsDescription) = (_labelLevelDescription.Add<WidgetAnimated>(), pay.Add<WidgetAnimated>());
    }
}
