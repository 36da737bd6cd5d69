/*
 * Draws one tab from a background, a caption, a badge and, if an icon is named, a picture and a
 * lock. IsChosen and IsLocked store their value and call Repaint, which works out the whole look
 * from both, so they can be set in either order. Locked goes before chosen in that look.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>One of the <see cref="Tabs"/> of a page, with a name and optionally a picture.</summary>
public sealed class Tab : UIObject
{
    /// <summary>How much higher the chosen tab is.</summary>
    private const float Rise = 16;

    /// <summary>
    /// Joined with the state to name the background: "tab" gives "tab-off", "tab-on" and
    /// "tab-locked".
    /// </summary>
    private readonly string _art;
    private readonly Surface _back;
    private readonly Caption _caption;
    /// <summary>
    /// Both are set or both are null; null marks a tab without an icon.
    /// </summary>
    private readonly Picture? _picture, _lock;
    private readonly Lamp _lamp = new() { Anchor = Anchor.TopRight.By(1, 0.5f), Position = new(-6, -8), IsActive = false };
    private bool _isChosen, _isLocked;

    /// <param name="art">The beginning of its pictures' names.</param>
    public Tab(string title, string icon = "", string art = "tab") : base(title)
    {
        _art = art;
        _back = new Surface($"{art}-off");
        bool isTall = icon.Length > 0;
        _caption = new Caption(title, isTall ? Letters.Outlined(48, 8, 4) : Letters.Outlined(62, 10, 5));
        Content.Add([_back, _caption, _lamp]);
        if (isTall)
        {
            _picture = new Picture(icon, 124) { Anchor = Anchor.Top, Y = -24 };
            _lock = new Picture("lock", 100) { Anchor = Anchor.Top, Y = -40, IsActive = false };
            (_caption.Anchor, _caption.Y) = (Anchor.Bottom, 18);
            Content.Add([_picture, _lock]);
            // The picture and the lock were added after the lamp, so it is moved to the end to
            // stay in front of them.
            _lamp.SiblingIndex = int.MaxValue;
        }
        Button = Add<ExtendedButton>(button => button.Target = _caption);
        // The value is false already, but the setter repaints even then, and this first call gives
        // the caption its colour.
        IsChosen = false;
    }

    public ExtendedButton Button { get; }

    public string Title
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }

    public bool IsChosen
    {
        get => _isChosen;
        set
        {
            _isChosen = value;
            Repaint();
        }
    }

    /// <summary>Whether the tab can't be chosen yet.</summary>
    public bool IsLocked
    {
        get => _isLocked;
        set
        {
            if (_isLocked == value)
                return;
            _isLocked = value;
            Repaint();
        }
    }

    /// <summary>The text of the tab's badge; empty for none.</summary>
    public string Lamp
    {
        set
        {
            _lamp.Text = value;
            _lamp.IsActive = value.Length > 0;
        }
    }

    private void Repaint()
    {
        _back.Image.Sprite = Art.Surface($"{_art}-{(_isLocked ? "locked" : _isChosen ? "on" : "off")}");
        // Only a tab without a picture rises when chosen; the negative inset lets its background
        // reach 16 beyond the tab's own bounds.
        if (_picture == null)
            _back.Inset = new Edges(0, _isChosen ? -Rise : 0, 0, 0);
        // Theme.QuietText is left for a tab that is neither locked nor chosen and has no picture;
        // with a picture the caption stays white.
        _caption.Color = _isLocked ? Color.White.WithAlpha(0.5f) : _isChosen || _picture != null ? Color.White : Theme.QuietText;
        if (_picture == null || _lock == null)
            return;
        // Lock and picture take turns, so exactly one of them is active.
        _lock.IsActive = _isLocked;
        _picture.IsActive = !_isLocked;
    }
}
