/*
 * Moves one thrown thing from the boss to its landing place and shows the mark there. Shot starts
 * the flight, the phase calls Simulate at each step, and the landing is reported to the phase
 * before the item switches itself off for its next use. Setup must come first, as it fills in the
 * level module that the flight needs.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>Something that a boss has thrown. Until it lands on the road it moves along with the boss.</summary>
public class BossPhaseDropItem : Component
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    private BossPhaseDropBase _root = null!;
    private float _configAltitude, _configTime, _time;
    private Vector3 _targetPosition;

    public bool IsHandling { get; private set; }

    public BossDropMark Mark { get; set; } = null!;

    protected LevelModule LevelModule => _levelModule;

    public void Setup(BossPhaseDropBase root, IClientContext context)
    {
        context.Fill(this);
        _root = root;
    }

    /// <param name="localPosition">Where it lands, in the boss's own space.</param>
    public void Shot(Vector3 localPosition, BossAbilityConfig config)
    {
        (_time, _configTime, _configAltitude) = (0, config.Time, config.Altitude);
        _targetPosition = localPosition;
        IsHandling = true;
        // A step of zero time places the item at the boss with no size, so it isn't seen where its
        // last flight ended.
        Simulate(0);
    }

    /// <summary>Stops the flight and hides the mark on the road.</summary>
    public void Reset()
    {
        IsHandling = false;
        Mark.Hide();
    }

    public virtual void Simulate(float dt)
    {
        if (!IsHandling)
            return;
        _time += dt;
        float t = Maths.Clamp01(_time / _configTime), way = BossPhaseBase.EaseInQuad(t);
        Transform.LocalScale = new Vector3(Math.Min(1, 2 * way));
        // This gives the point between boss and target; the height is then replaced by that of the
        // road plus an arc. Halfway in time, way is 0.25, the scale 0.5 and the arc 0.75 of the
        // altitude; the peak comes at a way of 0.5.
        Transform.LocalPosition = _targetPosition * way;
        Vector3 place = Transform.Position;
        Transform.Position = SectorRoadTool.GetRoadRaycastWithFix(place, LevelModule) + Maths.Up * (4 * _configAltitude * way * (1 - way));
        Transform.Rotation = LevelModule.GetClosestCombinedRotation(place);
        // The target is fixed in the boss's space, so its place on the road is worked out anew as
        // the boss drives on.
        Vector3 landing = SectorRoadTool.GetRoadRaycastWithFix(_root.Transform.TransformPoint(_targetPosition), LevelModule);
        Mark.Show(landing, LevelModule.GetClosestCombinedRotation(landing), t);
        if (t < 1)
            return;
        // The phase reads the item's position and may detach what it carries, so this comes before
        // the item is switched off.
        _root.OnGrounded(this);
        Reset();
        Object.IsActive = false;
    }
}
