using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>
/// A pickup on the road. When the kart takes it, it flies into the kart and then has its effect, once. After that it is switched
/// off until its sector takes it back.
/// </summary>
public abstract class CollectableBehaviour : Component
{
    private const float ConfigRelativeTime = 0.3f;
    private const float ConfigRelativeAltitude = 4;
    private const float AppearTime = 0.15f;
    private const float PopScale = 1.4f;
    private const float MagnetScale = 0.7f;
    private const float FarAway = 30;

    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly CollectablesModule _collectablesModule = null!;
    private State _state;
    private float _timer;
    private float _popTime;
    private float _magnetTime;
    private KartBehaviour? _target;
    private Vector3 _targetInvokePosition;
    private Vector3 _originInvokePosition;
    private Vector3 _pop;
    private Vector3 _toKart;
    private Transform? _relativeTarget;
    private Vector3 _relativeOrigin;
    private Vector3 _relativeOffset;

    private enum State
    {
        Lying,
        Appearing,

        /// <summary>Flying out of whatever has dropped it. It can't be collected before it lies on the road.</summary>
        FlyingOut,
        Popping,
        Rushing,
    }

    public CollectableType Type { get; private set; }

    /// <summary>The pickup is on its way to the kart.</summary>
    public bool IsTaken => _target != null;

    /// <summary>The collider by which the kart finds the pickup.</summary>
    public Collider Collider { get; set; } = null!;

    /// <summary>The picture, on a child object.</summary>
    public PickupVisual Visual { get; set; } = null!;

    public bool IsExperience() => Type.IsExperience();

    /// <param name="rotation">The road's rotation at that place.</param>
    /// <param name="relativeTarget">The object that it flies out of, if any.</param>
    public virtual void Setup(IClientContext context, CollectableType type, Quaternion rotation, Transform? relativeTarget)
    {
        context.Fill(this);
        Type = type;
        _target = null;
        _timer = 0;
        Visual.Show(type);
        Visual.Transform.LocalPosition = Vector3.Zero;
        Visual.Transform.LocalScale = Vector3.One;
        Transform.Position = SectorRoadTool.GetRoadRaycastWithFix(Transform.Position, _levelModule);
        Transform.LocalScale = Vector3.One;
        _relativeTarget = relativeTarget;
        if (relativeTarget != null && relativeTarget.Object.Exists())
        {
            _relativeOrigin = relativeTarget.Position;
            _relativeOffset = Transform.Position - _relativeOrigin;
            Collider.IsEnabled = false;
            _state = State.FlyingOut;
            FlyOut();
        }
        else
        {
            // Only the picture grows: a collider that is resized in each frame would leave garbage.
            Visual.Transform.LocalScale = Vector3.Zero;
            Collider.IsEnabled = true;
            _state = State.Appearing;
        }
    }

    /// <summary>Lets the pickup fly to the kart and take effect there. It can't be found any more after this.</summary>
    public void Invoke(KartBehaviour target)
    {
        if (_target != null)
            return;
        _target = target;
        _targetInvokePosition = target.Transform.Position;
        _originInvokePosition = Transform.Position;
        Collider.IsEnabled = false;
        Transform.LocalScale = Vector3.One;
        Visual.Leave();

        _toKart = _targetInvokePosition - _originInvokePosition;
        _pop = (target.Transform.Forward - _toKart).Normalized() * Chance.Range(4f, 5f);
        _popTime = Chance.Range(0.1f, 0.25f);
        _magnetTime = _toKart.Length() >= FarAway ? Chance.Range(0.5f, 1.5f) : Chance.Range(0.35f, 0.45f);
        _timer = 0;
        _state = State.Popping;
    }

    /// <summary>Collects a pickup at once if it is on its way to the kart; true if it took effect by this call.</summary>
    public bool Finish()
    {
        if (_target is not { } kart)
            return false;
        _target = null;
        if (!kart.Exists() || !kart.Object.IsActive)
            return false;
        kart.Collectables.Invoke(this);
        _collectablesModule.ShowTaken(Type, kart);
        return true;
    }

    public void Disable()
    {
        _target = null;
        _state = State.Lying;
        Object.IsActive = false;
    }

    /// <summary>Lays it flat onto the road, which may slope.</summary>
    /// <param name="rotation">The road's rotation at that place.</param>
    protected void LieDown(Quaternion rotation, bool isSpinning)
    {
        Vector3 normal = SectorRoadTool.GetRoadRaycastWithNormal(Transform.Position).normal;
        Transform.Rotation = Maths.Turn(Maths.Up, normal);
        Visual.Face(rotation, isSpinning);
    }

    protected override void OnLateUpdated()
    {
        if (_state == State.Lying)
            return;
        _timer += Time.Delta;
        switch (_state)
        {
            case State.Appearing:
                float t = Maths.Clamp01(_timer / AppearTime);
                Visual.Transform.LocalScale = new Vector3(Ease.OutBack.Apply(t));
                if (t >= 1)
                    _state = State.Lying;
                break;
            case State.FlyingOut:
                FlyOut();
                break;
            case State.Popping or State.Rushing:
                FlyHome(_target!);
                break;
        }
    }

    /// <summary>Moves the pickup from what has dropped it, which may be driving on, to its place on the road.</summary>
    private void FlyOut()
    {
        // If that object no longer exists, the pickup comes from where it was last.
        if (_relativeTarget != null && _relativeTarget.Object.Exists())
            _relativeOrigin = _relativeTarget.Position;
        float way = Ease.InQuad.Apply(Maths.Clamp01(_timer / ConfigRelativeTime));
        Vector3 road = SectorRoadTool.GetRoadRaycastWithFix(_relativeOrigin + _relativeOffset * way, _levelModule);
        Transform.Position = road + Maths.Up * (4 * ConfigRelativeAltitude * way * (1 - way));
        Transform.LocalScale = new Vector3(Maths.Clamp01(way * 2));
        if (way < 1)
            return;
        _relativeTarget = null;
        Collider.IsEnabled = true;
        _state = State.Lying;
    }

    /// <summary>Moves the pickup a little away from the kart and then into it, relative to the driving kart.</summary>
    private void FlyHome(KartBehaviour kart)
    {
        Transform.Position = kart.Transform.Position - _targetInvokePosition + _originInvokePosition;
        if (_state == State.Popping)
        {
            float t = Maths.Clamp01(_timer / _popTime), way = Ease.OutQuad.Apply(t);
            Show(_pop * way, Maths.LerpFree(1, PopScale, way));
            if (t < 1)
                return;
            _state = State.Rushing;
            _timer = 0;
        }
        else
        {
            float t = Maths.Clamp01(_timer / _magnetTime), way = Ease.InQuad.Apply(t);
            Show(Vector3.Lerp(_pop, _toKart, way), Maths.LerpFree(PopScale, MagnetScale, way));
            if (t < 1)
                return;
            Finish();
            Disable();
        }
    }

    private void Show(Vector3 offset, float scale)
    {
        // The offset is upright in the world, but the pickup may lie tilted on a slope.
        Visual.Transform.LocalPosition = Transform.InverseTransformDirection(offset);
        Visual.Transform.LocalScale = new Vector3(scale);
    }
}
