using System.Globalization;
using System.Numerics;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Animations for interface elements. Each ends when its element is destroyed.</summary>
public static class TweenExtensions
{
    public static Tween ScaleTo(this UIObject thing, float scale, float duration) =>
        Tween.To(() => thing.Scale, value => thing.Scale = value, scale, duration).Of(thing);

    /// <summary>Moves an element to a position relative to its anchor.</summary>
    public static Tween MoveTo(this UIObject thing, Vector2 position, float duration) =>
        Tween.To(() => thing.Position, value => thing.Position = value, position, duration).Of(thing);

    /// <summary>Moves an element to a position on the screen.</summary>
    public static Tween MoveToScreen(this UIObject thing, Vector2 position, float duration) =>
        Tween.To(() => thing.Rect.ScreenPosition, value => thing.Rect.ScreenPosition = value, position, duration).Of(thing);

    /// <summary>Rotates an element to an angle in degrees, counter-clockwise. An angle above 360 gives full turns.</summary>
    public static Tween TurnTo(this UIObject thing, float angle, float duration) =>
        Tween.To(() => Maths.WrapAngle(thing.Angle), value => thing.Angle = value, angle, duration).Of(thing);

    public static Tween FadeTo(this CanvasGroup group, float alpha, float duration) =>
        Tween.To(() => group.Alpha, value => group.Alpha = value, alpha, duration).Of(group);

    public static Tween FadeTo(this Graphic graphic, float alpha, float duration) =>
        Tween.To(() => graphic.Alpha, value => graphic.Alpha = value, alpha, duration).Of(graphic);

    public static Tween ColorTo(this Graphic graphic, Color color, float duration) =>
        Tween.To(() => graphic.Color, value => graphic.Color = value, color, duration).Of(graphic);

    /// <summary>Lets a label count from the number it shows to another one.</summary>
    public static Tween DOCounter(this Label label, int endValue, float duration) =>
        label.DOCounter(int.TryParse(label.Text, CultureInfo.InvariantCulture, out int shown) ? shown : 0, endValue, duration);

    public static Tween DOCounter(this Label label, int fromValue, int endValue, float duration) =>
        Count(label, fromValue, endValue, duration, static value => value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Lets a label count, with large numbers in short form such as 12.3K.</summary>
    /// <param name="mask">The text around the number, with {0} in its place.</param>
    public static Tween DOCounterScore(this Label label, int fromValue, int endValue, float duration, string mask = "{0}") =>
        Count(label, fromValue, endValue, duration, value => string.Format(mask, TextTools.ConvertToScores(value)));

    /// <summary>Moves an element by as much as the other one moves during this time.</summary>
    public static Tween DOFollow(this UIObject target, UIObject aim, float duration)
    {
        Vector2 start = target.Rect.ScreenPosition, from = aim.Rect.ScreenPosition;
        return Tween.Value(0, 1, duration, _ => target.Rect.ScreenPosition = start + aim.Rect.ScreenPosition - from).Of(target);
    }

    /// <summary>Moves an element to another one, which may be moving too.</summary>
    public static Tween DOMoveFollow(this UIObject target, UIObject aim, float duration)
    {
        Vector2 start = target.Rect.ScreenPosition;
        return Tween.Value(0, 1, duration,
            t => target.Rect.ScreenPosition = Vector2.Lerp(start, aim.Rect.ScreenPosition, Maths.Clamp01(t))).Of(target);
    }

    private static Tween Count(Label label, int from, int to, float duration, Func<int, string> write)
    {
        int? shown = null;
        return Tween.Value(0, 1, duration, t =>
        {
            // In double precision; otherwise the last digits of large numbers would be wrong.
            int value = from + (int)Math.Round(((double)to - from) * t);
            if (shown == value)
                return;
            shown = value;
            label.Text = write(value);
        }).Of(label);
    }
}
