/*
 * Pays coins in two ways: Invoke uses the amount configured for the level, while
 * InvokeCollectables leaves the amount to ScoreModule, by the type of pickup. OnCreated must run
 * before either, since it adds the visuals they play.
 */
using Core.Client.Context;
using Engine.Drawing;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Gives coins: for coin pickups, and when this ability gains a level.</summary>
public sealed class AbilityBonusCoins : AbilityBonusBase
{
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    private AbilityBonusCoinsConfig _config = new();
    private BonusVisual _visual = null!;
    private ParticlesVisual _particle = null!;
    private int _level;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        _config = context.GetAbilityConfigStorage().GetCoinsConfig(level);
        // _level starts at 0 and is stored only after this test, so Setup with levels 0, 1, 1, 2
        // pays at the first 1 and at 2. The new config is already loaded by then.
        if (level >= 1 && level != _level)
            Invoke();
        _level = level;
    }

    public void Invoke()
    {
        _scoreModule.AddCoins(_scoreModule.GetCoinsWithCompletedLevelsProfit(_config.Amount));
        _visual.Play();
    }

    public void InvokeCollectables(CollectableType type)
    {
        _scoreModule.AddCoinsByBonusGrade(type);
        _particle.Restart();
    }

    protected override void OnCreated()
    {
        _visual = Object.Add<BonusVisual>(visual => visual.Look = BonusVisual.Coins);
        _particle = Object.Add<ParticlesVisual>(particle => particle.Effect = KartEffects.Gain);
    }
}
