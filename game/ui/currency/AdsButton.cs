/*
 * Offers a reward for an advert and follows whether one is ready. OnUpdated compares the ads
 * module with the button's state every frame, and SetDisabled changes state and colour together. A
 * press runs OnButton, which shows PendingWindow and asks for the advert; OnShown then hides that
 * window and calls Earned or Failed.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>A button that gives something for watching an advert. It is grey until an advert is ready.</summary>
public sealed class AdsButton : CapButton
{
    private readonly IClientContext _context;
    private readonly Source _source;
    [FromContext] private readonly AdsModule _adsModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;
    private bool _isDisabled;

    public AdsButton(IClientContext context, Source source, string text, CapSize size) : base(text, Cap.Violet, size)
    {
        context.Fill(this);
        _context = context;
        _source = source;
        Icon = "ad";
        Clicked = OnButton;
        Add<EachFrame>(frame => frame.Updated = OnUpdated);
    }

    /// <summary>Called when the reward is earned.</summary>
    public required Action Earned { get; init; }

    /// <summary>Called when the advert starts.</summary>
    public Action? Started { get; init; }

    /// <summary>Called when the advert has ended without a reward.</summary>
    public Action? Failed { get; init; }

    private void OnUpdated()
    {
        // Equal values mean that the state is out of date: either an advert can be shown while the
        // button is disabled, or none can while it is enabled.
        if (_adsModule.CanShow(AdsType.Reward) == _isDisabled)
            SetDisabled(!_isDisabled);
    }

    private void SetDisabled(bool isDisabled)
    {
        _isDisabled = isDisabled;
        List<Image> images = [];
        GetInChildren(images, includeInactive: true);
        images.ForEach(image => image.Grey = isDisabled ? 1 : 0);
    }

    private void OnButton()
    {
        if (_isDisabled)
        {
            _context.ShowMessageNotification("[notification_ads_not_ready]");
            return;
        }
        // Set at once, so that a second press before the next OnUpdated only gets the message.
        SetDisabled(true);
        Started?.Invoke();
        _uiModule.Show<PendingWindow>();
        _adsModule.Show(AdsType.Reward, _source, OnShown).Forget();
    }

    private void OnShown(bool isEarned)
    {
        // Hidden first, so that PendingWindow no longer blocks touches when the owner's callback
        // runs.
        _uiModule.DirectlyHide<PendingWindow>();
        (isEarned ? Earned : Failed)?.Invoke();
    }
}
