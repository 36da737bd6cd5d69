/*
 * Builds the purchase window for the premium pass and fills its showcase. Build looks up the
 * shop's offer and creates the fixed parts: an empty card area, the lines of text and the buy
 * button with its price. ShowRewards then fills the cards and picks the vehicle or the gems line,
 * so it depends on the fields that Build assigns. It runs at each showing, since the rewards
 * depend on what the player owns.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

public sealed partial class SeasonPurchaseWindow
{
    private const float SideWidth = 330, MiddleWidth = 470;

    protected override void Build()
    {
        // The season's id is also the id of the offer. Without an offer the price stays empty, and
        // OnShow disables the button.
        _premium = _shopModule.GetConfig(_seasonModule.CurrentSeasonId);
        var price = new Price("gem", _premium == null ? "" : _shopModule.GetLocalizedRealPrice(_premium, 1), CapSize.Go.Letters, 140)
        {
            CanPay = () => _premium == null || _shopModule.CanPay(_premium),
        };
        Content.Add([
            new Shade(),
            new Popup("[season_purchase_title]")
            {
                Content =
                {
                    new UIObject("showcase")
                    {
                        Height = 620,
                        Content =
                        {
                            new Surface("round", 40) { Color = Color.Hex("7a38c4") }, new Burst(Color.White.WithAlpha(0.14f), 2400, 40),
                            (_cards = new UIObject("cards") { Anchor = Anchor.Fill }),
                        },
                    },
                    new Panel("paper")
                    {
                        Align = Align.Left, Spacing = 34,
                        Content =
                        {
                            Line("season", "[season_purchase_second]"), Line("check", "[season_purchase_passed]"),
                            (_lineVehicle = Line("hangar", "")), (_lineGems = Line("gem", "")),
                        },
                    },
                    (_button = new CapButton("", Cap.Green, CapSize.Go)
                    {
                        Name = "buy", Clicked = OnButton, Content = { price },
                    }),
                },
            },
        ]);
    }

    /// <summary>Shows the best rewards. A player who already has the vehicle gets gems for it.</summary>
    private void ShowRewards()
    {
        // Removes the cards of an earlier showing, which would otherwise pile up.
        _cards.Content.Clear();
        // The middle card overlaps the side ones: it reaches 235 from the centre, while they begin
        // at about 181 (346 − 165). It is added last so that it lies on top.
        _cards.Content.Add([
            Card(-346, SideWidth, 9, row => row.PremiumEquipment.Length > 0),
            Card(346, SideWidth, -9, row => row.PremiumItem == InventoryItemId.CurrencyGems),
            Card(0, MiddleWidth, 0, row => row.PremiumVehicle != VehicleId.Undefined),
        ]);
        // The same row as that of the middle card, so text and picture agree; null without a
        // config or a vehicle reward.
        SeasonItemConfig? vehicle = _seasonModule.Config?.Items.LastOrDefault(row => row.PremiumVehicle != VehicleId.Undefined);
        // With a vehicle reward exactly one of the two lines is shown, without one neither.
        _lineGems.IsActive = vehicle != null && _equipmentModule.IsVehicleUnlocked(vehicle.PremiumVehicle);
        _lineVehicle.IsActive = vehicle != null && !_lineGems.IsActive;
        Tell(_lineVehicle, "[season_purchase_vehicle]");
        Tell(_lineGems, "[season_purchase_gems]");

        // Levels count from 1 and indices from 0, so index 9 is told as level 10; without a
        // vehicle the number is 0. Inactive children are included because the line may just have
        // been switched off.
        void Tell(UIObject line, string text) =>
            line.GetInChildren<Label>(includeInactive: true)!.Text = _localizationModule.Translate(text, vehicle?.Index + 1 ?? 0);
    }

    /// <summary>The last reward of one kind.</summary>
    private UIObject Card(float x, float width, float angle, Func<SeasonItemConfig, bool> isOfKind)
    {
        var place = new UIObject("card") { Anchor = Anchor.Center, Size = new(width), X = x, Angle = angle };
        // GetRewardArgs may replace an owned vehicle by its price in gems. If no row fits, the
        // place stays empty.
        if (_seasonModule.Config?.Items.LastOrDefault(isOfKind) is { } row)
            RewardCards.Create(_seasonModule.GetRewardArgs(row, isPremium: true), place, Context, width);
        return place;
    }

    private static Row Line(string icon, string text) => new()
    {
        Name = icon, Spacing = 40,
        Content = { new Picture(icon, 120), new Caption(text, Letters.Reading with { Size = 58 }) { Align = Align.Left } },
    };
}
