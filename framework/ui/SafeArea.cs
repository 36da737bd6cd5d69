using System.Numerics;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Keeps its object away from notches and round corners of the screen.</summary>
public sealed class SafeArea : Component
{
    protected override void OnCreated()
    {
        var screen = new Vector2(Screen.Width, Screen.Height);
        (float x, float y, float width, float height) = Screen.SafeArea;
        this.Rect.AnchorMin = new Vector2(x, y) / screen;
        this.Rect.AnchorMax = new Vector2(x + width, y + height) / screen;
    }
}
