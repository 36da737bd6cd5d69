using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>A button that gives something for watching an advert. It is grey until an advert is ready.</summary>
public sealed class AdsButton : Component
{
    [FromContext] private readonly AdsModule _adsModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;
    private readonly List<Image> _images = [];
    private IClientContext? _context;
    private Source _source;
    private Action? _callback;
    private Action? _showingCallback;
    private Action? _failCallback;
    private bool _isDisabled;

    /// <summary>A badge that is shown while an advert is ready.</summary>
    public SceneObject? ObjectNotification { get; set; }

    public Button ExtendedButton { get; set; } = null!;

    public void Setup(IClientContext context, Source source)
    {
        context.Fill(this);
        (_context, _source) = (context, source);
    }

    /// <summary>Called when the reward is earned.</summary>
    public void SetCompleteCallback(Action action) => _callback = action;

    /// <summary>Called when the advert starts.</summary>
    public void SetShowingCallback(Action action) => _showingCallback = action;

    /// <summary>Called when the advert has ended without a reward.</summary>
    public void SetFailCallback(Action action) => _failCallback = action;

    protected override void OnCreated()
    {
        Object.GetInChildren(_images, includeInactive: true);
        ExtendedButton.Clicked += OnButton;
    }

    protected override void OnUpdated()
    {
        if (_context != null && _adsModule.CanShow(AdsType.Reward) == _isDisabled)
            SetDisabled(!_isDisabled);
    }

    private void SetDisabled(bool isDisabled)
    {
        _isDisabled = isDisabled;
        _images.ForEach(image => image.Grey = isDisabled ? 1 : 0);
        if (ObjectNotification != null)
            ObjectNotification.IsActive = !isDisabled;
    }

    private void OnButton()
    {
        if (_context == null)
            return;
        if (_isDisabled)
        {
            _context.ShowMessageNotification("[notification_ads_not_ready]");
            return;
        }
        SetDisabled(true);
        _showingCallback?.Invoke();
        _uiModule.Show<PendingWindow>();
        _adsModule.Show(AdsType.Reward, _source, OnShown).Forget();
    }

    private void OnShown(bool isEarned)
    {
        _uiModule.DirectlyHide<PendingWindow>();
        (isEarned ? _callback : _failCallback)?.Invoke();
    }
}
