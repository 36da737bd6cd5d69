/*
 * Draws its text as a UI label on a canvas shared by all instances, and moves it each late update
 * to the screen position of its own transform. The label is a separate object, so it is hidden and
 * destroyed here by hand.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>A text at a place in the world, for developers. It looks smaller the further away it is.</summary>
public sealed class WorldLabel : Component
{
    private const float Reach = 160, FullSizeDistance = 70;

    private static UIObject? _layer;

    private Label _label = null!;

    public string Text
    {
        get => _label.Text;
        set => _label.Text = value;
    }

    public float Size { get; set; } = 44;

    protected override void OnCreated()
    {
        if (!_layer.Exists())
            _layer = Canvas.Make("canvas_labels");
        // Size is read only here; a later change has no effect.
        _label = new UIObject(Name, _layer).Add<Label>(label => (label.Size, label.Color) = (Size, RideColors.Debug));
    }

    protected override void OnLateUpdated()
    {
        // Without a camera the depth is 0, which hides the label.
        Vector3 place = WorldCamera.Current?.WorldToScreen(Transform.Position) ?? default;
        _label.Object.IsActive = place.Z > 0 && place.Z < Reach;
        _label.Rect.ScreenPosition = new Vector2(place.X, place.Y);
        // Full size up to 70, half at 140.
        _label.Rect.LocalScale = new Vector3(Math.Min(1, FullSizeDistance / Math.Max(place.Z, 1)));
    }

    protected override void OnDisabled() => _label.Object.IsActive = false;

    protected override void OnDestroyed()
    {
        if (_label.Object.Exists())
            _label.Object.Destroy();
    }
}
