using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>The edges of the screen throb red while the kart is about to fall apart.</summary>
public sealed class DangerWidget : Component
{
    /// <summary>Shares of full health: where it begins, and where it is strongest.</summary>
    private const float Begin = 0.3f, Worst = 0.08f;
    private const float Throb = 7, Strength = 0.75f, FadeSpeed = 3;

    [FromContext] private readonly HeroModule _heroModule = null!;
    private Image _image = null!;
    private float _danger;
    private float _phase;

    public void Setup(IClientContext context) => context.Fill(this);

    protected override void OnCreated()
    {
        _image = this.Get<Image>()!;
        _image.Color = Theme.TooDear.WithAlpha(0);
    }

    protected override void OnLateUpdated()
    {
        KartHero hero = _heroModule.Kart.Hero;
        float share = hero.HealthMax > 0 ? (float)hero.Health / hero.HealthMax : 1;
        float danger = share is <= 0 or >= Begin ? 0 : Maths.LerpFree(0.5f, 1, Math.Min(1, (Begin - share) / (Begin - Worst)));
        _danger = Maths.MoveTowards(_danger, danger, FadeSpeed * Time.Delta);
        _phase = (_phase + Throb * Time.Delta) % MathF.Tau;
        _image.Color = Theme.TooDear.WithAlpha(_danger * Strength * (0.7f + 0.3f * MathF.Sin(_phase)));
    }
}
