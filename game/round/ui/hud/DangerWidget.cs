using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>
/// Lets the edges of the screen pulse red when the kart has little health left: strongly after a hit, faintly otherwise. Only the
/// edges, because red on the road means danger there.
/// </summary>
public sealed class DangerWidget : Component
{
    /// <summary>The parts of full health at which the warning begins, and at which it is strongest.</summary>
    private const float Begin = 0.3f, Worst = 0.08f;
    private const float Throb = 7, FadeSpeed = 3, Reminder = 0.4f, AlarmTime = 4;

    /// <summary>
    /// How far the red reaches into the screen, in screen units, and how far each edge's strip extends beyond its ends, as a part
    /// of its length, so that the corners look even.
    /// </summary>
    private const float Depth = 130, Reach = 0.25f;

    private static readonly Color Red = Color.Hex("e81e14");

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    private CanvasGroup _group = null!;
    private int _lastHealth;
    private float _alarm;
    private float _danger;
    private float _phase;

    internal void Build(IClientContext context)
    {
        context.Fill(this);
        for (int end = 0; end <= 1; end++)
        {
            var upright = new Anchor(new Vector2(end, -Reach), new Vector2(end, 1 + Reach), new Vector2(0.5f));
            var level = new Anchor(new Vector2(-Reach, end), new Vector2(1 + Reach, end), new Vector2(0.5f));
            ((UIObject)Object).Content.Add([
                new Surface("glow") { Color = Red, Anchor = upright, Width = Depth * 2 },
                new Surface("glow") { Color = Red, Anchor = level, Height = Depth * 2 },
            ]);
        }
        _group = Object.Add<CanvasGroup>(group => group.Alpha = 0);
    }

    protected override void OnLateUpdated()
    {
        KartHero hero = _heroModule.Kart.Hero;
        float share = hero.HealthMax > 0 ? (float)hero.Health / hero.HealthMax : 1;
        _alarm = hero.Health < _lastHealth ? 1 : Maths.MoveTowards(_alarm, Reminder, Time.Delta * (1 - Reminder) / AlarmTime);
        _lastHealth = hero.Health;
        float danger = share is <= 0 or >= Begin || _liveModule.IsCompleted
            ? 0
            : _alarm * Maths.LerpFree(0.4f, 1, Math.Min(1, (Begin - share) / (Begin - Worst)));
        _danger = Maths.MoveTowards(_danger, danger, FadeSpeed * Time.Delta);
        _phase = (_phase + Throb * Time.Delta) % MathF.Tau;
        _group.Alpha = _danger * (0.75f + 0.25f * MathF.Sin(_phase));
    }
}
