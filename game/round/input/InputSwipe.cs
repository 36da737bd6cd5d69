/*
 * Turns swipes and arrow keys into lane changes. OnUpdate reads the input into a queue and carries
 * out at most one command per call, which sets SteeringCenter to the value of the neighbouring
 * lane. While a push from Strafe lasts, no input is read and queued commands wait. Reset fits the
 * lanes to the current sector; until then four preset lanes apply.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

public enum SwipeDirection
{
    Left = 0,
    Right = 1,
}

/// <summary>The kart always drives at full throttle; each swipe changes the lane.</summary>
public sealed class InputSwipe : InputHandler
{
    private const float SwipeTime = 0.05f;

    /// <summary>How far a finger must move to count as a swipe, as a share of the screen's width.</summary>
    private const float SwipeDistance = 0.03f;

    [FromContext] private readonly CameraModule _cameraModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    private readonly CommonConfig _commonConfig;
    private readonly Queue<SwipeDirection> _commands = [];
    private float[] _lanes = [-0.93f, -0.315f, 0.315f, 0.93f];
    private int _lane = 1;
    private bool _isTouched;
    private Vector2 _startPosition;
    private Vector2 _lastPosition;
    private double _startTime;
    private float _strafeTimer;

    public InputSwipe(IClientContext context)
    {
        context.Fill(this);
        _commonConfig = context.GetCommonConfig();
        InputKeeper.Reset();
    }

    public bool IsPressed => true;

    public bool IsStrafing { get; private set; }

    public float SteeringCenter { get; private set; }

    public Vector2 InitPosition => Vector2.Zero;

    public Vector2 LastPosition => Vector2.Zero;

    public int StatisticTouchCounter => 0;

    public float StatisticTouchTimer => 0;

    public void OnUpdate(float dt)
    {
        if (IsStrafing)
        {
            _strafeTimer -= dt;
            IsStrafing = _strafeTimer > 0;
        }
        // Checked again because the timer may just have run out; input then counts in the same
        // call.
        if (IsStrafing)
            return;
        ReadSwipes();
        if (_commands.TryDequeue(out SwipeDirection direction))
            SetLane(_lane + (direction == SwipeDirection.Right ? 1 : -1));
    }

    public void OnLateUpdate(float dt)
    {
    }

    /// <summary>Reads how many lanes the present road has and chooses the middle one.</summary>
    public void Reset()
    {
        if (_levelModule.CurrentSector is not { } sector)
            return;
        int count = sector.Lines;
        _lanes = new float[count];
        // Takes the centres of equal strips: 4 lanes give -0.75, -0.25, 0.25 and 0.75, each then
        // scaled by the ratio of the two road widths.
        for (int i = 0; i < count; i++)
            _lanes[i] = sector.RoadFullWidth / sector.RoadMoveWidth * ((2 * i + 1f) / count - 1);
        // An even count has two middle lanes, and the left one is chosen: 4 lanes give (int)1.5 =
        // 1.
        SetLane((int)(count * 0.5f - 0.5f));
    }

    /// <summary>Moves the kart one lane towards the side with more lanes.</summary>
    public void Strafe(float distance)
    {
        if (IsStrafing)
            return;
        IsStrafing = true;
        _strafeTimer = _commonConfig.RoundCommon.StrafeTime;
        _cameraModule.Shake();
        // Of 4 lanes, lane 2 goes to 1 and lane 1 to 2. On a tie, such as lane 1 of 3, the kart
        // goes right. The distance has no influence.
        SetLane(_lane > 0 && _lane > _lanes.Length - 1 - _lane ? _lane - 1 : _lane + 1);
    }

    private void SetLane(int lane)
    {
        // A command beyond the outer lane is used up without effect. At least one lane is needed,
        // or Clamp throws.
        _lane = Math.Clamp(lane, 0, _lanes.Length - 1);
        SteeringCenter = _lanes[_lane];
    }

    private void ReadSwipes()
    {
        if (Input.WasPressed(Key.Left))
            _commands.Enqueue(SwipeDirection.Left);
        if (Input.WasPressed(Key.Right))
            _commands.Enqueue(SwipeDirection.Right);
        if (InputIgnoreUIComponent.IsTouched())
        {
            // Drops the swipe in progress; a finger still down afterwards starts a new one from
            // its place at that time.
            _isTouched = false;
            return;
        }

        int? id = InputCalculator.GetTouchedId(InputKeeper.GetTouchId(this));
        InputKeeper.RegisterTouch(this, id);
        if (id is { } touch)
        {
            // Kept because the position can't be read any more once the finger has lifted.
            _lastPosition = InputCalculator.GetTouchPosition(touch);
            if (!_isTouched)
                (_startPosition, _startTime) = (_lastPosition, Time.UnscaledNow);
            _isTouched = true;
            return;
        }
        // Judged only after the finger has lifted, so a gesture changes one lane at most, however
        // long it is. On a screen 1000 wide it needs 30 sideways.
        if (_isTouched && Time.UnscaledNow - _startTime >= SwipeTime
            && Math.Abs(_lastPosition.X - _startPosition.X) >= SwipeDistance * Screen.Width)
            _commands.Enqueue(_lastPosition.X >= _startPosition.X ? SwipeDirection.Right : SwipeDirection.Left);
        _isTouched = false;
    }
}
