/*
 * Holds one prize, hands it out and reveals it on a card. After Setup, SetAbility or SetCoins
 * stores the prize, Grant pays it and fills the still invisible card, and Show plays the flight
 * and opens the card. Reset hides the card again for the next round.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A card with a prize of the wheel of fortune. The picture of the winning slot flies to it, then the card opens.</summary>
public sealed class RoundLotteryRewardWidget : UIObject
{
    private const float CardWidth = 1302;
    private const float CardHeight = 411;

    /// <summary>The colours for coins, the same as on the wheel.</summary>
    private static readonly Cap[] CoinPaints = [Cap.Steel, Cap.Green, Cap.Blue, Cap.Violet, Cap.Yellow];

    private readonly UIObject _container;
    private readonly Surface _cap = new("cap-l-blue") { Inset = new Edges(9) };
    private readonly AbilityCardContent _face = new(359, 338, 74, 136);
    private AbilityModule _ability = null!;
    private ScoreModule _score = null!;
    private LocalizationModule _localization = null!;
    private AbilityId _abilityId;
    private int _coins;
    private int _coinsGrade;

    public RoundLotteryRewardWidget() : base("reward")
    {
        Size = new(CardWidth, CardHeight);
        // Only this inner body is scaled to zero; the outer object keeps its size, so the flying
        // picture has a proper centre to aim at.
        _container = new UIObject("card")
        {
            Anchor = Anchor.Fill, Scale = 0, Content = { new Surface("round", 60) { Color = Theme.Ink }, _cap, _face },
        };
        Content.Add(_container);
    }

    /// <summary>The slot that has won this prize.</summary>
    public RoundLotteryPointWidget Slot { get; private set; } = null!;

    public void Setup(AbilityModule ability, ScoreModule score, LocalizationModule localization) =>
        (_ability, _score, _localization) = (ability, score, localization);

    public void SetAbility(RoundLotteryPointWidget slot) => (Slot, _abilityId) = (slot, slot.AbilityId);

    public void SetCoins(RoundLotteryPointWidget slot, int grade, int coins)
    {
        Slot = slot;
        // Marks the prize as coins, which is how Grant tells the two kinds apart.
        _abilityId = AbilityId.Undefined;
        _coinsGrade = grade;
        _coins = coins;
    }

    public void Reset()
    {
        // A tween still running would scale the card up again after the reset.
        Tween.KillAll(_container);
        _container.Scale = 0;
    }

    /// <summary>Gives the prize to the player, before any animation begins.</summary>
    public void Grant()
    {
        // Both branches pay and fill the card in one go, so call this once per prize: a second
        // call would pay the coins again.
        if (_abilityId != AbilityId.Undefined)
            ShowAbility(_ability.AppendAbility(_abilityId));
        else
            ShowCoins(_score.GetCoinsWithCompletedLevelsProfit(_coins));
    }

    /// <param name="icon">A copy of the slot's picture.</param>
    public async Task Show(UIObject icon, CancellationToken token)
    {
        // Not awaited: its 0.3 s run beside the 0.2 s flight and the 0.1 s pause, so the growth is
        // over about when the shrinking begins.
        icon.ScaleTo(1.3f, 0.3f).Ease(Ease.InSine).Real();
        await icon.MoveToScreen(Rect.ScreenCenter, 0.2f).Ease(Ease.InSine).Real().ToTask(token);
        AudioEvent.Play(AudioType.RoundLotteryReward);
        await Wait.RealSeconds(0.1f, token);
        await icon.ScaleTo(0, 0.1f).Ease(Ease.InSine).Real().ToTask(token);
        await _container.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Real().ToTask(token);
    }

    private void ShowAbility(int level)
    {
        Paint(AbilityCardContent.PaintOf(_ability, _abilityId));
        string name = _localization.Translate(AbilityCardContent.KeyOf(_abilityId));
        _face.ShowAbility(_ability, _abilityId, level, level, name, isFading: false);
    }

    private void ShowCoins(int amount)
    {
        // The amount already includes the profit for completed levels, so the score and the card's
        // description get the same figure.
        _score.AddCoins(amount);
        // Grades outside the palette take the nearest end: 7 gives yellow, -1 gives steel. The
        // text keys below use the grade unclamped, so each grade in use needs its own texts.
        Paint(CoinPaints[Math.Clamp(_coinsGrade, 0, CoinPaints.Length - 1)]);
        _face.HasStars = false;
        // Read from the slot, so SetCoins must have run before.
        _face.Icon = Slot.Icon;
        _face.Title = _localization.Translate($"[round_lottery_coins_grade_{_coinsGrade}_title]");
        _face.Description = _localization.Translate($"[round_lottery_coins_grade_{_coinsGrade}_description]", amount);
    }

    private void Paint(Cap paint) => _cap.Image.Sprite = Art.Surface(paint.Surface("l"));
}
