using Core.Client.UI;

namespace Game.Client.UI.Kit;

/// <summary>A red button that closes the window that contains it.</summary>
public sealed class CloseKey() : IconButton("close", Cap.Red)
{
    protected override ExtendedButton AddButton() => Add<CloseButton>(button => button.IsAnimate = true);
}
