using Core;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Shows a flash over the whole screen for each <see cref="GlobalBlinkEvent"/>. It is always open.</summary>
[Window(WindowItemType.Widget)]
public sealed class BlinkWindow : Window
{
    /// <summary>How opaque the flash is, and how many seconds it fades; the road must stay visible.</summary>
    private const float Density = 0.2f, Fading = 0.3f;

    private readonly EventObserver<GlobalBlinkEvent> _eventObserver = new();
    private ElementBlink _elementBlink = null!;

    protected override void Build()
    {
        var flash = new UIObject("flash") { Anchor = Anchor.Fill };
        flash.Add<Image>(image => (image.IsPlain, image.Color) = (true, Color.Hex("ffedbe")));
        Content.Add(flash);
        _elementBlink = Object.Add<ElementBlink>(blink =>
            (blink.Group, blink.Capacity, blink.Duration) = (flash.Add<CanvasGroup>(), Density, Fading));
        InvokeAudioEvent = false;
    }

    protected override void OnEnabled() => _eventObserver.Subscribe(OnBlink);

    protected override void OnDisabled() => _eventObserver.Unsubscribe();

    private void OnBlink(GlobalBlinkEvent e) => _elementBlink.Blink();
}
