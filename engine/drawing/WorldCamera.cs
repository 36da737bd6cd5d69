using System.Numerics;

namespace Engine.Drawing;

/// <summary>A camera as a component. While it is active, it fills the screen behind the interface.</summary>
public sealed class WorldCamera : Component
{
    private static readonly List<WorldCamera> Open = [];
    private static readonly HashSet<object> Covers = [];

    private readonly Action _draw;

    public WorldCamera() => _draw = Draw;

    /// <summary>The active camera; null if there is none.</summary>
    public static WorldCamera? Current => Open.Count > 0 ? Open[^1] : null;

    /// <summary>
    /// Whether a loading screen covers everything. The world is then drawn very small, only to load everything onto the graphics
    /// card.
    /// </summary>
    public static bool IsCovered => Covers.Count > 0;

    /// <summary>The world that it shows, with its light and quality.</summary>
    public World3D World { get; } = new();

    /// <summary>The vertical angle in degrees.</summary>
    public float FieldOfView { get; set; } = 54;

    public ViewCamera View => new(Transform.Position, Transform.Rotation, FieldOfView);

    /// <summary>
    /// Converts a point of the world to the screen: x and y in screen units. z is the distance ahead, negative behind the camera.
    /// </summary>
    public Vector3 WorldToScreen(Vector3 point) => View.WorldToViewport(point) * new Vector3(Screen.Width, Screen.Height, 1);

    /// <summary>Reports that something covers the screen, or no longer does. Several covers can overlap.</summary>
    public static void SetCovered(object by, bool isCovered)
    {
        if (isCovered)
            Covers.Add(by);
        else
            Covers.Remove(by);
    }

    protected internal override void OnEnabled()
    {
        Open.Add(this);
        GameWindow.Layers.Insert(0, _draw);
    }

    protected internal override void OnDisabled()
    {
        Open.Remove(this);
        GameWindow.Layers.Remove(_draw);
    }

    protected internal override void OnDestroyed() => World.Dispose();

    private void Draw()
    {
        World.Begin(View);
        World.SubmitVisuals();
        var (x, y, width, height) = Screen.Viewport;
        int part = IsCovered ? 8 : 1;
        World.Draw(x, Screen.Window.Height - y - height, width / part, height / part);
    }
}
