using System.Numerics;

namespace Engine;

/// <summary>Tweens of things in the world. Each ends with the thing it moves.</summary>
public static class TransformTweens
{
    public static Tween ScaleTo(this Transform thing, Vector3 scale, float duration) =>
        Tween.To(() => thing.LocalScale, value => thing.LocalScale = value, scale, duration).Of(thing);

    public static Tween ScaleTo(this Transform thing, float scale, float duration) => thing.ScaleTo(new Vector3(scale), duration);
}
