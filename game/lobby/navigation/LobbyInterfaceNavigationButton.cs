using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>The button of a tab. The selected one is twice as wide, with a larger icon and its name.</summary>
public sealed class LobbyInterfaceNavigationButton : Component
{
    public static readonly float AnimationDuration = 0.2f;

    private const float SelectedIconScale = 1.68f;
    private const float SelectedIconHeight = 46;
    private static readonly Vector2 NormalLamp = new(62, 210), SelectedLamp = new(194, 246);
    private const float WidthTolerance = 0.01f;

    private readonly Restartable _cts = new();
    private RectTransform _container = null!;
    private LobbyInterfaceNavigationButton? _neighborLeft;
    private LobbyInterfaceNavigationButton? _neighborRight;
    private float _lastWidth;
    private bool _isSelected;

    /// <summary>The badges, of which only one is visible at a time.</summary>
    public UIObject[] ObjectsNotification { get; set; } = [];

    /// <summary>For each badge, the component that shakes it; null for those that don't shake.</summary>
    public UIRotationShakeElement?[] ShakeNotification { get; set; } = [];

    public UIObject ObjectIcon { get; set; } = null!;

    public UIObject ObjectSelection { get; set; } = null!;

    public UIObject ObjectDescription { get; set; } = null!;

    public UIObject BorderLeft { get; set; } = null!;

    public UIObject BorderRight { get; set; } = null!;

    /// <summary>Whether a badge is visible, because there is something to do on the tab.</summary>
    public bool IsLit => Array.Exists(ObjectsNotification, lamp => lamp.IsActive);

    private UIObject Self => (UIObject)Object;

    private float ScreenWidth => _container.Width;

    private float NormalWidth => ScreenWidth / 6;

    private float SelectedWidth => ScreenWidth / 6 * 2;

    public void Setup(RectTransform container, LobbyInterfaceNavigationButton? neighborLeft, LobbyInterfaceNavigationButton? neighborRight)
    {
        (_container, _neighborLeft, _neighborRight) = (container, neighborLeft, neighborRight);
        SetUnselected(true).Forget();
    }

    public Task SetSelected(bool instant) => Process(true, instant ? 0 : AnimationDuration);

    public Task SetUnselected(bool instant) => Process(false, instant ? 0 : AnimationDuration);

    public void SetNotificationState(int index, bool shake)
    {
        for (int i = 0; i < ObjectsNotification.Length; i++)
        {
            ObjectsNotification[i].IsActive = i == index;
            if (ShakeNotification.ElementAtOrDefault(i) is not { } element)
                continue;
            if (i == index && shake)
                element.Play();
            else
                element.Stop();
        }
    }

    public void HideNotificationState() => SetNotificationState(-1, false);

    public void ResetBorders() => ToggleBorders(true, true);

    public void ToggleBorders(bool left, bool right) =>
        (BorderLeft.IsActive, BorderRight.IsActive) = (left && _neighborLeft != null, right && _neighborRight != null);

    protected override void OnCreated() => HideNotificationState();

    /// <summary>Adapts to changes of the screen's shape.</summary>
    protected override void OnUpdated()
    {
        if (_container != null && Math.Abs(ScreenWidth - _lastWidth) > WidthTolerance)
            Process(_isSelected, 0).Forget();
    }

    protected override void OnDisabled() => _cts.Cancel();

    private Task Process(bool isSelected, float duration)
    {
        _isSelected = isSelected;
        _lastWidth = ScreenWidth;
        CancellationToken token = _cts.Restart(Life);
        if (isSelected)
        {
            // Lines are only drawn between tabs that aren't selected.
            ToggleBorders(false, false);
            _neighborRight?.ToggleBorders(false, true);
            _neighborLeft?.ToggleBorders(true, false);
        }
        ObjectSelection.IsActive = isSelected;
        // Badges are on the icon's corner, or on the tab's corner if it is selected.
        foreach (UIObject lamp in ObjectsNotification)
            lamp.Position = isSelected ? SelectedLamp : NormalLamp;
        Move(ObjectIcon.ScaleTo(isSelected ? SelectedIconScale : 1, duration)).Forget();
        Move(ObjectIcon.MoveTo(new Vector2(0, isSelected ? SelectedIconHeight : 0), duration)).Forget();
        Move(ObjectDescription.ScaleTo(isSelected ? 1 : 0, duration)).Forget();
        return Move(Tween.To(() => Self.Width, width => Self.Width = width, isSelected ? SelectedWidth : NormalWidth, duration).Of(Self));

        Task Move(Tween tween) => tween.Ease(Ease.InOutSine).Real().ToTask(token);
    }
}
