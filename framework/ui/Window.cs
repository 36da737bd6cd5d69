using Core.Client.Context;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>
/// Base of all screens, popups and widgets. A window's behaviour is in its file, its look in the file with ".Layout" in the name.
/// Each is created once for a context and then shown and hidden many times.
/// </summary>
public abstract class Window : BaseWindow
{
    [FromContext] private readonly UIModule _uiModule = null!;
    private WindowAnimator? _animator;
    private TweenAnimator? _tweenAnimator;

    /// <summary>Counts calls to show and hide, so that an older animation that ends late has no effect.</summary>
    private int _sequence;

    /// <summary>Whether the window is open, closed, or between the two.</summary>
    public enum State
    {
        Closed = 0,
        Closing = 1,
        Shown = 2,
        Showing = 3,
    }

    public IClientContext Context { get; private set; } = null!;

    public UIModule UIModule => _uiModule;

    public WindowItemType ItemType { get; private set; }

    /// <summary>Windows with a smaller number lie above others in the stack.</summary>
    public int WindowPriority { get; protected set; }

    public State CurrentState { get; private set; }

    /// <summary>Whether a sound is played when the window opens and closes.</summary>
    protected bool InvokeAudioEvent { get; set; } = true;

    /// <summary>Whether the window opens and closes with the animations of its <see cref="WindowAnimator"/>.</summary>
    protected bool CustomAnimation { get; set; }

    /// <summary>The elements of the window, from back to front.</summary>
    protected UIContent Content => ((UIObject)Object).Content;

    /// <summary>
    /// Creates the elements of the window. Called once, before the window is shown for the first time. The context and the fields
    /// from it can already be used. Unless an animator is added, a child named "window" pops up when the window opens.
    /// </summary>
    protected abstract void Build();

    internal void Build(IClientContext context, WindowItemType type)
    {
        Context = context;
        ItemType = type;
        context.Fill(this);
        Build();
        if (!CustomAnimation && Get<TweenAnimator>() == null && Object.Children.Any(child => child.Name == "window"))
            Object.Add<WindowRegularTweenAnimator>();
    }

    public void ShowWindow(IWindowArgs? args, bool isHeard = true)
    {
        (_animator, _tweenAnimator) = (Get<WindowAnimator>(), Get<TweenAnimator>());
        Show().Forget();
        OnShow(args);
        if (isHeard)
            Sound(UIAudioType.WindowShow, UIAudioType.PopupShow, UIAudioType.WidgetShow);
    }

    public void HideWindow()
    {
        Hide().Forget();
        Sound(UIAudioType.WindowHide, UIAudioType.PopupHide, UIAudioType.WidgetHide);
    }

    /// <summary>Hides the window at once, without animation or event.</summary>
    public void Disable()
    {
        Object.IsActive = false;
        CurrentState = State.Closed;
    }

    public bool IsShowing() => IsActive() && CurrentState is State.Shown or State.Showing;

    public bool IsActive() => Object.IsActiveInHierarchy;

    public void DirectlyHide() => UIModule.DirectlyHide(this);

    public async Task Show()
    {
        int sequence = ++_sequence;
        UIModule.SwitchBlocker(true);
        try
        {
            CurrentState = State.Showing;
            Object.IsActive = true;
            if (CustomAnimation)
                await AnimateShow();
            else if (_tweenAnimator != null)
                await _tweenAnimator.Show().Finished();
            if (sequence != _sequence)
                return;
            CurrentState = State.Shown;
            OnShown().Forget();
        }
        finally
        {
            Release(sequence);
        }
    }

    public async Task Hide()
    {
        if (CurrentState == State.Closing)
            return;
        int sequence = ++_sequence;
        UIModule.SwitchBlocker(true);
        try
        {
            await OnHideStart();
            if (sequence == _sequence && CurrentState is State.Shown or State.Showing)
            {
                CurrentState = State.Closing;
                if (CustomAnimation)
                    await AnimateHide();
                if (sequence == _sequence && _tweenAnimator != null)
                    await _tweenAnimator.Hide().Finished();
            }
            await OnHideEnd();
        }
        finally
        {
            Release(sequence);
        }
        // If it has been shown again meanwhile, it stays active.
        if (sequence == _sequence)
            Disable();
    }

    protected override void OnDestroyed()
    {
        if (!Object.IsActive)
            return;
        OnHideStart().Forget();
        OnHideEnd().Forget();
    }

    private async Task AnimateShow()
    {
        if (_animator == null)
            Log.Error("window :: cannot find animator for custom animation");
        else
            await Wait.Seconds(_animator.Play("Show"), Life).Finished();
    }

    private async Task AnimateHide()
    {
        if (_animator != null)
            await Wait.Seconds(_animator.Play("Hide"), Life).Finished();
    }

    /// <summary>Allows touches again, also if an animation has failed.</summary>
    private void Release(int sequence)
    {
        if (sequence == _sequence)
            UIModule.SwitchBlocker(false);
    }

    private void Sound(UIAudioType window, UIAudioType popup, UIAudioType widget)
    {
        if (InvokeAudioEvent)
            new UIAudioEvent(ItemType switch
            {
                WindowItemType.Window => window,
                WindowItemType.Popup => popup,
                _ => widget,
            }).Launch();
    }
}
