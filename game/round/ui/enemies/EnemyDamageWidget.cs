using System.Numerics;
using Core.Util;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>
/// What a hit has done, over the place where it happened, and what others have done there just after. The best of them gives
/// the colour.
/// </summary>
public sealed class EnemyDamageWidget : Component
{
    /// <summary>Seconds of the ride.</summary>
    private const float ShowTime = 1;

    private const float PopTime = 0.1f;
    private const float PopScale = 1.5f;
    private const float FadeFrom = 0.25f;
    private const float FadeTo = 0.7f;

    /// <summary>Seconds in which a number still grows.</summary>
    private const float SumTime = 0.5f;

    /// <summary>Units of the screen around a number in which others would only be noise.</summary>
    private static readonly Vector2 SumReach = new(190, 130);

    /// <summary>Metres up to which it is as large as can be. Further away it shrinks, or numbers would hide the road.</summary>
    private const float NearDistance = 22;
    private const float Smallest = 0.42f;

    // In parts of the target's full health.
    private const float HeavyHit = 1.26f;
    private const float ExtremeHit = 2.5f;

    // Units of the screen that a number takes.
    private const float RowHeight = 58;
    private const float DigitWidth = 38;

    private Vector3 _worldPosition;
    private float _lift;
    private float _size;
    private Color _color;
    private float _timer;
    private float _age;
    private int _damage;
    private float _heat;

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
        (_timer, _age, _damage, _heat, _lift, IsOver) = (0, 0, 0, 0, 0, false);
        Add(realDamage, enemyMaxHealth);
        Follow();
    }

    /// <summary>Takes in a hit that came near it in time and place.</summary>
    public bool TryAdd(int realDamage, int enemyMaxHealth, Vector3 worldPosition)
    {
        if (IsOver || _age >= SumTime || WorldCamera.Current?.WorldToScreen(worldPosition) is not { Z: > 0 } place)
            return false;
        Vector2 way = Vector2.Abs(new Vector2(place.X, place.Y) - this.Rect.ScreenPosition) / _size;
        if (way.X > SumReach.X || way.Y > SumReach.Y)
            return false;
        Add(realDamage, enemyMaxHealth);
        return true;
    }

    /// <summary>Fast guns hit one place again and again: the newest number climbs over those that stand there.</summary>
    public void ClimbOver(List<EnemyDamageWidget> others)
    {
        const int maxRows = 4;
        for (int i = 0; i < maxRows && IsCovering(others); i++)
        {
            _lift += RowHeight * _size;
            Follow();
        }
    }

    protected override void OnLateUpdated()
    {
        _timer += Time.Delta;
        _age += Time.Delta;
        Follow();
    }

    private void Add(int realDamage, int enemyMaxHealth)
    {
        _damage += realDamage;
        float heat = (float)realDamage / enemyMaxHealth;
        if (heat >= _heat)
            (_heat, _color) = (heat, GetColor(realDamage, enemyMaxHealth));
        Label.Text = _damage.ToText();
        // A small start tells that it has grown.
        _timer = Math.Min(_timer, PopTime / 2);
    }

    private bool IsCovering(List<EnemyDamageWidget> others)
    {
        Vector2 place = this.Rect.ScreenPosition;
        foreach (EnemyDamageWidget other in others)
        {
            Vector2 way = Vector2.Abs(other.Rect.ScreenPosition - place);
            if (way.Y < RowHeight * _size * 0.9f && way.X < DigitWidth * _size * (Label.Text.Length + other.Label.Text.Length) / 2)
                return true;
        }
        return false;
    }

    private void Follow()
    {
        Vector3 place = WorldCamera.Current?.WorldToScreen(_worldPosition) ?? default;
        IsOver |= place.Z <= 0 || _timer >= ShowTime;
        this.Rect.ScreenPosition = new Vector2(place.X, place.Y + _lift);
        _size = Math.Clamp(NearDistance / Math.Max(1, place.Z), Smallest, 1);
        float scale = _size * Maths.Lerp(PopScale, 1, _timer / PopTime);
        this.Rect.LocalScale = new Vector3(scale, scale, 1);
        Label.Color = _color.WithAlpha(1 - Maths.InverseLerp(FadeFrom, FadeTo, _timer));
    }
}
