/*
 * Builds the hangar window from three areas: the vehicle at the top, a sheet with the grid of
 * cards below it, and a layer over the whole window with the title, figures and buttons. It stores
 * the controls that SetupList and ReDraw later fill, so it must run before OnShow.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyHangarWindow
{
    /// <summary>
    /// Used both as the height of the vehicle area and as the inset of the sheet, so the two keep
    /// meeting when it changes. The buttons have fixed positions of their own and don't follow it.
    /// </summary>
    private const float SheetTop = 2090;

    protected override void Build()
    {
        var air = new UIObject("vehicle") { Anchor = Anchor.TopEdge, Height = SheetTop };
        air.Add<KartRotationWidget>().Setup(Context);

        var upper = new UIObject("upper") { Anchor = Anchor.Fill };
        upper.Add<SafeArea>();
        var back = new IconButton("back") { Anchor = Anchor.TopLeft, Position = new(Theme.ScreenEdge, -208), Clicked = Leave };
        _labelTitle = new Plate("", 86) { Anchor = Anchor.Top, Width = 836, Y = -212, MaxTextWidth = 640 };
        // Attack and health are kept in fields because ReDraw rewrites them for each selected
        // vehicle; the level is not kept, as it doesn't change.
        var facts = new Row
        {
            Name = "facts", Anchor = Anchor.Top, Y = -394, Spacing = 66,
            Content = { (_attack = Fact("attack")), (_health = Fact("health")), Level() },
        };

        CapSize size = CapSize.L with { Height = 216, Letters = Letters.Outlined(112, 14, 8) };
        // Shares its place with the unlock button, which works only because ReDraw activates at
        // most one of the two.
        _buttonSelect = new CapButton("[lobby_hangar_window_select]", Cap.Yellow, size)
        {
            Name = "select", Width = 736, Anchor = Anchor.Top, Y = -1798, Clicked = Select,
        };
        // The handler reads _selectedId when clicked, not when built, so the popup gets the
        // vehicle selected at that moment.
        _buttonUnlock = new CapButton("[lobby_hangar_window_unlock]", Cap.Green, size)
        {
            Name = "unlock", Icon = "lock", Width = 736, Anchor = Anchor.Top, Y = -1798,
            Clicked = () => UIModule.Show<LobbyHangarUnlockWindow>(new LobbyHangarUnlockWindowArgs(_selectedId)),
        };
        var outfit = new SideButton("spray", "[lobby_hangar_window_outfit]")
        {
            Name = "outfit", Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -1502),
            Clicked = () => Context.ShowMessageNotification("[notification_need_higher_level]"),
        };
        upper.Content.Add([back, _labelTitle, facts, outfit, _buttonSelect, _buttonUnlock]);

        _containerVehicle = new Grid(3, 430, 430) { Name = "vehicles", Anchor = Anchor.Top, Y = -78, Spacing = new(35, 38) };
        var sheet = new UIObject("sheet")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, SheetTop, 0, 0), CatchesTouches = true,
            Content = { new Surface("sheet"), new Beads { Anchor = Anchor.TopEdge, Y = -12 }, _containerVehicle },
        };
        Content.Add([air, sheet, upper]);
    }

    /// <summary>
    /// The size matches that of Level, so all three boxes in the row are equal.
    /// </summary>
    private static Counter Fact(string icon) => new(icon, "0", width: 328, height: 112);

    /// <summary>Shows a level, which is the same for every vehicle.</summary>
    private static UIObject Level() => new("level")
    {
        Size = new(328, 112),
        Content =
        {
            new Surface("counter"),
            new Row
            {
                Spacing = 14,
                Content =
                {
                    new Caption("[lobby_hangar_window_level]", Letters.Quiet),
                    new Caption("0/31", Letters.Counter with { Size = 60 }),
                },
            },
        },
    };
}
