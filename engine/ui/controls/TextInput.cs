using System.Numerics;

namespace Engine.UI;

/// <summary>
/// An input field. Typing begins with a press on it and ends with a press elsewhere, or with Enter if there is a single line.
/// </summary>
public sealed class TextInput : Component, IPointerClickHandler
{
    private const float BlinkTime = 0.5f;

    private string _text = "";
    private int _cursor;
    private float _blink;

    public event Action<string>? Changed;

    /// <summary>The player has finished typing. Passes the text.</summary>
    public event Action<string>? Ended;

    /// <summary>The field that is being typed in; null if there is none.</summary>
    public static TextInput? Focused { get; private set; }

    public Label Label { get; set; } = null!;

    /// <summary>Visible while the field is empty.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Visible while the player is typing in this field.</summary>
    public SceneObject? FocusMark { get; set; }

    /// <summary>The line that marks the position of the next character.</summary>
    public RectTransform? Caret { get; set; }

    public int MaxLength { get; set; } = 100;

    /// <summary>Whether Enter begins a new line instead of ending the input.</summary>
    public bool HasLines { get; set; }

    /// <summary>Called for each typed character, with the text so far. Returns the character to add, or '\0' for none.</summary>
    public Func<string, char, char>? Filter { get; set; }

    public bool IsFocused => Focused == this;

    public string Text
    {
        get => _text;
        set
        {
            value = value.Length > MaxLength ? value[..MaxLength] : value;
            if (_text == value)
                return;
            _text = value;
            _cursor = Math.Min(_cursor, value.Length);
            Show();
            Changed?.Invoke(value);
        }
    }

    public void Focus()
    {
        if (IsFocused)
            return;
        Focused?.Leave();
        Focused = this;
        _cursor = _text.Length;
        _blink = 0;
        Show();
    }

    public void Leave()
    {
        if (!IsFocused)
            return;
        Focused = null;
        Show();
        Ended?.Invoke(_text);
    }

    public void OnPointerClick(Pointer pointer)
    {
        Focus();
        _cursor = Label.IndexAt(Label.Rect.FromScreen(pointer.Position));
        Show();
    }

    protected internal override void OnCreated()
    {
        if (Object is UIObject thing)
            thing.CatchesTouches = true;
        Label.HasMarkup = false;
        Label.Align = HasLines ? Align.TopLeft : Align.Left;
        Label.Wraps = HasLines;
        Show();
    }

    protected internal override void OnUpdated()
    {
        if (!IsFocused)
            return;
        foreach (Touch touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began && !this.Rect.Touches(touch.Position))
            {
                Leave();
                return;
            }
        }
        foreach (char letter in Input.Typed)
            Type(letter);
        if (Input.WasStruck(Key.Backspace) && _cursor > 0)
            Remove(--_cursor);
        if (Input.WasStruck(Key.Delete) && _cursor < _text.Length)
            Remove(_cursor);
        int moved = Input.WasPressed(Key.Home) ? 0
            : Input.WasPressed(Key.End) ? _text.Length
            : Math.Clamp(_cursor + (Input.WasStruck(Key.Right) ? 1 : 0) - (Input.WasStruck(Key.Left) ? 1 : 0), 0, _text.Length);
        if (moved != _cursor)
            (_cursor, _blink) = (moved, 0);
        _blink += Time.UnscaledDelta;
        ShowCaret();
        if (!Input.WasPressed(Key.Enter))
            return;
        if (HasLines)
            Insert('\n');
        else
            Leave();
    }

    protected internal override void OnDisabled() => Leave();

    private void Type(char letter)
    {
        if (Filter != null)
            letter = Filter(_text, letter);
        if (!char.IsControl(letter))
            Insert(letter);
    }

    private void Insert(char letter)
    {
        if (_text.Length >= MaxLength)
            return;
        _blink = 0;
        string text = _text.Insert(_cursor++, letter.ToString());
        Text = text;
    }

    private void Remove(int at)
    {
        _blink = 0;
        Text = _text.Remove(at, 1);
    }

    private void Show()
    {
        Label.Text = _text;
        if (Placeholder != null)
            Placeholder.IsActive = _text.Length == 0;
        if (FocusMark != null)
            FocusMark.IsActive = IsFocused;
        ShowCaret();
    }

    private void ShowCaret()
    {
        if (Caret == null)
            return;
        Caret.Object.IsActive = IsFocused && _blink % (2 * BlinkTime) < BlinkTime;
        if (Caret.Object.IsActive)
            Caret.LocalPosition = new Vector3(Label.PlaceOf(_cursor), 0);
    }
}
