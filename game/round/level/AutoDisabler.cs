using Engine;

namespace Game.Client.Round.Level;

/// <summary>
/// Switches its object off when it wakes and when it starts: for helpers that are of use only while a piece of road is being
/// built.
/// </summary>
public sealed class AutoDisabler : Component
{
    protected override void OnCreated() => Object.IsActive = false;

    protected override void OnStarted() => Object.IsActive = false;
}
