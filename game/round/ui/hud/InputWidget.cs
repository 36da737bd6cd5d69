using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Draws the stick that the finger holds. The input itself knows nothing of it.</summary>
public sealed class InputWidget : Component
{
    /// <summary>The finger must not hide it.</summary>
    private const float AboveFinger = 0.065f * Screen.Height;

    /// <summary>It often lies over the kart.</summary>
    private const float Opacity = 0.7f;

    [FromContext] private readonly InputModule _inputModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    private UIObject _containerInput = null!;
    private UIObject _transformInputTouch = null!;
    private UIObject _transformInputUnderlay = null!;

    public void Build()
    {
        _transformInputTouch = new Picture(Art.Surface("stick-knob"));
        _transformInputUnderlay = new Picture(Art.Surface("stick"));
        _containerInput = new UIObject("stick") { Anchor = Anchor.Fill, IsActive = false, Content = { _transformInputUnderlay, _transformInputTouch } };
        _containerInput.Add<CanvasGroup>().Alpha = Opacity;
        this.Content.Add(_containerInput);
    }

    public void Setup(IClientContext context) => context.Fill(this);

    protected override void OnUpdated()
    {
        // In a pause fingers press buttons, and a wreck cannot be steered.
        _containerInput.IsActive = Time.Scale > 0 && _liveModule.IsAlive && _inputModule is { InputType: InputType.Joystick, IsPressed: true };
        if (!_containerInput.IsActive)
            return;
        Place(_transformInputTouch, _inputModule.LastPosition);
        Place(_transformInputUnderlay, _inputModule.InitPosition);
    }

    private static void Place(UIObject thing, Vector2 touch) => thing.Rect.ScreenPosition = touch + new Vector2(0, AboveFinger);
}
