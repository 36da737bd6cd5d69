/*
 * Shows one reward of a season level and keeps its look in step with SeasonModule. Setup binds the
 * cell to a level and draws it at once; a later soft ReDraw compares the module's answers with the
 * remembered _isClaimed and _isAvailable, and animates only a change from false to true. The claim
 * button merely raises Claimed, so the owner does the claiming and the cell follows at the next
 * ReDraw. Setup must come before ReDraw, which reads _config and the injected module.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Lobby;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>The free or the premium reward of one level.</summary>
public sealed partial class SeasonRewardsCellWidget : UIObject
{
    private readonly Restartable _cts = new();
    private readonly Restartable _celebration = new();
    private readonly bool _isPremium;
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    private ItemWidget? _card;
    private string _shown = "";
    private SeasonItemConfig _config = null!;
    private bool _isClaimed;
    private bool _isAvailable;

    public SeasonRewardsCellWidget(bool isPremium) : base(isPremium ? "premium" : "free")
    {
        _isPremium = isPremium;
        Build();
    }

    public Action? Claimed { get; set; }

    public void Setup(IClientContext context, SeasonItemConfig config)
    {
        // A cell is set up again for other levels, and _config is null only before the first time,
        // so the fields are filled once.
        if (_config == null)
            context.Fill(this);
        _config = config;
        ShowCard(context);
        ReDraw(true);
        if (!_isPremium && config.Index == 0)
            new LobbyTutorialAnchorEvent(_buttonClaim.Rect, LobbyTutorialAnchorType.SeasonsFirstReward).Launch();
    }

    /// <summary>Shows the present state of the reward.</summary>
    /// <param name="isHard">Whether to do so at once; otherwise changes are animated.</param>
    public void ReDraw(bool isHard)
    {
        bool isClaimed = _seasonModule.IsClaimed(_config, _isPremium), isAvailable = _seasonModule.IsAvailable(_config, _isPremium);
        bool canClaim = isAvailable && !isClaimed;
        if (isHard)
        {
            // Unlock and Celebrate may still be running when the cell is reused for another level,
            // so they are cancelled before the values they change are reset.
            _cts.Cancel();
            _celebration.Cancel();
            _container.Scale = 1;
            (_objectLocked.IsActive, _objectLocked.Scale, _objectLocked.Angle) = (!isAvailable, 1, 0);
            (_objectReceived.IsActive, _objectReceived.Scale) = (isClaimed, 1);
        }
        else
        {
            if (isAvailable && !_isAvailable)
                Unlock(_cts.Restart(default)).Forget();
            if (isClaimed && !_isClaimed)
                Stamp();
        }
        (_isClaimed, _isAvailable) = (isClaimed, isAvailable);

        if (canClaim)
            _card?.PlayBaitAnimation();
        else
            _card?.StopBaitAnimation();
        _buttonClaim.IsActive = canClaim;
        _container.X = canClaim ? -ClaimShift : 0;
        // Claimed goes before claimable, and claimable before the plain colour of the free or
        // premium side.
        string tile = isClaimed ? "tile-done" : canClaim ? "tile-bone" : _isPremium ? "tile-violet" : "tile-steel";
        _background.Image.Sprite = Art.Surface(tile);
        _canvasGroup.Alpha = isClaimed ? 0.5f : 1;
    }

    /// <summary>Lets the reward hop and shine.</summary>
    public void Celebrate(float delay) => Celebrate(delay, _celebration.Restart(_shine.Life)).Forget();

    /// <summary>
    /// The hop takes 0.55 seconds after the delay: 0.15 up to 1.2 and 0.4 back to 1. A cancel can
    /// leave the scale in between, which is why a hard ReDraw sets it to 1.
    /// </summary>
    private async Task Celebrate(float delay, CancellationToken token)
    {
        await Wait.RealSeconds(delay, token);
        _shine.Play();
        await _container.ScaleTo(1.2f, 0.15f).Ease(Ease.OutCubic).Real().ToTask(token);
        await _container.ScaleTo(1, 0.4f).Ease(Ease.OutBack).Real().ToTask(token);
    }

    private void ShowCard(IClientContext context)
    {
        RewardArgs args = _seasonModule.GetRewardArgs(_config, _isPremium);
        // The card is rebuilt only when this key changes. string.Join turns a null part into empty
        // text, so a reward without equipment is no special case.
        string reward = string.Join(' ',
            args.Vehicles.FirstOrDefault(), args.Items?.First(), args.Equipment?[0].EquipmentId, args.Equipment?[0].Grade);
        if (_shown == reward)
            return;
        _shown = reward;
        _card?.Object.Destroy();
        _card = RewardCards.Create(args, _container, context, CardWidth);
    }

    /// <summary>Animates the lock, which opens and falls off.</summary>
    private async Task Unlock(CancellationToken token)
    {
        AudioEvent.Play(AudioType.UISeasonsUnlock);
        await _objectLocked.ScaleTo(1.3f, 0.2f).Ease(Ease.OutBack).Real().ToTask(token);
        // Not awaited, so that the lock turns while it shrinks. Both take 0.25 seconds, and the
        // lock is hidden after that.
        _objectLocked.TurnTo(-40, 0.25f).Ease(Ease.InSine).Real().ToTask(token).Forget();
        await _objectLocked.ScaleTo(0, 0.25f).Ease(Ease.InBack).Real().ToTask(token);
        _objectLocked.IsActive = false;
    }

    private void Stamp()
    {
        (_objectReceived.IsActive, _objectReceived.Scale) = (true, 0);
        _objectReceived.ScaleTo(1, 0.3f).Ease(Ease.InOutSine).Real();
    }
}
