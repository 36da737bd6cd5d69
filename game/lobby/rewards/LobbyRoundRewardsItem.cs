/*
 * Shows one campaign reward as a plate with its level number and its aim, which is a distance or,
 * for a victory reward, a short text. Setup comes first, because it fills the injected modules and
 * chooses the texts. Place then puts the plate on an anchor at once, while Move glides it to
 * another one.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>One reward of the campaign, with its level and the distance to drive there.</summary>
public sealed class LobbyRoundRewardsItem : UIObject
{
    private const float MoveTime = 1;

    private readonly Caption _labelLevel = new("", Letters.Plate with { Size = 96 }) { Anchor = Anchor.Left, X = 60 };
    private readonly Caption _labelAim = new("", Letters.Counter with { Size = 78, Color = Theme.Record });
    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    public LobbyRoundRewardsItem() : base("reward")
    {
        (Anchor, Size) = (Anchor.Top.By(0.5f, 0.5f), new(996, 196));
        Content.Add([
            new Surface("plate", 44), _labelLevel,
            new UIObject("aim") { Anchor = Anchor.Right, X = -34, Size = new(418, 132), Content = { new Surface("price", 34), _labelAim } },
        ]);
    }

    public void Setup(IClientContext context, LocalizationTools tools, RewardsConfig? config)
    {
        context.Fill(this);
        // A null config means that this place has no reward: the plate is hidden and keeps its old
        // texts.
        IsActive = config != null;
        if (config == null)
            return;
        string level = _localizationModule.Translate("[lobby_round_rewards_window_level_short]");
        // Index counts from 0, so Index 4 is shown as level 5.
        _labelLevel.Text = $"{level} {_campaignModule.GetLevelConfig(config).Index + 1}";
        _labelAim.Text = _campaignModule.IsRoundRewardForVictory(config)
            ? _localizationModule.Translate("[lobby_round_rewards_window_task_complete_short]")
            : tools.ConvertToDistance(config.Condition);
    }

    public void Place(UIObject anchor) => (Position, Scale) = (anchor.Position, anchor.Scale);

    public Task Move(UIObject anchor, CancellationToken token)
    {
        // The scaling runs unawaited beside the movement. Both last MoveTime, so the returned
        // task, which follows only the movement, serves for the pair.
        this.ScaleTo(anchor.Scale, MoveTime).Ease(Ease.OutBack).ToTask(token).Forget();
        return this.MoveTo(anchor.Position, MoveTime).Ease(Ease.InOutSine).ToTask(token);
    }
}
