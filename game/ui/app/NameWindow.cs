/*
 * Starts with the current name in the field and hands the edited one to the user module on saving.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Lets the player enter a name.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class NameWindow : Window
{
    [FromContext] private readonly UserModule _userModule = null!;
    private readonly char[] _forbiddenChars = ['|', '/', '*', '&', '^', '#'];
    private TextInput _field = null!;
    private string _oldName = "";

    protected override void OnShow(IWindowArgs? args)
    {
        _field.Text = _oldName = _userModule.UserName;
        _field.Focus();
    }

    private void OnSave()
    {
        // Only the ends are trimmed, spaces first: " #Ann# " becomes "Ann".
        string name = _field.Text.Trim().Trim(_forbiddenChars);
        // An empty name isn't saved: the old one returns to the field, and the window closes all
        // the same.
        if (name.Length == 0)
            _field.Text = _oldName;
        else
            _userModule.SetUserName(name);
        DirectlyHide();
    }
}
