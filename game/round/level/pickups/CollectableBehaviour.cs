using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>
/// Something that lies on the road until the kart takes it: then it hops away, rushes into the kart and has its effect, once.
/// A collected one is switched off and waits for its sector to take it back.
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

        /// <summary>Out of what has dropped it. Nobody can take it before it lies on the road.</summary>
        FlyingOut,
        Popping,
        Rushing,
    }

    public CollectableType Type { get; private set; }

    /// <summary>On its way to the kart.</summary>
    public bool IsTaken => _target != null;

    /// <summary>By which the kart finds it.</summary>
    public Collider Collider { get; set; } = null!;

    /// <summary>What there is to see, on a child of its own.</summary>
    public PickupVisual Visual { get; set; } = null!;

    public bool IsExperience() => Type.IsExperience();

    /// <param name="rotation">Of the road there.</param>
    /// <param name="relativeTarget">What it flies out of, if anything.</param>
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
            // What grows is what is seen: a collider that changes in each frame leaves garbage.
            Visual.Transform.LocalScale = Vector3.Zero;
            Collider.IsEnabled = true;
            _state = State.Appearing;
        }
    }

    /// <summary>Flies to the kart, which takes it when it arrives. Cannot be found any more from here on.</summary>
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

    /// <summary>What is on its way to the kart counts as taken. True when it had its effect now.</summary>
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

    /// <summary>Flat on a sloped road.</summary>
    /// <param name="rotation">Of the road.</param>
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

    /// <summary>It leaves its source and lands at its place beside it, wherever the source has gone meanwhile.</summary>
    private void FlyOut()
    {
        // Where the source has vanished, it was last.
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

    /// <summary>First away from the kart, then into it. All of it travels with the kart.</summary>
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
        // It may lie on a slope, and its flight does not.
        Visual.Transform.LocalPosition = Transform.InverseTransformDirection(offset);
        Visual.Transform.LocalScale = new Vector3(scale);
    }
}
