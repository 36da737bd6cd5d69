using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>All of its parent can be pressed, and nothing shows it.</summary>
public sealed class TapArea : UIObject
{
    public TapArea(string name) : base(name)
    {
        Anchor = Anchor.Fill;
        Add<ExtendedButton>(button => button.PressedScale = 1).Clicked += () => Clicked?.Invoke();
    }

    public Action? Clicked { get; set; }
}
