using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Level;

namespace Game.Client.Round.Weapon;

/// <summary>
/// Knows everything that guns can shoot at, and chooses each gun's target. A gun keeps its target while that stays in its aim
/// area, even if something comes nearer.
/// </summary>
public sealed class TargetModule : IClientContextModule
{
    private const int BufferSize = 16;

    private readonly List<ITarget> _targets = [];
    private readonly Dictionary<object, ITarget?> _bindingsWeapons = [];
    private readonly Dictionary<ITarget, object> _bindingsTargets = [];
    private readonly ITarget?[] _bufferTargets = new ITarget?[BufferSize];
    private readonly float[] _bufferDistance = new float[BufferSize];
    private readonly Vector3[] _aimBuffer = new Vector3[4];

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;

    private TargetMarkersBehaviour? _markers;

    public Task Load()
    {
        _markers = Scenes.Find<TargetMarkersBehaviour>(includeInactive: true);
        _markers?.Setup(_heroModule.Kart);
        return Task.CompletedTask;
    }

    public void RegisterTarget(ITarget target) => _targets.Add(target);

    /// <summary>Removes a target that has died or left. Unknown targets are ignored.</summary>
    public void DeregisteredTarget(ITarget target)
    {
        _targets.Remove(target);
        if (_bindingsTargets.Remove(target, out object? weapon))
            _bindingsWeapons[weapon] = null;
        Array.Clear(_bufferTargets);
        _markers?.ReleaseMarker(target);
    }

    /// <summary>Frees the target of a gun that is taken off the kart, and removes its mark.</summary>
    public void ReleaseWeapon(object shootingWeapon)
    {
        if (_bindingsWeapons.Remove(shootingWeapon, out ITarget? target) && target != null
            && _bindingsTargets.GetValueOrDefault(target) == shootingWeapon)
            _bindingsTargets.Remove(target);
        _markers?.ReleaseOwner(shootingWeapon);
    }

    /// <summary>The target that a gun should shoot at now; null if there is none.</summary>
    /// <param name="root">The position and direction from which the gun looks.</param>
    public ITarget? ValidateTarget(Transform root, object shootingWeapon, AbilityShootingAimConfig settings)
    {
        if (_bindingsWeapons.GetValueOrDefault(shootingWeapon) is { } bound)
        {
            if (_targets.Contains(bound) && IsValid(root, bound, settings))
                return Bind(shootingWeapon, bound);
            _bindingsTargets.Remove(bound);
        }
        if (_targets.Count > 0 && GetBestTarget(GetValidTargets(root, settings), settings) is { } best)
            return Bind(shootingWeapon, best);
        _bindingsWeapons[shootingWeapon] = null;
        return null;
    }

    public bool IsValid(Transform root, ITarget target, AbilityShootingAimConfig settings) => IsValid(root, target, settings, out _);

    /// <summary>Whether a target stands in the gun's aim area: seen from above a trapezoid that reaches as far as the bullets.</summary>
    public bool IsValid(Transform root, ITarget target, AbilityShootingAimConfig settings, out float distance)
    {
        Vector3 place = target.Position, from = root.Position, forward = root.Forward;
        Vector3 right = Maths.AngleAxis(90, Maths.Up).Rotate(forward);
        float reach = _settingsModule.Modifiers.GetBulletRange(settings.MaxDistance);
        Vector3 near = from + forward * settings.MinDistance, far = from + forward * reach;
        // Its sides go on as they are: a longer reach does not narrow what lies near.
        float farWidth = settings.AimBackWidth + _settingsModule.Modifiers.GetBulletRange(settings.AimFrontWidth - settings.AimBackWidth);
        _aimBuffer[0] = near + right * (settings.AimBackWidth / 2f);
        _aimBuffer[1] = near - right * (settings.AimBackWidth / 2f);
        _aimBuffer[2] = far - right * (farWidth / 2f);
        _aimBuffer[3] = far + right * (farWidth / 2f);
        distance = Vector3.Distance(from, place);
        return PolygonTools.IsPointInPolygonIgnoreY(place, _aimBuffer);
    }

    /// <summary>Collects up to 16 targets in the aim area, nearest first.</summary>
    public int GetValidTargets(Transform root, AbilityShootingAimConfig settings)
    {
        int count = 0;
        for (int i = 0; i < _targets.Count && count < BufferSize; i++)
        {
            if (!IsValid(root, _targets[i], settings, out float distance))
                continue;
            int at = count++;
            for (; at > 0 && (settings.IsReverseSort ? _bufferDistance[at - 1] < distance : _bufferDistance[at - 1] > distance); at--)
                (_bufferTargets[at], _bufferDistance[at]) = (_bufferTargets[at - 1], _bufferDistance[at - 1]);
            (_bufferTargets[at], _bufferDistance[at]) = (_targets[i], distance);
        }
        return count;
    }

    public ITarget? GetBestTarget(int bufferSize, AbilityShootingAimConfig settings)
    {
        if (bufferSize == 0)
            return null;
        // If there are more targets than guns, each gun gets a target of its own.
        if (settings.IsSeparateTarget == 1 && _bindingsTargets.Count < bufferSize)
        {
            for (int i = 0; i < bufferSize; i++)
            {
                if (!_bindingsTargets.ContainsKey(_bufferTargets[i]!))
                    return _bufferTargets[i];
            }
        }
        return _bufferTargets[0];
    }

    public void UpdateMarker(object weapon)
    {
        if (_bindingsWeapons.GetValueOrDefault(weapon) is { } target)
            _markers?.UpdateMarker(weapon, target);
    }

    private ITarget Bind(object weapon, ITarget target)
    {
        _bindingsTargets[target] = weapon;
        _bindingsWeapons[weapon] = target;
        UpdateMarker(weapon);
        return target;
    }
}
