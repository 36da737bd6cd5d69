/*
 * Fits a picture to the screen at each update by comparing their height-to-width ratios, so it
 * follows a change of screen size.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>Scales a background so that it always covers the whole screen.</summary>
public sealed class LoadingScreenStretch : Component
{
    public Image ImageBackground { get; set; } = null!;

    protected override void OnUpdated()
    {
        if (ImageBackground.Sprite is not { } sprite)
            return;
        float spriteRatio = sprite.Size.Y / sprite.Size.X;
        // The cast avoids integer division. A picture of ratio 0.5 on a screen of 0.6 takes the
        // parent's whole area; on one of 0.45 it keeps the full width and sticks out above and
        // below.
        bool isTall = Screen.Height / (float)Screen.Width >= spriteRatio;
        RectTransform rect = ImageBackground.Rect;
        rect.Pivot = new Vector2(0.5f);
        rect.AnchorMin = new Vector2(0, isTall ? 0 : 0.5f);
        rect.AnchorMax = new Vector2(1, isTall ? 1 : 0.5f);
        rect.AnchoredPosition = Vector2.Zero;
        rect.SizeDelta = new Vector2(0, isTall ? 0 : spriteRatio * Theme.CanvasWidth);
    }
}
