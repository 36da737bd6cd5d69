using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Presets;

namespace Game.Client.Round.Level;

/// <summary>The obstacles of one mask on their lanes, or a single one that a boss carries and drops.</summary>
public sealed class ObstacleGroupBehaviour : Component
{
    /// <summary>The bounce of a dropped obstacle: its scales, and the seconds to reach each.</summary>
    private static readonly (float Scale, float Time)[] Settling = [(0.75f, 0.15f), (1.3f, 0.2f), (1, 0.15f)];

    [FromContext] private readonly LevelModule _levelModule = null!;
    private readonly List<int> _lines = [];
    private readonly List<ObstacleDestroyable> _destroyableBehaviours = [];
    private readonly List<ObstacleHole> _holes = [];
    private SceneObject?[] _objects = [];
    private int _step = Settling.Length;
    private float _timer;

    public IReadOnlyList<ObstacleDestroyable> DestroyableBehaviours => _destroyableBehaviours;

    public IReadOnlyList<ObstacleHole> Holes => _holes;

    /// <summary>True for obstacles of a sector's config, which block their lanes; false for one that a boss carries.</summary>
    public bool IsStatic { get; private set; }

    /// <summary>The obstacle's place along the sector's path, 0 to 1.</summary>
    public float Time { get; private set; }

    /// <summary>The lanes it blocks.</summary>
    public IReadOnlyList<int> Lines => _lines;

    /// <summary>Places the obstacles of a mask. Each stands on the lane where its code begins.</summary>
    public void Setup(
        IClientContext context, string?[] codes, SceneObject?[] objects, PresetObstacleConfig?[] configs,
        SectorBehaviour sector, float time)
    {
        context.Fill(this);
        IsStatic = true;
        Time = time;
        _objects = objects;
        for (int line = 0; line < objects.Length; line++)
        {
            if (objects[line] is not { } thing)
                continue;
            int width = codes[line]!.Length;
            for (int covered = 0; covered < width; covered++)
                _lines.Add(line + covered);
            thing.SetParent(Object);
            (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(line + (width - 1) / 2f, time, sector, true);
            thing.Transform.SetPose(position, rotation);
            Arm(thing, context, sector, configs[line]);
            line += width - 1;
        }
    }

    /// <summary>Puts a single obstacle at the group's own place.</summary>
    public void Setup(IClientContext context, string code, SceneObject obj, PresetObstacleConfig? config, SectorBehaviour sector)
    {
        _objects = [obj];
        obj.SetParent(Object);
        obj.Transform.SetPose(Vector3.Zero, Quaternion.Identity);
        obj.Transform.LocalScale = Vector3.One;
        Arm(obj, context, sector, config);
    }

    public void Reset()
    {
        _step = Settling.Length;
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Empties the group and returns its obstacles.</summary>
    public SceneObject?[] Release()
    {
        Reset();
        foreach (SceneObject? thing in _objects)
            thing?.SetParent(null);
        return _objects;
    }

    /// <summary>Plays the bounce of an obstacle that has landed on the road.</summary>
    public void AnimateAppear()
    {
        Reset();
        _step = 0;
        _timer = 0;
    }

    protected override void OnUpdated()
    {
        if (_step >= Settling.Length)
            return;
        (float scale, float time) = Settling[_step];
        _timer += Engine.Time.Delta;
        float t = Maths.Clamp01(_timer / time);
        Transform.LocalScale = new Vector3(Maths.Lerp(_step == 0 ? 1 : Settling[_step - 1].Scale, scale, Ease.OutSine.Apply(t)));
        if (t < 1)
            return;
        _timer = 0;
        _step++;
    }

    protected override void OnDisabled() => Reset();

    private void Arm(SceneObject thing, IClientContext context, SectorBehaviour sector, PresetObstacleConfig? config)
    {
        if (thing.Get<ObstacleHole>() is { } hole)
            _holes.Add(hole);
        if (thing.Get<ObstacleDestroyable>() is not { } destroyable)
            return;
        _destroyableBehaviours.Add(destroyable);
        destroyable.Setup(context, sector, config);
    }
}
