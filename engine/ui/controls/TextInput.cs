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
    private bool _isMarked;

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

    /// <summary>Visible while the whole text is marked, so that the next letter replaces it.</summary>
    public SceneObject? Mark { get; set; }

    /// <summary>Scrolls a text that is larger than the field; null if it never is.</summary>
    public ScrollView? View { get; set; }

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
        MoveTo(_text.Length);
        Show();
    }

    public void Leave()
    {
        if (!IsFocused)
            return;
        Focused = null;
        MoveTo(HasLines ? _cursor : 0);
        if (IsActiveAndEnabled)
            Follow();
        Show();
        Ended?.Invoke(_text);
    }

    public void OnPointerClick(Pointer pointer)
    {
        Focus();
        MoveTo(Label.IndexAt(Label.Rect.FromScreen(pointer.Position)));
        Show();
    }

    protected internal override void OnCreated()
    {
        if (Object is UIObject thing)
            thing.CatchesTouches = true;
        Label.HasMarkup = Label.IsBalanced = false;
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
        Edit();
        if (Input.WasPressed(Key.Enter))
        {
            if (!HasLines)
            {
                Leave();
                return;
            }
            Insert('\n');
        }
        if (_blink == 0)
            Follow();
        _blink += Time.UnscaledDelta;
        ShowCaret();
    }

    protected internal override void OnDisabled() => Leave();

    private void Edit()
    {
        if (Input.WasCommanded(Key.A))
            _isMarked = _text.Length > 0;
        if (Input.WasCommanded(Key.C) && _isMarked)
            GameWindow.Clipboard = _text;
        foreach (char letter in Input.WasCommanded(Key.V) ? GameWindow.Clipboard : Input.Typed)
            Type(letter);
        if (Input.WasStruck(Key.Backspace))
            Remove(_cursor - 1);
        if (Input.WasStruck(Key.Delete))
            Remove(_cursor);
        int? place = Input.WasPressed(Key.Home) ? 0
            : Input.WasPressed(Key.End) ? _text.Length
            : Input.WasStruck(Key.Left) ? Math.Max(0, _cursor - 1)
            : Input.WasStruck(Key.Right) ? Math.Min(_text.Length, _cursor + 1)
            : null;
        if (place is { } cursor)
            MoveTo(cursor);
    }

    private void Type(char letter)
    {
        if (Filter != null)
            letter = Filter(_text, letter);
        if (!char.IsControl(letter) || (letter == '\n' && HasLines))
            Insert(letter);
    }

    private void Insert(char letter)
    {
        if (_isMarked)
            Remove(0);
        if (_text.Length >= MaxLength)
            return;
        string text = _text.Insert(_cursor, letter.ToString());
        MoveTo(_cursor + 1);
        Text = text;
    }

    /// <summary>Removes a character, or the whole text if it is marked.</summary>
    private void Remove(int at)
    {
        if (!_isMarked && (at < 0 || at >= _text.Length))
            return;
        string text = _isMarked ? "" : _text.Remove(at, 1);
        MoveTo(Math.Clamp(at, 0, text.Length));
        Text = text;
    }

    private void MoveTo(int cursor) => (_cursor, _blink, _isMarked) = (cursor, 0, false);

    /// <summary>Scrolls to the cursor after it has moved.</summary>
    private void Follow()
    {
        float line = Label.Size * Label.LineHeight;
        View?.Reveal(new Box(Label.PlaceOf(_cursor) - new Vector2(0, line / 2), new Vector2(0, line)));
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
        if (Mark != null)
            Mark.IsActive = _isMarked;
        if (Caret == null)
            return;
        Caret.Object.IsActive = IsFocused && _blink % (2 * BlinkTime) < BlinkTime;
        if (Caret.Object.IsActive)
            Caret.LocalPosition = new Vector3(Label.PlaceOf(_cursor), 0);
    }
}
