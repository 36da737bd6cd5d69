using System.Globalization;
using System.Numerics;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Tweens of what interfaces are made of. Each ends with the thing it moves.</summary>
public static class TweenExtensions
{
    public static Tween ScaleTo(this UIObject thing, float scale, float duration) =>
        Tween.To(() => thing.Scale, value => thing.Scale = value, scale, duration).Of(thing);

    /// <summary>To a place from its anchor.</summary>
    public static Tween MoveTo(this UIObject thing, Vector2 position, float duration) =>
        Tween.To(() => thing.Position, value => thing.Position = value, position, duration).Of(thing);

    /// <summary>To a place of the screen.</summary>
    public static Tween MoveToScreen(this UIObject thing, Vector2 position, float duration) =>
        Tween.To(() => thing.Rect.ScreenPosition, value => thing.Rect.ScreenPosition = value, position, duration).Of(thing);

    /// <summary>To an angle in degrees, counter-clockwise; full turns are made.</summary>
    public static Tween TurnTo(this UIObject thing, float angle, float duration) =>
        Tween.To(() => Maths.WrapAngle(thing.Angle), value => thing.Angle = value, angle, duration).Of(thing);

    public static Tween FadeTo(this CanvasGroup group, float alpha, float duration) =>
        Tween.To(() => group.Alpha, value => group.Alpha = value, alpha, duration).Of(group);

    public static Tween FadeTo(this Graphic graphic, float alpha, float duration) =>
        Tween.To(() => graphic.Alpha, value => graphic.Alpha = value, alpha, duration).Of(graphic);

    public static Tween ColorTo(this Graphic graphic, Color color, float duration) =>
        Tween.To(() => graphic.Color, value => graphic.Color = value, color, duration).Of(graphic);

    /// <summary>Counts from the number the label shows.</summary>
    public static Tween DOCounter(this Label label, int endValue, float duration) =>
        label.DOCounter(int.TryParse(label.Text, CultureInfo.InvariantCulture, out int shown) ? shown : 0, endValue, duration);

    public static Tween DOCounter(this Label label, int fromValue, int endValue, float duration) =>
        Count(label, fromValue, endValue, duration, static value => value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Counts in the short form of large numbers.</summary>
    /// <param name="mask">Where the number stands in a text, as {0}.</param>
    public static Tween DOCounterScore(this Label label, int fromValue, int endValue, float duration, string mask = "{0}") =>
        Count(label, fromValue, endValue, duration, value => string.Format(mask, TextTools.ConvertToScores(value)));

    /// <summary>Copies every move that the aim makes meanwhile.</summary>
    public static Tween DOFollow(this UIObject target, UIObject aim, float duration)
    {
        Vector2 start = target.Rect.ScreenPosition, from = aim.Rect.ScreenPosition;
        return Tween.Value(0, 1, duration, _ => target.Rect.ScreenPosition = start + aim.Rect.ScreenPosition - from).Of(target);
    }

    /// <summary>Homes onto an aim that may move.</summary>
    public static Tween DOMoveFollow(this UIObject target, UIObject aim, float duration)
    {
        Vector2 start = target.Rect.ScreenPosition;
        return Tween.Value(0, 1, duration, t => target.Rect.ScreenPosition = Vector2.Lerp(start, aim.Rect.ScreenPosition, Maths.Clamp01(t))).Of(target);
    }

    private static Tween Count(Label label, int from, int to, float duration, Func<int, string> write)
    {
        int? shown = null;
        return Tween.Value(0, 1, duration, t =>
        {
            // Single precision would miss the last digits of large sums.
            int value = from + (int)Math.Round(((double)to - from) * t);
            if (shown == value)
                return;
            shown = value;
            label.Text = write(value);
        }).Of(label);
    }
}
