using System.Numerics;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Scrolls a view to one of its elements.</summary>
public static class ScrollViewFocusFunctions
{
    /// <summary>Scrolls at once so that an item is in the middle, or as near to it as possible.</summary>
    public static void FocusOnItem(this ScrollView scrollView, RectTransform item)
    {
        RectTransform content = scrollView.Content, view = scrollView.Viewport ?? scrollView.Rect;
        Vector2 scale = new(content.LocalScale.X, content.LocalScale.Y);
        Vector2 focus = (content.FromScreen(item.ScreenCenter) - content.Box.Min) * scale;
        Vector2 hidden = content.Size * scale - view.Size, position = scrollView.NormalizedPosition;
        if (hidden.X > 0)
            position.X = Maths.Clamp01((focus.X - view.Width / 2) / hidden.X);
        if (hidden.Y > 0)
            position.Y = Maths.Clamp01((focus.Y - view.Height / 2) / hidden.Y);
        scrollView.NormalizedPosition = position;
    }
}
