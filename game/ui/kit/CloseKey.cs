using Core.Client.UI;

namespace Game.Client.UI.Kit;

/// <summary>Closes the window it stands in.</summary>
public sealed class CloseKey() : IconButton("close", Cap.Red)
{
    protected override ExtendedButton AddButton() => Add<CloseButton>(button => button.IsAnimate = true);
}
