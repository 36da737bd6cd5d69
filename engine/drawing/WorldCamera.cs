using System.Numerics;

namespace Engine.Drawing;

/// <summary>An eye that is an object of the world: while it is on, what it sees fills the screen behind the interface.</summary>
public sealed class WorldCamera : Component
{
    private static readonly List<WorldCamera> Open = [];
    private static readonly HashSet<object> Covers = [];

    private readonly Action _draw;

    public WorldCamera() => _draw = Draw;

    /// <summary>The one the player looks through; none while nothing is shown of the world.</summary>
    public static WorldCamera? Current => Open.Count > 0 ? Open[^1] : null;

    /// <summary>
    /// Something covers the whole screen while scenes are loaded. The world is still drawn, but very small: when it is revealed,
    /// all it needs has reached the graphics card.
    /// </summary>
    public static bool IsCovered => Covers.Count > 0;

    /// <summary>Its light, air and quality.</summary>
    public World3D World { get; } = new();

    /// <summary>The upright angle in degrees.</summary>
    public float FieldOfView { get; set; } = 54;

    public ViewCamera View => new(Transform.Position, Transform.Rotation, FieldOfView);

    /// <summary>x and y on the screen; z is the depth, negative for what lies behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point) => View.WorldToViewport(point) * new Vector3(Screen.Width, Screen.Height, 1);

    /// <summary>One cover may take over from another.</summary>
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
