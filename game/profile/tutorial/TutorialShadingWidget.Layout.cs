/*
 * Builds the widget's objects, which the other methods then only move, fade and switch on or off.
 * The container holds the shade and the hole, so both disappear together, while the bubble, the
 * finger, the blocker and the catcher for taps anywhere are switched separately. Both catchers end
 * in OnTap.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Tutorial;

public sealed partial class TutorialShadingWidget
{
    /// <summary>Above all elements of the lobby's windows.</summary>
    private const int Layer = 1000;

    private UIObject _container = null!;
    private UIObject _hole = null!;
    private UIObject _finger = null!;
    private UIObject _blocker = null!;
    /// <summary>
    /// Has no content: it only gives SetSimple a place for the bubble when no element is explained.
    /// </summary>
    private UIObject _targetSimple = null!;
    private Image _maskableImage = null!;
    private Image _rim = null!;
    private ExtendedButton _button = null!;
    private ExtendedButton _buttonSimple = null!;
    private TutorialBubbleElement _bubbleElement = null!;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        Object.Add<Canvas>(canvas => canvas.Order = Layer);
        Surface rim = new("focus");
        _rim = rim.Image;
        _button = Catcher("target");
        // The catcher fills the hole, so it follows the size and place that UpdatePosition gives
        // the hole.
        _hole = new UIObject("hole") { Content = { rim, (UIObject)_button.Object } };

        UIObject shade = new("shade") { Anchor = Anchor.Fill, CatchesTouches = true };
        // OnCreated reads this colour as the darkness that later fades aim for.
        _maskableImage = shade.Add<Image>(image => (image.IsPlain, image.Color) = (true, Theme.Shade));
        // The opening follows the rim and not the hole, so it also shifts when KeepRimOnScreen
        // moves the rim inwards.
        shade.Add<Mask>(mask => (mask.Shape, mask.Radius, mask.IsInverted) = (rim.Image.Rect, 69, true));

        _buttonSimple = Catcher("anywhere");
        _bubbleElement = new UIObject("bubble") { Anchor = Anchor.Belt, Height = 540 }.Add<TutorialBubbleElement>(bubble => bubble.Build());
        Content.Add(
        [
            _container = new UIObject("container") { Anchor = Anchor.Fill, Content = { shade, _hole } },
            _targetSimple = new UIObject("simple") { Anchor = Anchor.Top, Y = -100 },
            (UIObject)_buttonSimple.Object,
            (UIObject)_bubbleElement.Object,
            _finger = new UIObject("finger"),
            _blocker = new UIObject("blocker") { Anchor = Anchor.Fill, CatchesTouches = true },
        ]);
        _finger.Add<TutorialFingerElement>(finger => finger.Build());
    }

    private ExtendedButton Catcher(string name)
    {
        ExtendedButton button = new UIObject(name) { Anchor = Anchor.Fill }.Add<ExtendedButton>();
        button.Clicked += OnTap;
        return button;
    }
}
