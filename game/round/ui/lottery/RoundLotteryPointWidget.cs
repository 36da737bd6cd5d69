using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Ability;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>A slot of the wheel of fortune. It fades after the light has passed it; a winning slot stays lit.</summary>
public sealed class RoundLotteryPointWidget : UIObject
{
    private const float Side = 248;
    private const float Lit = 1.1f;
    private const string Steel = "lottery-idle", Gold = "lottery-coins";

    /// <summary>The colours for coins, from the smallest amount to the largest, in the order of the equipment's grades.</summary>
    private static readonly string[] CoinPaints = [Steel, "lottery-passive", "lottery-weapon", "lottery-evolve", Gold];

    private readonly Restartable _cts = new();
    private readonly Picture _imageIcon = new((Sprite?)null, Side * 0.74f);
    private readonly Surface _imageSelection = new("lottery-light") { Inset = new Edges(-20) };
    private readonly Surface _background = new(Steel);
    private readonly UIObject _container;
    private string _rest = Steel, _victory = Gold;
    private bool _isVictory;

    public RoundLotteryPointWidget() : base("slot")
    {
        Size = new(Side);
        _container = new UIObject("body") { Anchor = Anchor.Fill, Content = { _background, _imageIcon } };
        Content.Add([_container, _imageSelection]);
        _imageSelection.Image.Alpha = 0;
    }

    public AbilityId AbilityId { get; private set; }

    public Sprite? Icon => _imageIcon.Sprite;

    public void SetupAsAbility(AbilityId id, AbilityModule abilities)
    {
        (AbilityId, _rest) = (id, Steel);
        _imageIcon.Sprite = AbilitiesRegistry.GetIcon(id);
        _victory = abilities.GetChainIndex(id) > 0 ? "lottery-evolve"
            : AbilitiesConstConfigs.IsPassiveAbility(id) ? "lottery-passive"
            : "lottery-weapon";
    }

    public void SetupAsCoins(int grade)
    {
        (AbilityId, _rest, _victory) = (AbilityId.Undefined, CoinPaints[Math.Clamp(grade, 0, CoinPaints.Length - 1)], Gold);
        _imageIcon.Sprite = Art.Coins(grade);
    }

    public void Reset()
    {
        _cts.Cancel();
        _isVictory = false;
        _imageSelection.Image.Alpha = 0;
        _imageSelection.Scale = _container.Scale = 1;
        _background.Image.Sprite = Art.Surface(_rest);
    }

    public void Hide()
    {
        Reset();
        _container.Scale = 0;
    }

    public void Show(float delay) => _container.ScaleTo(1, 0.2f).Ease(Ease.OutBack).Delay(delay).Real().ToTask(_cts.Restart()).Forget();

    /// <summary>Switches the light off, except on winning slots.</summary>
    public void Darken()
    {
        if (!_isVictory)
            Reset();
    }

    /// <summary>Lights the slot up and lets it fade.</summary>
    public void PlayIdle()
    {
        if (!_isVictory)
            Pass(Light()).Forget();
    }

    public void PlayWarm()
    {
        if (!_isVictory)
            Swell(Light()).Forget();
    }

    public async Task PlayVictory(bool isLast)
    {
        Reset();
        CancellationToken token = _cts.Restart();
        _background.Image.Sprite = Art.Surface(_victory);
        _isVictory = true;
        _imageSelection.Image.Alpha = 1;
        AudioEvent.Play(AudioType.RoundLotteryResult);
        if (isLast)
            new AudioStopEvent(AudioType.RoundLotteryRun).Launch();
        await _container.ScaleTo(1.3f, 0.15f).Ease(Ease.OutSine).Real().ToTask(token);
        await _container.ScaleTo(1, 0.3f).Ease(Ease.InSine).Real().ToTask(token);
    }

    /// <summary>A copy of the slot's picture, which flies to the card of the reward.</summary>
    public UIObject DuplicateObject(UIObject parent) => _container.CopyPicture(parent);

    private CancellationToken Light()
    {
        Reset();
        _imageSelection.Image.Alpha = 1;
        return _cts.Restart();
    }

    private Task Swell(CancellationToken token) => _imageSelection.ScaleTo(Lit, 0.075f).Ease(Ease.InSine).Real().ToTask(token);

    private async Task Pass(CancellationToken token)
    {
        await Swell(token);
        _imageSelection.ScaleTo(1, 0.4f).Ease(Ease.InSine).Real().ToTask(token).Forget();
        // Fades quickly at first, because the light comes round again before the fading ends.
        await _imageSelection.Image.FadeTo(0, 0.4f).Ease(Ease.OutCubic).Real().ToTask(token);
    }
}
