using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>The kart's abilities as a row of small icons.</summary>
public sealed class AbilitiesContainerLine : AbilitiesContainerBase
{
    protected override AbilityWidgetBase CreateWidget(SceneObject parent) =>
        new UIObject("ability", parent).Add<AbilityWidgetLine>(widget => widget.Build());
}
