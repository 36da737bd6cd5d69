/*
 * Build creates the parts once, without an ability, and Setup fills them, so Build has to run
 * first. AbilitiesContainerLine passes Build as the initialiser when it creates a widget. A widget
 * that the container takes from its spare stack gets only a new Setup, so Setup must overwrite
 * everything that depends on the ability.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A small icon of one of the kart's abilities, with its first letter and its level.</summary>
public sealed class AbilityWidgetLine : AbilityWidgetBase
{
    private const float Strip = 58;

    private Surface _cap = null!;
    private Picture _icon = null!;
    private Caption _labelName = null!;
    private Caption _labelLevel = null!;

    public void Build()
    {
        ((UIObject)Object).Size = new(146, 162);
        _cap = new Surface("plain");
        _icon = new Picture((Sprite?)null, 104) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -56 };
        _labelName = new Caption("", Letters.Counter with { Size = 42, Color = Theme.QuietText });
        _labelLevel = new Caption("", Letters.Counter);
        var strip = new UIObject("strip")
        {
            Anchor = Anchor.BottomEdge, Height = Strip,
            Content =
            {
                new Surface("plain") { Color = Theme.Ink.WithAlpha(0.86f) },
                new Row { Anchor = Anchor.Center, Spacing = 12, Content = { _labelName, _labelLevel } },
            },
        };
        this.Content.Add([
            new Surface("round", 34) { Color = Theme.Ink },
            new UIObject("face") { Anchor = Anchor.Fill, Inset = new Edges(8), Content = { _cap, strip } },
            _icon,
        ]);
    }

    public override void Setup(IClientContext context, AbilityId abilityId)
    {
        base.Setup(context, abilityId);
        // At least one character must remain once "Ability" is removed, because the range throws
        // on an empty string.
        _labelName.Text = abilityId.ToString().Replace("Ability", "")[..1];
        // Levels count from 0, so level 0 reads 1 and level 2 reads 3.
        _labelLevel.Text = $"{Level + 1}";
        _icon.Sprite = AbilitiesRegistry.GetIcon(abilityId);
        _cap.Image.Sprite = Art.Surface(AbilityCardContent.PaintOf(Abilities, abilityId).Surface("s"));
    }
}
