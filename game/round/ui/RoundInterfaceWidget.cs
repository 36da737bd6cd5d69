using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>The interface of a ride: what is shown while driving, and what covers the ride while it waits for the player.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class RoundInterfaceWidget : Window
{
    private CanvasGroup _group = null!;
    private InteractionWidget _interactionWidget = null!;

    public event Action? OnPause;

    public event Action? OnResume;

    public void Pause()
    {
        _interactionWidget.ShowPause();
        OnPause?.Invoke();
    }

    public void Resume()
    {
        _interactionWidget.HidePause();
        OnResume?.Invoke();
    }

    public void ShowPauseButton() => _interactionWidget.ShowPauseButton();

    public void HidePauseButton() => _interactionWidget.HidePauseButton();

    /// <summary>Hidden while the player chooses an ability, and once the ride has ended.</summary>
    protected override void OnUpdated() =>
        _group.Alpha = UIModule.IsWindowOpened<RoundLevelUpWindow>() || UIModule.IsWindowOpened<RoundRevivalWindow>()
            || UIModule.IsWindowOpened<RoundResultWindow>() ? 0 : 1;
}
