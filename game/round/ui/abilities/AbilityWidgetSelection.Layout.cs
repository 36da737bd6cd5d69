/*
 * Lays out the card from which an ability is chosen. One button fills the widget and holds all
 * other parts as its content, and pressing it calls OnButton. Most parts start empty, and Setup
 * fills them for an ability.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class AbilityWidgetSelection
{
    private const float CardWidth = 1344;
    private const float CardHeight = 577;
    /// <summary>
    /// With its top at 206, the description ends at 522 on a card 577 high. The short one ends at
    /// 396, which leaves 16 units above the row of evolving weapons at 412.
    /// </summary>
    private const float PaperHeight = 316;

    /// <summary>The height of the description if the card also shows weapons that can evolve.</summary>
    private const float PaperHeightShort = 190;

    private CapButton _card = null!;
    private AbilityCardContent _face = null!;
    private AbilityWidgetType _widgetType = null!;
    private Caption _labelKind = null!;
    private Stamp _recommended = null!;
    private Row _containerEvo = null!;

    public void Build()
    {
        ((UIObject)Object).Size = new(CardWidth, CardHeight);
        _face = new AbilityCardContent(402, 490, 136, 206);
        _widgetType = new AbilityWidgetType(130) { Anchor = Anchor.TopLeft.By(0.5f, 0.5f), Position = new(60, -66), IgnoresLayout = true };
        _labelKind = new Caption("", Letters.Quiet with { Color = Engine.Color.White })
        {
            Anchor = Anchor.TopLeft.By(0, 0.5f), Position = new(458, -58), IgnoresLayout = true,
        };
        _recommended = new Stamp("[round_level_up_window_recommended]", 60)
        {
            Anchor = Anchor.TopRight.By(1, 0.5f), Position = new(-34, 10), IgnoresLayout = true, IsActive = false,
        };
        // The icons must exist before the row below takes the array as its content.
        for (int i = 0; i < _imageIconEvo.Length; i++)
            _imageIconEvo[i] = new AbilityWidgetEvoIcon(116);
        _containerEvo = new Row
        {
            Anchor = Anchor.TopLeft, Position = new(458, -412), Spacing = 22, IgnoresLayout = true,
            Content = { new Caption("[round_level_up_window_unlocks]", Letters.SmallRow), _imageIconEvo },
        };
        // Made last, since its content takes the parts created above.
        _card = new CapButton("", Cap.Blue, CapSize.L with { Height = CardHeight })
        {
            Anchor = Anchor.Fill, Clicked = OnButton, Content = { _face, _labelKind, _containerEvo, _widgetType, _recommended },
        };
        this.Content.Add(_card);
    }
}
