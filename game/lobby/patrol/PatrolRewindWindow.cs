/*
 * Offers the rewards of a configured number of patrol ticks. OnShow sets the price and previews
 * the rewards; OnPaid then has PatrolModule rewind and closes the window, while OfferEnergy opens
 * the energy window instead.
 */
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>Sells the patrol rewards of some hours at once. The running patrol isn't affected.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class PatrolRewindWindow : Window
{
    private const string DescriptionKey = "[patrol_rewind_window_description]";

    private readonly Dictionary<InventoryItemId, int> _rewards = [];
    [FromContext] private readonly PatrolModule _patrolModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private BuyButton _buttonBuy = null!;
    private Paper _description = null!;
    private PatrolRewards _cards = null!;

    protected override void OnShow(IWindowArgs? args)
    {
        CommonConfig.PatrolConfig config = Context.GetCommonConfig().Patrol;
        _buttonBuy.SetPrice(InventoryItemId.CurrencyEnergy, config.RewindEnergyPrice);
        // The text gets the total time divided by 60: 12 ticks of 10 give 2.
        _description.Text = _localizationModule.Translate(DescriptionKey, config.RewindTicks * config.TickTime / 60);
        // The dictionary is reused, so the rewards of an earlier show must go first.
        _rewards.Clear();
        _patrolModule.FillRewards(_rewards, config.RewindTicks);
        _cards.Show(Context, _rewards);
    }

    private void OnPaid()
    {
        _patrolModule.Rewind();
        DirectlyHide();
    }

    private void OfferEnergy()
    {
        UIModule.Show<LobbyEnergyWindow>();
        DirectlyHide();
    }
}
