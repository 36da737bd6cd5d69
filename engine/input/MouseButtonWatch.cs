using Raylib_cs;

namespace Engine;

/// <summary>
/// Notices every press of the left mouse button. The window library only tells whether a button is down now, so a click that
/// begins and ends between two frames would be lost. But it notes each press and release in two places, as a mouse's and as a
/// finger's. Here the finger's note is made the opposite of the mouse's; when they agree again, the button has moved.
/// </summary>
internal sealed unsafe class MouseButtonWatch
{
    /// <summary>The library's numbers for notes about fingers.</summary>
    private const uint FingerUp = 14, FingerDown = 15;

    private bool _hadFocus, _isReleaseDue;

    public MouseButtonWatch() => SetApart();

    public bool IsDown { get; private set; }

    /// <summary>Whether the button was released since the last look, even if it is down again.</summary>
    public bool WasReleased { get; private set; }

    /// <summary>Whether the button was pressed since the last look, even if it is up again.</summary>
    public bool WasPressed { get; private set; }

    /// <summary>
    /// Whether it was not the player who released the button. When the window loses the focus, the library releases a held button
    /// by itself, and once more when the player really does.
    /// </summary>
    public bool WasTakenAway { get; private set; }

    public void Look()
    {
        // Each question is answered with yes if one of the two notes says so.
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left), hasMoved = isDown != Raylib.IsMouseButtonUp(MouseButton.Left);
        Judge(isDown, hasMoved, Raylib.IsWindowFocused());
        if (hasMoved)
            SetApart();
    }

    internal void Judge(bool isDown, bool hasMoved, bool hasFocus)
    {
        if (_isReleaseDue && hasMoved && !isDown)
            hasMoved = _isReleaseDue = false;
        WasPressed = hasMoved && (isDown || !IsDown);
        WasReleased = hasMoved && (IsDown || !isDown);
        WasTakenAway = WasReleased && !WasPressed && _hadFocus && !hasFocus;
        _hadFocus = hasFocus;
        if (hasMoved)
            (IsDown, _isReleaseDue) = (isDown, WasTakenAway);
    }

    private void SetApart()
    {
        var note = new AutomationEvent { Type = IsDown ? FingerUp : FingerDown };
        note.Params[0] = (int)MouseButton.Left;
        Raylib.PlayAutomationEvent(note);
    }
}
