using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>The picture of a card on its way into a slot or out of it.</summary>
public sealed class LobbyEquipmentFlight : Component
{
    private readonly Restartable _running = new();
    private UIObject? _icon;

    /// <summary>Seconds.</summary>
    public float AnimationDuration { get; set; } = 0.5f;

    private CanvasGroup Group => Get<CanvasGroup>()!;

    /// <param name="card">Its present look is what flies.</param>
    /// <param name="from">On the screen, as is the end.</param>
    /// <param name="isComing">Grows out of nothing on its way; otherwise it fades.</param>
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
