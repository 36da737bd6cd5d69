/*
 * Works out a coin bonus, counts it up in step with the wheel's light and finally pays it into the
 * score. Setup comes first, then Calculate once the winners are drawn, because the step total
 * depends on them. Play starts the count, Skip or the last step ends it, and Commit pays.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Coins that are given in addition to the abilities. The number counts up while the light runs.</summary>
public sealed class RoundLotteryBonusGold : UIObject
{
    private readonly Restartable _cts = new();
    private readonly Counter _labelAmount = new("coin", "0", width: 470, height: 150);
    private readonly Row _container;
    private LotteryAnimation _animation = null!;
    private ScoreModule _scoreModule = null!;
    private int _iteration;
    private int _cycles;
    private int _amount;

    public RoundLotteryBonusGold() : base("bonus")
    {
        _labelAmount.Label.Color = Theme.Record;
        _container = new Row
        {
            Spacing = 60, Content = { new Caption("[round_lottery_window_bonus]", Letters.CardTitle with { Size = 86 }), _labelAmount },
        };
        Content.Add(_container);
    }

    public void Setup(ScoreModule scoreModule, LotteryAnimation animation)
    {
        (_scoreModule, _animation) = (scoreModule, animation);
        // Takes the animation's only iteration callback, replacing one set before.
        animation.CallbackIteration = Step;
    }

    /// <summary>Calculates the coins: an amount for each ability that was won, rounded to tens.</summary>
    public void Calculate(int rewardsCount, CommonConfig.LotteryConfig config)
    {
        // The upper bound is exclusive, hence the + 1. Integer division rounds down to tens: 57
        // coins and 3 rewards give 3 * 5 * 10 = 150.
        int coins = _scoreModule.GetCoinsWithCompletedLevelsProfit(Chance.Range(config.BonusCoinsMin, config.BonusCoinsMax + 1));
        (_iteration, _cycles, _amount) = (0, _animation.GetTotalCycles(), rewardsCount * (coins / 10) * 10);
    }

    public void Reset()
    {
        _cts.Cancel();
        (_iteration, _cycles, _amount) = (0, 0, 0);
        _labelAmount.Text = "0";
        _container.Scale = 1;
    }

    public void Play()
    {
        // The endless pulse also marks the count as running; with no bonus it never starts, and
        // Step and Skip do nothing.
        if (_amount > 0)
            _container.ScaleTo(1.1f, 0.15f).Ease(Ease.InOutSine).Loops(-1, yoyo: true).Real().ToTask(_cts.Restart()).Forget();
    }

    /// <summary>Shows the full amount at once.</summary>
    public void Skip()
    {
        if (!_cts.IsRunning)
            return;
        _cts.Cancel();
        _container.ScaleTo(1, 0.1f).Real();
        _labelAmount.Text = $"{_amount}";
    }

    public void Commit()
    {
        _scoreModule.AddCoins(_amount);
        // Cleared so that a second call adds nothing.
        _amount = 0;
    }

    private void Step()
    {
        if (!_cts.IsRunning)
            return;
        // Catches a total of zero too, so the division below never sees it. With 150 coins and 300
        // steps, step 101 shows 50.
        if (++_iteration >= _cycles)
            Skip();
        else
            _labelAmount.Text = $"{(int)((float)_amount / _cycles * _iteration)}";
    }
}
