using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Draws where the kart steers, and how hard. Hidden unless switched on.</summary>
public sealed class KartDebug : Component
{
    private const float LabelHeight = 7;

    private Label? _steering;

    public Transform Aim { get; set; } = null!;

    public Transform Line { get; set; } = null!;

    public void UpdateInputTargetAim(Vector3 position) => Show(Aim, position);

    public void UpdateInputTargetLine(Vector3 position) => Show(Line, position);

    /// <param name="factor">The part of its full steering that the kart has at its present speed, 0 to 1.</param>
    /// <param name="angle">Degrees still to turn.</param>
    /// <param name="lerp">The part of that angle that the kart turns in this frame.</param>
    public void ShowSteering(float factor, float angle, float lerp)
    {
        _steering ??= new UIObject("debug_steering", Canvas.Make("canvas_debug")).Add<Label>(label =>
            (label.Size, label.Color) = (44, RideColors.Debug));
        _steering.Text = $"steering: | f = {factor:F2} | a = {angle:F2} | lerp = {lerp:F2}";
        Vector3 place = WorldCamera.Current!.WorldToScreen(Transform.Position + Maths.Up * LabelHeight);
        _steering.Rect.ScreenPosition = new Vector2(place.X, place.Y);
    }

    protected override void OnCreated() => Aim.Object.IsActive = Line.Object.IsActive = false;

    private static void Show(Transform marker, Vector3 position)
    {
        marker.Position = position;
        marker.Object.IsActive = true;
    }
}
