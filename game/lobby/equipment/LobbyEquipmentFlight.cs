using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Animates a card flying into a slot or out of it.</summary>
public sealed class LobbyEquipmentFlight : Component
{
    private readonly Restartable _running = new();
    private UIObject? _icon;

    /// <summary>Seconds that the flight takes.</summary>
    public float AnimationDuration { get; set; } = 0.5f;

    private CanvasGroup Group => Get<CanvasGroup>()!;

    /// <summary>Lets a copy of a card fly.</summary>
    /// <param name="card">The card to copy.</param>
    /// <param name="from">The start as a position on the screen, like the end.</param>
    /// <param name="isComing">Whether the copy grows during the flight; otherwise it fades.</param>
    public async Task Fly(UIObject card, Vector2 from, Vector2 to, bool isComing)
    {
        Reset();
        CancellationToken token = _running.Restart(Life);
        var layer = (UIObject)Object;
        layer.Rect.PlaceOn(card.Rect);
        _icon = card.CopyPicture(layer);
        Group.Alpha = isComing ? 0 : 1;
        Group.FadeTo(1 - Group.Alpha, AnimationDuration).Ease(Ease.InOutSine).ToTask(token).Forget();
        layer.Rect.ScreenPosition = from;
        await layer.MoveToScreen(to, AnimationDuration).Ease(Ease.InOutSine).ToTask(token);
        Group.Alpha = 0;
    }

    public void Reset()
    {
        _running.Cancel();
        Group.Alpha = 0;
        _icon?.Destroy();
        _icon = null;
    }

    protected override void OnCreated() => Group.Alpha = 0;
}
