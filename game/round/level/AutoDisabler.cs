using Engine;

namespace Game.Client.Round.Level;

/// <summary>For what only helps while building a piece of road: switches its object off when it wakes and when it starts.</summary>
public sealed class AutoDisabler : Component
{
    protected override void OnCreated() => Object.IsActive = false;

    protected override void OnStarted() => Object.IsActive = false;
}
