using Core.Client.UI;

namespace Game.Client.UI;

/// <param name="Callback">Called when the player accepts.</param>
public sealed record PrivacyPolicyWindowArgs(Action Callback) : IWindowArgs;

/// <summary>Asks for consent before the first ride. The only way on is to accept.</summary>
[Window(WindowItemType.Window)]
public sealed partial class PrivacyPolicyWindow : Window
{
    private Action? _callback;

    protected override void OnShow(IWindowArgs? args) => _callback = (args as PrivacyPolicyWindowArgs)?.Callback;

    private void OnAccept()
    {
        _callback?.Invoke();
        DirectlyHide();
    }
}
