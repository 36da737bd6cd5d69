/*
 * Builds the objects of the lobby's battle tab in code. Build calls one helper for each region of
 * the screen, and the helpers store the objects that change later in the class's fields. Setup,
 * UpdateRightSide, ShowLevel and OnShow write to those fields without null checks, so Build has to
 * run before them. Clicks are wired here too: most open a window, and the start button leads to
 * StartRide.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyBattleWidget
{
    /// <summary>
    /// DoorsTop is negated in Doors to give the column's Y. BetweenDoors is the distance from the
    /// top of one door to the top of the next, so Doors subtracts a door's height to get the
    /// spacing.
    /// </summary>
    private const float DoorsTop = 760, BetweenDoors = 300;
    private const float DarkHeight = 460, DuskHeight = 840;

    /// <summary>
    /// Both surfaces in Darkness use this colour, so a change of tint or opacity reaches the plain
    /// part and the fade together.
    /// </summary>
    private static readonly Color Dark = Theme.Ink.WithAlpha(0.84f);

    protected override void Build()
    {
        InvokeAudioEvent = false;
        // The card and both door columns share one parent, so that a single SafeArea acts on them
        // all. The corners, the offers and the start button stay outside it.
        var upper = new UIObject("upper") { Anchor = Anchor.Fill, Content = { LevelCard(), LeftDoors(), RightDoors() } };
        upper.Add<SafeArea>();
        Content.Add([
            Darkness(), upper, LowerCorners(), _offers = new LobbyOfferPanel(Context) { Anchor = Anchor.Bottom, Y = 812 }, Start(),
        ]);
    }

    /// <summary>Darkens the lower part of the screen, so that the buttons stand out.</summary>
    private static UIObject Darkness() => new("darkness")
    {
        Anchor = Anchor.BottomEdge, Height = DarkHeight,
        Content =
        {
            new Surface("plain") { Color = Dark },
            new Surface("fade") { Anchor = Anchor.TopEdge.By(0.5f, 0), Height = DuskHeight, Angle = 180, Color = Dark },
        },
    };

    /// <summary>
    /// Hands ShowLevel the four objects it fills for each level: title, record, icon container and
    /// red corner.
    /// </summary>
    private Panel LevelCard()
    {
        _labelLevelTitle = new Plate("", 80) { Width = 744, MaxTextWidth = 556 };
        // The record and the levels button line up under the title plate: 340 + 24 spacing + 380 =
        // 744, the plate's width. Change one of these numbers and the others have to follow.
        _labelLevelRecord = new Recess(" ", Letters.Counter with { Size = 50, Color = Theme.Record }) { Width = 340, Height = 150 };
        CapSize size = CapSize.S with { Height = 148, Letters = Letters.Outlined(60, 10, 5) };
        var levels = new CapButton("[lobby_battle_widget_levels]", Cap.Blue, size)
        {
            Name = "levels", Icon = "map", Width = 380, Clicked = () => UIModule.Show<LobbyLevelsWindow>(),
        };
        // Has a fixed size and no content of its own, because ShowLevel creates the icon inside it
        // and replaces it when the level changes.
        _containerIcon = new UIObject("level_icon") { Size = new(424, 320) };
        var card = new Panel("frame")
        {
            Name = "level", Anchor = Anchor.TopEdge, Inset = new Edges(50, 0), Y = -217, Height = 420,
            Align = Align.Left, Padding = new Edges(52, 44, 40, 44),
            Content =
            {
                new Row
                {
                    Spacing = 36,
                    Content =
                    {
                        _containerIcon,
                        new Column
                        {
                            Spacing = 32,
                            Content = { _labelLevelTitle, new Row { Spacing = 24, Content = { _labelLevelRecord, levels } } },
                        },
                    },
                },
            },
        };
        // Shares the top right corner with the steel one, which stays in place; ShowLevel switches
        // this one on for hard levels only. It is added after the steel corner, so keep that
        // order.
        _objectHardLevel = Frame.Corner("red", Anchor.TopRight);
        card.Content.Add([Frame.Corner("steel", Anchor.TopRight), _objectHardLevel, Frame.Corner("yellow", Anchor.BottomRight)]);
        return card;
    }

    private Column LeftDoors()
    {
        _notifyRewards = new Lamp(LampColor.Red, "1");
        // Has no AutoPlay, unlike the lamps from ShakingLamp, because UpdateRewardsNotifications
        // starts and stops this shake with the number of rewards.
        _shakeRewards = _notifyRewards.Add<UIRotationShakeElement>();
        _doorRewards = new SideButton("gift", "[lobby_battle_widget_rewards]")
        {
            Content = { _notifyRewards }, Clicked = () => UIModule.Show<LobbyRoundRewardsWindow>(),
        };
        _doorPatrol = new SideButton("patrol", "[lobby_battle_widget_patrol]")
        {
            Content = { (_notifyPatrol = ShakingLamp()) }, Clicked = () => UIModule.Show<PatrolWindow>(),
        };
        return Doors(Anchor.TopLeft, Theme.ScreenEdge, _doorRewards, _doorPatrol);
    }

    /// <summary>
    /// The carnival door gets no title here: UpdateRightSide writes the remaining time into it and
    /// decides whether either door is visible.
    /// </summary>
    private Column RightDoors()
    {
        _doorLeague = new SideButton("trophy", "[lobby_battle_widget_league]") { Clicked = () => UIModule.Show<LeagueWindow>() };
        _doorCarnival = new SideButton("carnival", "", Cap.Blue)
        {
            Content = { (_notifyCarnival = ShakingLamp()) }, Clicked = () => UIModule.Show<CarnivalWindow>(),
        };
        return Doors(Anchor.TopRight, -Theme.ScreenEdge, _doorLeague, _doorCarnival);
    }

    /// <summary>
    /// The two buttons mirror each other: same height, opposite X. Chat is active only if a link is
    /// configured.
    /// </summary>
    private UIObject LowerCorners()
    {
        CapSize size = CapSize.Square with { Height = 164, Icon = 122 };
        return new UIObject("corners")
        {
            Anchor = Anchor.Fill,
            Content =
            {
                new IconButton("settings", Cap.Steel, size)
                {
                    Anchor = Anchor.BottomLeft, Position = new(Theme.ScreenEdge, 868), Clicked = () => UIModule.Show<SettingsWindow>(),
                },
                new IconButton("chat", Cap.Steel, size)
                {
                    Anchor = Anchor.BottomRight, Position = new(-Theme.ScreenEdge, 868), IsActive = Config.Discord != "",
                    Clicked = () => GameServices.System.OpenLink(Config.Discord),
                },
            },
        };
    }

    private StartButton Start()
    {
        var price = new Price("energy", "5", Cap.Yellow, 84);
        // The cost comes from OnShow, which passes the configured energy price to SetPrice;
        // editing the "5" above doesn't alter it. The field holds this inner button, not the
        // StartButton around it, because SetPrice is called on it.
        _buttonStart = new BuyButton(
            Context, Source.Play, price, CapSize.L with { Letters = Letters.Hero }, "[lobby_battle_widget_start]", Cap.Yellow)
        {
            Bought = StartRide, TooDear = () => UIModule.Show<LobbyEnergyWindow>(),
        };
        return new StartButton(_buttonStart) { Anchor = Anchor.Bottom, Y = 436 };
    }

    /// <summary>
    /// The shake plays by itself, so the owner of such a lamp only has to switch IsActive.
    /// </summary>
    private static Lamp ShakingLamp()
    {
        var lamp = new Lamp();
        lamp.Add<UIRotationShakeElement>(shake => shake.AutoPlay = true);
        return lamp;
    }

    /// <summary>Buttons below each other at the side of the screen. Hidden ones leave no gap.</summary>
    private static Column Doors(Anchor side, float x, params UIObject[] doors) =>
        new()
        {
            Name = "doors", Anchor = side, Position = new(x, -DoorsTop), Spacing = BetweenDoors - CapSize.Side.Height,
            Content = { doors },
        };
}
