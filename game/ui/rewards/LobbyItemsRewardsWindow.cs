/*
 * Presents rewards in the layout of its base class, with its own title and ray colour. Each
 * showing runs the base class's steps in a fixed order and leaves the animation running on its
 * own.
 */
using Core.Client.UI;
using Engine;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Gives the player any kind of rewards, without a special presentation.</summary>
[Window(WindowItemType.Widget)]
public sealed class LobbyItemsRewardsWindow : RewardsWindowBase
{
    protected override int DisplayLimit => 20;

    protected override void Build() =>
        BuildRewards(new Plate("[rewards_window_title]", 112, 125), new RewardLook(Rays: Color.Hex("2b6f9c").WithAlpha(0.4f)));

    protected override void OnShow(IWindowArgs? args)
    {
        StayInFront<LobbyItemsRewardsWindow>();
        CancellationToken token = Reset();
        // Follows Reset, so the earlier animation is stopped before its cards are cleared.
        Setup((RewardArgs)args!);
        AnimateBase(token).Forget();
    }
}
