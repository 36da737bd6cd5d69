using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Abilities that the kart has, small and side by side.</summary>
public sealed class AbilitiesContainerLine : AbilitiesContainerBase
{
    protected override AbilityWidgetBase CreateWidget(SceneObject parent) =>
        new UIObject("ability", parent).Add<AbilityWidgetLine>(widget => widget.Build());
}
