/*
 * Runs one pooled number from launch to return. Fly resets the state and draws the first frame,
 * OnUpdated advances the age, and Show turns the elapsed share of the life into size, place and
 * colour. Add can raise the sum in mid-flight without restarting the motion.
 */
using System.Numerics;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>A number that grows, shrinks back, and fades while it flies away.</summary>
public sealed class PlayerNumberItem : Component
{
    private const float Swollen = 1.4f;

    private IPool? _pool;
    private (Vector2 From, Vector2 To) _way;
    private (Color From, Color To) _color;
    private float _life;
    private int _value;

    public Label Label { get; set; } = null!;

    /// <summary>Seconds since the number appeared, without pauses.</summary>
    public float Age { get; private set; }

    /// <param name="life">Seconds until it disappears, without pauses.</param>
    public void Fly(IPool pool, int value, float life, (Vector2 From, Vector2 To) way, (Color From, Color To) color)
    {
        _pool = pool;
        _life = life;
        _way = way;
        _color = color;
        // The item is reused from the pool, so the old sum must go before Add.
        _value = 0;
        Age = 0;
        Add(value);
        Show(0);
    }

    public void Add(int value)
    {
        _value += value;
        Label.Text = _value.ToText();
    }

    protected override void OnUpdated()
    {
        Age += Time.Delta;
        if (Age >= _life)
            _pool?.Release(Object);
        else
            Show(Age / _life);
    }

    private void Show(float t)
    {
        // The eased share grows slowly at first: with a life of 1 s, the size peaks after about
        // 0.41 s, and shrinking ends and fading starts at about 0.87 s.
        float life = Ease.InSine.Apply(t);
        float scale = life < 0.2f ? Maths.Lerp(1, Swollen, life / 0.2f) : Maths.Lerp(Swollen, 1, Math.Min(1, (life - 0.2f) / 0.6f));
        this.Rect.LocalScale = new Vector3(scale, scale, 1);
        this.Rect.ScreenPosition = Vector2.Lerp(_way.From, _way.To, Ease.OutQuad.Apply(t));
        Label.Color = Color.Lerp(_color.From, _color.To, t).WithAlpha(Math.Min(1, (1 - life) / 0.2f));
    }
}
