/*
 * Passes clicks on the Switch it is attached to, which the cast requires, to the callback given to
 * Setup; until then a click does nothing.
 */
using Engine;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>A setting that is on or off.</summary>
public sealed class SettingsToggle : Component
{
    private Action? _callback;

    private Switch Switch => (Switch)Object;

    public void Setup(Action callback) => _callback = callback;

    public void SetState(bool value) => Switch.IsOn = value;

    protected override void OnCreated() => Switch.Clicked = () => _callback?.Invoke();
}
