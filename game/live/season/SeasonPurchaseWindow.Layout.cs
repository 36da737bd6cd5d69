using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

public sealed partial class SeasonPurchaseWindow
{
    protected override void Build()
    {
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
                            (_left = Place(-346, SideWidth, 9)), (_right = Place(346, SideWidth, -9)), (_middle = Place(0, MiddleWidth, 0)),
                        },
                    },
                    new Panel("paper")
                    {
                        Align = Align.Left, Spacing = 34,
                        Content = { Line("season", "[season_purchase_second]"), Line("check", "[season_purchase_passed]"), Line("hangar", "[season_purchase_vehicle]") },
                    },
                    (_button = new CapButton("", Cap.Green, CapSize.Go)
                    {
                        Name = "buy", Clicked = OnButton, Content = { (_price = new Price("gem", "", CapSize.Go.Letters, 140)) },
                    }),
                },
            },
        ]);
        Object.Add<WindowRegularTweenAnimator>();
    }

    private static UIObject Place(float x, float width, float angle) => new("card") { Anchor = Anchor.Center, Size = new(width), X = x, Angle = angle };

    private static Row Line(string icon, string text) => new()
    {
        Spacing = 40, Content = { new Picture(icon, 120), new Caption(text, Letters.Reading with { Size = 58 }) { Align = Align.Left } },
    };
}
