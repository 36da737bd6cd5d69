using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>One reward on the road: its level, and what has to be done there.</summary>
public sealed class LobbyRoundRewardsItem : Component
{
    private const float MoveTime = 1;

    [FromContext] private readonly CampaignModule _campaignModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    public Label LabelLevel { get; set; } = null!;

    public Label LabelAim { get; set; } = null!;

    private UIObject Thing => (UIObject)Object;

    public void Setup(IClientContext context, LocalizationTools tools, RewardsConfig? config)
    {
        context.Fill(this);
        Object.IsActive = config != null;
        if (config == null)
            return;
        LabelLevel.Text = $"{_localizationModule.Translate("[lobby_round_rewards_window_level_short]")} {_campaignModule.GetLevelConfig(config).Index + 1}";
        LabelAim.Text = _campaignModule.IsRoundRewardForVictory(config)
            ? _localizationModule.Translate("[lobby_round_rewards_window_task_complete_short]")
            : tools.ConvertToDistance(config.Condition);
    }

    public void Place(UIObject anchor) => (Thing.Position, Thing.Scale) = (anchor.Position, anchor.Scale);

    public Task Move(UIObject anchor, CancellationToken token)
    {
        Thing.ScaleTo(anchor.Scale, MoveTime).Ease(Ease.OutBack).ToTask(token).Forget();
        return Thing.MoveTo(anchor.Position, MoveTime).Ease(Ease.InOutSine).ToTask(token);
    }
}
