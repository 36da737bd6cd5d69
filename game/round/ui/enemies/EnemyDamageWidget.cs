using System.Numerics;
using Core.Util;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>
/// A number with the damage of a hit, shown where it happened. Further hits close by are added to it for a short time. Its colour
/// shows the strongest of them.
/// </summary>
public sealed class EnemyDamageWidget : Component
{
    /// <summary>Seconds for which the number is visible; they don't pass in pauses.</summary>
    private const float ShowTime = 1;

    private const float PopTime = 0.1f;
    private const float PopScale = 1.5f;

    /// <summary>When the number shrinks away. Fading it would let the dark outline shine through and make it brown.</summary>
    private const float ShrinkFrom = 0.4f, ShrinkTo = 0.62f;

    /// <summary>Seconds for which further hits are added to the number.</summary>
    private const float SumTime = 0.5f;

    /// <summary>Hits within this distance, in screen units, are added to the number instead of getting one of their own.</summary>
    private static readonly Vector2 SumReach = new(190, 130);

    /// <summary>Metres up to which the number has its full size. Further away it is smaller, so that it doesn't hide the road.</summary>
    private const float NearDistance = 22;
    private const float Smallest = 0.42f;

    // The strength of a hit as a part of the target's full health; from these on the number has another colour.
    private const float HeavyHit = 1.26f;
    private const float ExtremeHit = 2.5f;

    // The height of a number and the width of a digit, in screen units.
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

    /// <summary>Whether the number can be removed: its time is over, or it is behind the camera.</summary>
    public bool IsOver { get; private set; }

    public static Color GetColor(int realDamage, int enemyMaxHealth) => ((float)realDamage / enemyMaxHealth) switch
    {
        > ExtremeHit => Letters.ExtremeHit.Color,
        >= HeavyHit => Letters.HeavyHit.Color,
        _ => Letters.Hit.Color,
    };

    public void Show(int realDamage, int enemyMaxHealth, Vector3 worldPosition)
    {
        // A random offset, so that several numbers of the same moment don't cover each other.
        _worldPosition = worldPosition + new Vector3(Chance.Show.Range(-1f, 1f), Chance.Show.Range(-1f, 1f), Chance.Show.Range(-1f, 1f));
        _timer = 0;
        _age = 0;
        _damage = 0;
        _heat = 0;
        _lift = 0;
        IsOver = false;
        Add(realDamage, enemyMaxHealth);
        Follow();
    }

    /// <summary>Adds a hit to this number if it happened close by and soon enough.</summary>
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

    /// <summary>Moves the number above others in the same place, because fast guns hit the same enemy again and again.</summary>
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
        // Plays half of the opening animation again, to show that the number has grown.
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
        float left = 1 - Maths.InverseLerp(ShrinkFrom, ShrinkTo, _timer);
        float scale = _size * Maths.Lerp(PopScale, 1, _timer / PopTime) * left;
        this.Rect.LocalScale = new Vector3(scale, scale, 1);
        Label.Color = _color;
    }
}
