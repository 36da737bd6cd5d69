using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyBattleWidget
{
    private const float DoorsTop = 760, BetweenDoors = 300;
    private const float DarkHeight = 460, DuskHeight = 840;

    private static readonly Color Dark = Theme.Ink.WithAlpha(0.84f);

    /// <summary>The pictures of the offers, by the number in an offer's id.</summary>
    private static readonly string[] OfferIcons = ["chestEpic", "skull", "can", "bag", "design_weapon"];

    protected override void Build()
    {
        InvokeAudioEvent = false;
        var upper = new UIObject("upper") { Anchor = Anchor.Fill, Content = { LevelCard(), LeftDoors(), RightDoors() } };
        upper.Add<SafeArea>();
        Content.Add([Darkness(), upper, LowerCorners(), Offers(), Start()]);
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

    private Panel LevelCard()
    {
        var title = new Plate("", 80) { Width = 744, MaxTextWidth = 556 };
        var record = new Recess(" ", Letters.Counter with { Size = 50, Color = Theme.Record }) { Width = 340, Height = 150 };
        var levels = new CapButton("[lobby_battle_widget_levels]", Cap.Blue, CapSize.S with { Height = 148, Letters = Letters.Outlined(60, 10, 5) })
        {
            Name = "levels", Icon = "map", Width = 380,
        };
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
                        new Column { Spacing = 32, Content = { title, new Row { Spacing = 24, Content = { record, levels } } } },
                    },
                },
            },
        };
        _objectHardLevel = Frame.Corner("red", Anchor.TopRight);
        card.Content.Add([Frame.Corner("steel", Anchor.TopRight), _objectHardLevel, Frame.Corner("yellow", Anchor.BottomRight)]);
        (_labelLevelTitle, _labelLevelRecord, _buttonSelect) = (title, record.Caption.Label, levels.Button);
        return card;
    }

    private UIObject LeftDoors()
    {
        IconButton rewards = Door("gift", "[lobby_battle_widget_rewards]", Cap.Steel), patrol = Door("patrol", "[lobby_battle_widget_patrol]", Cap.Steel);
        Lamp waiting = new(LampColor.Red, "1"), income = new();
        income.Add<UIRotationShakeElement>(shake => shake.AutoPlay = true);
        rewards.Content.Add(waiting);
        patrol.Content.Add(income);
        _shakeRewards = waiting.Add<UIRotationShakeElement>();
        (_notifyRewards, _notifyPatrol) = (waiting, income);
        (_buttonRewards, _buttonPatrol) = (rewards.Button, patrol.Button);
        return Doors(Anchor.TopLeft, Theme.ScreenEdge, rewards, patrol);
    }

    private UIObject RightDoors()
    {
        IconButton league = Door("trophy", "[lobby_battle_widget_league]", Cap.Steel), carnival = Door("carnival", "", Cap.Blue);
        _notifyCarnival = new Lamp();
        _notifyCarnival.Add<UIRotationShakeElement>(shake => shake.AutoPlay = true);
        carnival.Content.Add(_notifyCarnival);
        _labelCarnivalTimer = carnival.Find("title")!.Get<Label>()!;
        (_buttonLeaderboards, _buttonCarnival) = (league.Button, carnival.Button);
        return _objectRightPanel = Doors(Anchor.TopRight, -Theme.ScreenEdge, league, carnival);
    }

    private UIObject LowerCorners()
    {
        CapSize size = CapSize.Square with { Height = 164, Icon = 122 };
        IconButton settings = new("settings", Cap.Steel, size) { Anchor = Anchor.BottomLeft, Position = new(Theme.ScreenEdge, 868) };
        IconButton chat = new("chat", Cap.Steel, size)
        {
            Anchor = Anchor.BottomRight, Position = new(-Theme.ScreenEdge, 868), IsActive = Config.Discord != "",
        };
        (_buttonSettings, _buttonDiscord) = (settings.Button, chat.Button);
        return new UIObject("corners") { Anchor = Anchor.Fill, Content = { settings, chat } };
    }

    private UIObject Offers()
    {
        var background = new Surface("tray");
        var panel = new Row
        {
            Name = "offers", Anchor = Anchor.Bottom, Y = 812, Spacing = 42, Padding = Art.Surface("tray")?.Pad ?? default, Content = { background },
        };
        _offerPanel = panel.Add<LobbyOfferPanel>(offers => (offers.Background, offers.Template) = (background, MakeOffer));
        return panel;
    }

    private UIObject Start()
    {
        var start = new StartButton("[lobby_battle_widget_start]", "energy", "5") { Anchor = Anchor.Bottom, Y = 436 };
        _buttonStart = start.Key.Add<BuyButton>(button => button.Label = start.Price);
        return start;
    }

    private static LobbyOfferPanelItem MakeOffer(UIObject panel)
    {
        var button = new IconButton("chestEpic", Cap.Sunset, CapSize.Side with { Height = 222, Icon = 172 }) { Name = "offer" };
        panel.Content.Add(button);
        return button.Add<LobbyOfferPanelItem>(item => (item.Button, item.Icons) = (button, [.. OfferIcons.Select(Art.Icon)]));
    }

    /// <summary>An icon button with its name below.</summary>
    private static IconButton Door(string icon, string text, Cap paint) => new(icon, paint, CapSize.Side)
    {
        Content =
        {
            new Caption(text, Letters.SmallRow with { Size = 46 }) { Name = "title", Anchor = Anchor.Bottom.By(0.5f, 1), Y = -2, IgnoresLayout = true },
        },
    };

    /// <summary>Buttons below each other at the side of the screen. Hidden ones leave no gap.</summary>
    private static UIObject Doors(Anchor side, float x, params UIObject[] doors) =>
        new Column { Name = "doors", Anchor = side, Position = new(x, -DoorsTop), Spacing = BetweenDoors - CapSize.Side.Height, Content = { doors } };
}
