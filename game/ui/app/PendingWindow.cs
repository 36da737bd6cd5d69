using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Keeps the player's fingers off while something outside the game goes on.</summary>
[Window(WindowItemType.Widget)]
public sealed class PendingWindow : Window
{
    protected override void Build()
    {
        InvokeAudioEvent = false;
        var wheel = new Picture(Art.Surface("wheel"), 400) { Name = "wheel" };
        wheel.Add<ElementRotation>();
        Content.Add([new Shade(), wheel]);
    }

    protected override void OnShow(IWindowArgs? args)
    {
    }
}
