/*
 * Lays out the upper half of the merge window: the result on top, the main item on the left and
 * its partners on the right, joined by pipes. The constructor creates the controls once, and the
 * logic half of the class then switches, moves and fills them. Panels hold the places, while the
 * cards that fly in belong to the shared parent named cards, which lies in front. The constants
 * measure down from the top, so positions use their negative.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyMergeWindowFactory
{
    /// <summary>Distances from the top of the screen to the middles of the panels.</summary>
    public const float ResultY = 420;

    private const float PartsY = 942, ResultWidth = 374, MainWidth = 296, PartnerWidth = 247;
    /// <summary>
    /// Two partners sit half of BetweenPartners to each side of PartnersX, at 318 - 154 = 164 and
    /// 318 + 154 = 472, and the third pipe is given the same two numbers.
    /// </summary>
    private const float MainX = -390, PartnersX = 318, BetweenPartners = 308;

    private static readonly CapSize KeySize = CapSize.M with { Height = 186, Padding = 20, Letters = Letters.Outlined(72, 12, 6) };

    private readonly LobbyMergeWindowFactoryPanel _panelResult, _panelMain;

    /// <summary>One panel for each number of items that a merge can need.</summary>
    private readonly LobbyMergeWindowFactoryPanel[] _panelsMerge;

    /// <summary>
    /// The pipes between the items and the result, for each number of items. The first is shown while nothing has been chosen.
    /// </summary>
    private readonly MergePipe[] _pipes =
    [
        Pipe(false, PartnersX), Pipe(true, PartnersX), Pipe(true, PartnersX - BetweenPartners / 2, PartnersX + BetweenPartners / 2),
    ];

    /// <summary>Shown in place of the needed items while nothing has been chosen.</summary>
    private readonly UIObject _noPartners = new("nothing")
    {
        Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(PartnersX, -PartsY), Size = new(600, 298),
        Content = { new Surface("recess", 60), new Row { Spacing = 70, Content = { Mark("equipment_weapon"), Mark("equipment_wheels") } } },
    };

    private readonly Caption _superWarning = new("[lobby_merge_window_super]", Letters.Reading) { Name = "warning" };
    /// <summary>
    /// This and _stats share the paper panel; Reset() shows this one and SetupStats() swaps them.
    /// </summary>
    private readonly Column _defaultDescription = new()
    {
        Spacing = 14, Content = { new Caption("[lobby_merge_window_pick]", Letters.Reading with { Size = 64 }) },
    };
    private readonly Caption _itemName = new("", Letters.Plate with { Size = 68 });
    private readonly Caption _required = new("", Letters.Reading with { Size = 50, Color = Theme.BoneQuietText });
    private readonly Picture _requiredIcon = new((Sprite?)null, 60) { Color = Theme.BoneQuietText };
    private readonly MergeGain _statGain = new(62, isWide: false), _levelGain = new(62, isWide: false);
    private readonly Column _stats = new() { Name = "stats", Width = 1270, Spacing = 14, StretchesAcross = true };
    private readonly CapButton _buttonMerge, _buttonMergeAll;
    /// <summary>
    /// Switched on by WhileBlocked(). It covers the whole factory, and IsMoving reads its state as
    /// the sign of a running animation.
    /// </summary>
    private readonly UIObject _blocker = new("blocker") { Anchor = Anchor.Fill, CatchesTouches = true, IsActive = false };

    public LobbyMergeWindowFactory() : base("factory")
    {
        Anchor = Anchor.Fill;
        Add<SafeArea>();
        // Has to exist before the panels, which take it as the parent for flying cards.
        var cards = new UIObject("cards") { Anchor = Anchor.Fill };
        _panelResult = new("result", cards, new(0, ResultY), ResultWidth, rim: 8);
        _panelMain = new("main", cards, new(MainX, PartsY), MainWidth);
        // SelectMain() picks a panel by its number of places, here 1 and 2, so a merge that needs
        // another count finds none.
        _panelsMerge =
        [
            new("partner", cards, new(PartnersX, PartsY), PartnerWidth),
            new("partners", cards, new(PartnersX, PartsY), PartnerWidth, 2, BetweenPartners),
        ];
        CapSize mergeSize = KeySize with { Letters = Letters.Outlined(100, 14, 8), Icon = 100 };
        _buttonMerge = new CapButton("[lobby_merge_window_merge]", Cap.Yellow, mergeSize)
        {
            Name = "merge", Icon = "merge", Grow = 2, Clicked = () => Merge().Forget(),
        };
        _buttonMergeAll = new CapButton("[lobby_merge_window_merge_all]", Cap.Blue, KeySize)
        {
            Name = "merge_all", Grow = 1, Clicked = OnButtonMergeAll,
        };
        _stats.Content.Add([
            new Row { Content = { _itemName, new Gap(), new Row { Spacing = 12, Content = { _requiredIcon, _required } } } },
            new Row { Content = { _statGain, new Gap(), _levelGain } },
        ]);
        // A field initializer cannot use another instance field, so the warning joins the
        // description here.
        _defaultDescription.Content.Add(_superWarning);
        // The order decides what covers what: the pipes lie at the back, the cards in front of the
        // panels, and the blocker over everything.
        Content.Add([
            .. _pipes,
            new Picture("plus", 118) { Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(-108, -PartsY) },
            _noPartners, _panelResult, _panelMain, .. _panelsMerge,
            new Panel("paper")
            {
                Name = "facts", Anchor = Anchor.Top, Y = -1168, Width = 1364, Height = 238, Align = Align.Center,
                Content = { _defaultDescription, _stats },
            },
            new Row
            {
                Name = "buttons", Anchor = Anchor.Top, Y = -1456, Width = 1360, Spacing = 34, Content = { _buttonMergeAll, _buttonMerge },
            },
            cards, _blocker,
        ]);
    }

    /// <summary>
    /// The legs start with the main item, and the partners follow. The first number is 420 + 187 =
    /// 607, half a place below the result's middle, and 942 - 100 = 842 lies 100 above the middle
    /// of the lower panels.
    /// </summary>
    private static MergePipe Pipe(bool isLit, params float[] legs) =>
        new((ResultY + ResultWidth / 2, 682), PartsY - 100, [MainX, .. legs], isLit);

    private static Picture Mark(string slot) => new(Art.Slot(slot), 140) { Color = Theme.Steel };
}
