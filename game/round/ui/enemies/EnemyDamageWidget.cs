using System.Numerics;
using Core.Util;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>What a hit has done, over the place where it happened. The better the hit, the hotter its colour.</summary>
public sealed class EnemyDamageWidget : Component
{
    /// <summary>Seconds of the ride.</summary>
    private const float ShowTime = 1;

    private const float PopTime = 0.1f;
    private const float PopScale = 1.5f;
    private const float FadeFrom = 0.5f;

    // In parts of the target's full health.
    private const float HeavyHit = 1.26f;
    private const float ExtremeHit = 2.5f;

    private Vector3 _worldPosition;
    private Color _color;
    private float _timer;

    public Label Label { get; set; } = null!;

    /// <summary>Its time is up, or it lies behind the camera.</summary>
    public bool IsOver { get; private set; }

    public static Color GetColor(int realDamage, int enemyMaxHealth) => ((float)realDamage / enemyMaxHealth) switch
    {
        > ExtremeHit => Letters.ExtremeHit.Color,
        >= HeavyHit => Letters.HeavyHit.Color,
        _ => Letters.Hit.Color,
    };

    public void Show(int realDamage, int enemyMaxHealth, Vector3 worldPosition)
    {
        // Several hits at once stand side by side.
        _worldPosition = worldPosition + new Vector3(Chance.Show.Range(-1f, 1f), Chance.Show.Range(-1f, 1f), Chance.Show.Range(-1f, 1f));
        _color = GetColor(realDamage, enemyMaxHealth);
        (_timer, IsOver) = (0, false);
        Label.Text = realDamage.ToText();
        Follow();
    }

    protected override void OnLateUpdated()
    {
        _timer += Time.Delta;
        Follow();
    }

    private void Follow()
    {
        Vector3 place = WorldCamera.Current?.WorldToScreen(_worldPosition) ?? default;
        IsOver |= place.Z <= 0 || _timer >= ShowTime;
        this.Rect.ScreenPosition = new Vector2(place.X, place.Y);
        float scale = Maths.Lerp(PopScale, 1, _timer / PopTime);
        this.Rect.LocalScale = new Vector3(scale, scale, 1);
        Label.Color = _color.WithAlpha(1 - Maths.InverseLerp(FadeFrom, ShowTime, _timer));
    }
}
