using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>The kart's abilities in the pause window.</summary>
public sealed class PauseAbilitiesContainer : AbilitiesContainerBase
{
    protected override AbilityWidgetBase CreateWidget(SceneObject parent) =>
        new UIObject("ability", parent).Add<PauseAbilityWidget>(widget => widget.Build());
}
