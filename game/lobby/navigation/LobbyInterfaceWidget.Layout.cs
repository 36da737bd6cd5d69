/*
 * Builds the tab bar: a strip along the bottom edge that catches touches, the navigation component
 * on it, and five tabs of one style. Build creates the tabs inside the callback of the navigation
 * component, because their clicks are bound to its handlers. Tab assembles the visuals of one tab
 * and hands them to a LobbyInterfaceNavigationButton, which later resizes, scales and highlights
 * them. Tabs get a height but no width here, as the button sets its own.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyInterfaceWidget
{
    private const float IconSize = 134;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        var bar = new UIObject("navigation")
        {
            Anchor = Anchor.BottomEdge, Height = Theme.TabBar, CatchesTouches = true, Content = { new Surface("tabbar") },
        };
        Content.Add(bar);
        Navigation = bar.Add<LobbyInterfaceNavigation>(navigation =>
        {
            navigation.ContainerNavigation = bar.Rect;
            // Five tabs fill a container exactly when one is selected: a button takes a sixth of
            // the width, the selected one two sixths, and 4 + 2 = 6. Another tab would need other
            // shares.
            navigation.ButtonShop =
                Tab(bar, "shop", "[lobby_tab_shop]", LobbyTutorialAnchorType.NavigationShop, navigation.OnShop);
            navigation.ButtonEquipment =
                Tab(bar, "garage", "[lobby_tab_equipment]", LobbyTutorialAnchorType.NavigationEquipment, navigation.ShowEquipment);
            navigation.ButtonBattle =
                Tab(bar, "flag", "[lobby_tab_battle]", LobbyTutorialAnchorType.NavigationBattle, navigation.ShowBattle);
            navigation.ButtonTrials =
                Tab(bar, "season", "[lobby_tab_trials]", LobbyTutorialAnchorType.NavigationSeasons, navigation.OnSeason);
            navigation.ButtonTalents =
                Tab(bar, "talents", "[lobby_tab_talents]", LobbyTutorialAnchorType.NavigationTalents, navigation.OnTalents);
        });
    }

    private static LobbyInterfaceNavigationButton Tab(UIObject bar, string icon, string text,
        LobbyTutorialAnchorType anchor, Action clicked)
    {
        // The negative inset lets the highlight reach 34 units beyond the tab on one side.
        var selection = new UIObject("selection")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, -34, 0, 0),
            Content =
            {
                new Surface("tabbar-on"),
                new Surface("tabbar-mark") { Anchor = Anchor.Bottom, Size = new(272, 26), Y = 16 },
            },
        };
        var picture = new Picture(icon, IconSize);
        var place = new UIObject("icon") { Anchor = Anchor.Bottom, Size = new(IconSize) };
        place.Content.Add(picture);
        // Grows upwards.
        place.Rect.Pivot = new(0.5f, 0);
        // The offset of 70 is on this parent, because the button animates the position of the
        // icon's own object to a Y of 0 or 46 and would overwrite it there.
        var iconRoot = new UIObject("icon_place") { Anchor = Anchor.BottomEdge, Height = IconSize, Y = 70, Content = { place } };
        var caption = new Caption(text, Letters.Outlined(60, 10, 5)) { Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 78 };
        UIObject left = Border(Anchor.Left), right = Border(Anchor.Right);
        // The order matters: SetNotificationState picks a badge by its index here, so 1 lights the
        // yellow one, and -1 hides them all.
        Lamp[] lamps = [new(), new(LampColor.Yellow), new(LampColor.Green)];
        foreach (Lamp lamp in lamps)
            lamp.Anchor = Anchor.Bottom.By(0.5f, 0.5f);

        var tab = new UIObject(icon)
        {
            Anchor = Anchor.BottomLeft, Height = Theme.TabBar, Content = { selection, left, right, iconRoot, caption, lamps },
        };
        bar.Content.Add(tab);
        tab.Add<LobbyTutorialAnchor>(lesson => lesson.Type = anchor);
        // Presses scale the picture only, because the tab's own scale depends on its selection.
        tab.Add<ExtendedButton>(key => key.Target = picture).Clicked += clicked;
        return tab.Add<LobbyInterfaceNavigationButton>(button =>
        {
            button.ObjectsNotification = lamps;
            // Adds a shaker to each lamp, so both arrays have the same length and an index means
            // the same badge in both.
            button.ShakeNotification = [.. lamps.Select(lamp => lamp.Add<UIRotationShakeElement>())];
            (button.ObjectIcon, button.ObjectSelection, button.ObjectDescription) = (place, selection, caption);
            (button.BorderLeft, button.BorderRight) = (left, right);
        });
    }

    /// <summary>A line on the tab's edge, where that of the next tab lies too.</summary>
    private static Surface Border(Anchor side) => new("tabbar-notch") { Anchor = side.By(0.5f, 0.5f), Size = new(12, 150) };
}
