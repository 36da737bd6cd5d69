using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An invisible button that covers all of its parent.</summary>
public sealed class TapArea : UIObject
{
    public TapArea(string name) : base(name)
    {
        Anchor = Anchor.Fill;
        Add<ExtendedButton>(button => button.PressedScale = 1).Clicked += () => Clicked?.Invoke();
    }

    public Action? Clicked { get; set; }
}
