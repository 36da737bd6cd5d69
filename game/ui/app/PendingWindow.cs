using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Blocks all touches while something outside the game is happening, such as an advert.</summary>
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
}
