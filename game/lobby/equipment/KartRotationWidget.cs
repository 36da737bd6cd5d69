using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>The invisible area around the vehicle: dragging there turns the vehicle, and a short press can do something else.</summary>
public sealed class KartRotationWidget : Component, IPointerDownHandler, IPointerUpHandler, IDragHandler
{
    /// <summary>Degrees that the vehicle turns for a drag across the whole screen.</summary>
    private const float FullTurn = 1.5f * 360;

    [FromContext] private readonly HangarModule _hangarModule = null!;
    private Action? _callback;
    private Pointer? _finger;
    private float _angleAtPress;
    private bool _isClick;

    /// <summary>A press that moves further than this many screen units counts as dragging.</summary>
    public float ClickThreshold { get; set; } = 50;

    private Turntable? Turntable => _hangarModule.Turntable;

    /// <param name="callback">Called after a short press.</param>
    public void Setup(IClientContext context, Action? callback = null)
    {
        context.Fill(this);
        _callback = callback;
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (_finger != null || Turntable is not { } turntable)
            return;
        (_finger, _isClick) = (pointer, true);
        _angleAtPress = turntable.Angle;
        turntable.Hold();
    }

    public void OnDrag(Pointer pointer)
    {
        if (pointer != _finger || Turntable is not { } turntable)
            return;
        _isClick &= Vector2.Distance(pointer.Position, pointer.PressPosition) <= ClickThreshold;
        float turn = (pointer.Position.X - pointer.PressPosition.X) / Screen.Width * FullTurn;
        // The side of the vehicle that faces the player follows the finger.
        turntable.Angle = _angleAtPress - turn;
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (pointer != _finger)
            return;
        Reset();
        if (_isClick)
            _callback?.Invoke();
    }

    protected override void OnCreated() => ((UIObject)Object).CatchesTouches = true;

    protected override void OnDisabled() => Reset();

    private void Reset()
    {
        _finger = null;
        Turntable?.LetGo();
    }
}
