using Engine;

namespace Game.Client.UI.Kit;

/// <summary>Added to an element that has to look after something all the time: calls it in each frame in which it is visible.</summary>
public sealed class EachFrame : Component
{
    public Action Updated { get; set; } = null!;

    protected override void OnUpdated() => Updated();
}
