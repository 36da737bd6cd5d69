using System.Numerics;

namespace Engine.UI;

/// <summary>A line that the player types. A press on it begins, a press elsewhere or Enter ends.</summary>
public sealed class TextInput : Component, IPointerDownHandler, IPointerClickHandler
{
    private const float BlinkTime = 0.5f;

    private string _text = "";
    private int _cursor;
    private float _blink;

    public event Action<string>? Changed;

    /// <summary>Enter was pressed, or the player has gone elsewhere.</summary>
    public event Action<string>? Ended;

    /// <summary>The one that gets the keys.</summary>
    public static TextInput? Focused { get; private set; }

    public Label Label { get; set; } = null!;

    /// <summary>Shown while there is no text.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Shown while it has the keys.</summary>
    public SceneObject? FocusMark { get; set; }

    /// <summary>A thin thing in the label that marks the place of the next letter.</summary>
    public RectTransform? Caret { get; set; }

    public int MaxLength { get; set; } = 100;

    /// <summary>Given the text and a new letter: what to put in, or '\0' for nothing.</summary>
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

    public void OnPointerDown(Pointer pointer)
    {
    }

    public void OnPointerClick(Pointer pointer)
    {
        Focus();
        _cursor = CursorAt(Label.Rect.FromScreen(pointer.Position).X - Label.Rect.Box.X);
        Show();
    }

    protected internal override void OnCreated()
    {
        if (Object is UIObject thing)
            thing.CatchesTouches = true;
        Label.HasMarkup = false;
        Label.Align = Align.Left;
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
        if (Input.WasPressed(Key.Backspace) && _cursor > 0)
            Remove(--_cursor);
        if (Input.WasPressed(Key.Delete) && _cursor < _text.Length)
            Remove(_cursor);
        int moved = Input.WasPressed(Key.Home) ? 0
            : Input.WasPressed(Key.End) ? _text.Length
            : Math.Clamp(_cursor + (Input.WasPressed(Key.Right) ? 1 : 0) - (Input.WasPressed(Key.Left) ? 1 : 0), 0, _text.Length);
        if (moved != _cursor)
            (_cursor, _blink) = (moved, 0);
        _blink += Time.UnscaledDelta;
        ShowCaret();
        if (Input.WasPressed(Key.Enter))
            Leave();
    }

    protected internal override void OnDisabled() => Leave();

    private void Type(char letter)
    {
        if (Filter != null)
            letter = Filter(_text, letter);
        if (char.IsControl(letter) || _text.Length >= MaxLength)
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
        Caret.AnchorMin = Caret.AnchorMax = new Vector2(0, 0.5f);
        Caret.AnchoredPosition = new Vector2(Width(_cursor), 0);
    }

    private int CursorAt(float x)
    {
        int at = 0;
        while (at < _text.Length && (Width(at) + Width(at + 1)) / 2 < x)
            at++;
        return at;
    }

    private float Width(int letters) => Label.Font.Measure(_text.AsSpan(0, letters)) * Label.Size;
}
