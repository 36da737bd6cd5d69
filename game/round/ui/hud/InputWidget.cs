using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Draws the joystick below the player's finger. It only shows the input and has no effect on it.</summary>
public sealed class InputWidget : Component
{
    /// <summary>Screen units by which the joystick is drawn above the finger, which would hide it.</summary>
    private const float AboveFinger = 0.065f * Screen.Height;

    /// <summary>Metres from the kart's middle to its rear bumper.</summary>
    private const float KartRear = 2.6f;

    /// <summary>The joystick's scale: small enough to fit below the kart.</summary>
    private const float Scale = 0.7f;

    /// <summary>The height of the experience bar in screen units.</summary>
    private const float ExperienceHeight = 110;

    private const float Opacity = 0.7f;

    [FromContext] private readonly InputModule _inputModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    private UIObject _containerInput = null!;
    private UIObject _transformInputTouch = null!;
    private UIObject _transformInputUnderlay = null!;

    public void Build(IClientContext context)
    {
        context.Fill(this);
        _transformInputTouch = new Picture(Art.Surface("stick-knob")) { Scale = Scale };
        _transformInputUnderlay = new Picture(Art.Surface("stick")) { Scale = Scale };
        _containerInput = new UIObject("stick")
        {
            Anchor = Anchor.Fill, IsActive = false, Content = { _transformInputUnderlay, _transformInputTouch },
        };
        _containerInput.Add<CanvasGroup>().Alpha = Opacity;
        this.Content.Add(_containerInput);
    }

    protected override void OnUpdated()
    {
        // Hidden in pauses, when fingers press buttons, and when the kart is a wreck.
        _containerInput.IsActive = Time.Scale > 0 && _liveModule.IsAlive
            && _inputModule is { InputType: InputType.Joystick, IsPressed: true };
        if (!_containerInput.IsActive)
            return;
        float height = GetHeight(_inputModule.LastPosition.Y + AboveFinger);
        // The finger can move further than the joystick's ring is wide, so its movement is scaled down: at full steering the knob
        // touches the ring.
        float ring = _inputModule.LastPosition.X - _inputModule.SteeringCenter * _transformInputUnderlay.Rect.ScreenBox.Size.X / 2;
        _transformInputTouch.Rect.ScreenPosition = new Vector2(_inputModule.LastPosition.X, height);
        _transformInputUnderlay.Rect.ScreenPosition = new Vector2(ring, height);
    }

    /// <summary>The height at which the joystick is drawn: between the kart and the experience bar.</summary>
    private float GetHeight(float wanted)
    {
        Transform kart = _heroModule.KartTransform;
        float half = _transformInputUnderlay.Rect.ScreenBox.Size.Y / 2;
        if (WorldCamera.Current?.WorldToScreen(kart.Position - kart.Forward * KartRear) is { Z: > 0 } rear)
            wanted = Math.Min(wanted, rear.Y - half);
        return Math.Max(wanted, ExperienceHeight + half);
    }
}
