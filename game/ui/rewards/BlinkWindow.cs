using Core;
using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Covers the screen with one flash whenever somebody asks for it. It stays open for the whole run.</summary>
[Window(WindowItemType.Widget)]
public sealed class BlinkWindow : Window
{
    /// <summary>Whoever drives must still see the road.</summary>
    private const float Density = 0.5f;

    private readonly EventObserver<GlobalBlinkEvent> _eventObserver = new();
    private ElementBlink _elementBlink = null!;

    protected override void Build()
    {
        var flash = new UIObject("flash") { Anchor = Anchor.Fill };
        flash.Add<Image>(image => image.IsPlain = true);
        Content.Add(flash);
        _elementBlink = Object.Add<ElementBlink>(blink => (blink.Group, blink.Capacity) = (flash.Add<CanvasGroup>(), Density));
        InvokeAudioEvent = false;
    }

    protected override void OnShow(IWindowArgs? args)
    {
    }

    protected override void OnEnabled() => _eventObserver.Subscribe(OnBlink);

    protected override void OnDisabled() => _eventObserver.Unsubscribe();

    private void OnBlink(GlobalBlinkEvent e) => _elementBlink.Blink();
}
