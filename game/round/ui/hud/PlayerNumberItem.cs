using System.Numerics;
using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>A number that swells, shrinks back and fades while it flies off.</summary>
public sealed class PlayerNumberItem : Component
{
    private const float Swollen = 1.4f;

    public Label Label { get; set; } = null!;

    public void Set(int value) => Label.Text = $"{value}";

    /// <param name="t">0 to 1 of its life.</param>
    public void Show(float t, Vector2 from, Vector2 to, Color colorA, Color colorB)
    {
        float life = Ease.InSine.Apply(t);
        float scale = life < 0.2f ? Maths.Lerp(1, Swollen, life / 0.2f) : Maths.Lerp(Swollen, 1, Math.Min(1, (life - 0.2f) / 0.6f));
        this.Rect.LocalScale = new Vector3(scale, scale, 1);
        this.Rect.ScreenPosition = Vector2.Lerp(from, to, Ease.OutQuad.Apply(t));
        Label.Color = Color.Lerp(colorA, colorB, t).WithAlpha(Math.Min(1, (1 - life) / 0.2f));
    }
}
