/*
 * Build creates the icon, the coloured surface and a strip of stars once; Setup then fills them
 * and can run again for another ability when PauseAbilitiesContainer reuses the widget. The level
 * comes from the base class and is read only in Setup, so a later change shows only after another
 * call.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.Ability;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>An ability with its level: blue for weapons, violet for evolved ones, green for passive abilities.</summary>
public sealed class PauseAbilityWidget : AbilityWidgetBase
{
    private const float StripHeight = 84;

    /// <summary>
    /// One star more than MaxLevel, because levels count from 0.
    /// </summary>
    private readonly AbilityWidgetStar[] _stars = new AbilityWidgetStar[AbilitiesConstConfigs.MaxLevel + 1];
    private Surface _cap = null!;
    private Picture _icon = null!;

    public void Build()
    {
        for (int i = 0; i < _stars.Length; i++)
            _stars[i] = new AbilityWidgetStar(62);
        _cap = new Surface("plain");
        _icon = new Picture((Engine.UI.Sprite?)null, 156) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -98 };
        var strip = new UIObject("strip")
        {
            Anchor = Anchor.BottomEdge, Height = StripHeight,
            Content =
            {
                new Surface("plain") { Color = Theme.Ink.WithAlpha(0.86f) },
                new Row { Anchor = Anchor.Center, Content = { _stars } },
            },
        };
        var face = new UIObject("face") { Anchor = Anchor.Fill, Inset = new Edges(9), Content = { _cap, strip } };
        this.Content.Add([new Surface("round", 40) { Color = Theme.Ink }, face, _icon]);
    }

    public override void Setup(IClientContext context, AbilityId abilityId)
    {
        base.Setup(context, abilityId);
        _icon.Sprite = AbilitiesRegistry.GetIcon(abilityId);
        _cap.Image.Sprite = Art.Surface(AbilityCardContent.PaintOf(Abilities, abilityId).Surface("l"));
        // Stars above the ability's own maximum are hidden. With MaxLevel 2 and Level 1, stars 0
        // to 2 are visible and 0 and 1 are lit; none blinks, as the last argument is false.
        for (int i = 0; i < _stars.Length; i++)
        {
            _stars[i].Setup(Level, i, SkillLevel, false);
            _stars[i].IsActive = i <= MaxLevel;
        }
    }
}
