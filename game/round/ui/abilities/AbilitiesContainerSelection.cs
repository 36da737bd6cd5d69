using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>The cards from which the player chooses an ability.</summary>
public sealed class AbilitiesContainerSelection : AbilitiesContainerBase
{
    protected override AbilityWidgetBase CreateWidget(SceneObject parent) =>
        new UIObject("card", parent).Add<AbilityWidgetSelection>(widget => widget.Build());
}
