/*
 * Fires a grenade each time the cooldown has passed, at a place that the aim module finds behind
 * the kart. Shoot takes the next mount and an idle grenade, launches it from the mount's muzzle
 * and turns the mount after it. SimulateUpdate then moves the active grenades. The mounts belong
 * to the kart, so they are found and shown in ShowMounts and hidden again in OnDestroyed, while
 * grenades are kept in a list for reuse.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Fires grenades in high arcs, from each of the kart's mounts in turn.</summary>
public sealed class AbilityGrenadeLauncher : AttackAbility
{
    private readonly List<AbilityGrenadeEjector> _ejectors = [];
    private readonly List<AbilityGrenadeLauncherItem> _grenades = new(8);
    [FromContext] private readonly AimModule _aimModule = null!;
    private AbilitySounds _voices = null!;
    private int _ejectorIndex;
    private float _timer;

    public AbilityGrenadeLauncherConfig Config { get; private set; } = new();

    public IReadOnlyList<AbilityGrenadeLauncherItem> Grenades => _grenades;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetGrenadeLauncherConfig(level);
        EffectModule.Prepare(Explosions.Barrage, 4);
        EffectModule.Prepare(Explosions.Reach, 4);
        ShowMounts(kart);
    }

    /// <summary>Shows the launcher on the kart in the hangar too.</summary>
    public override void PlaceFake(KartBehaviour kart, AbilityId abilityId) => ShowMounts(kart);

    public override void Reset()
    {
        // The timer starts from zero, so the first grenade waits for a whole cooldown.
        foreach (AbilityGrenadeLauncherItem grenade in _grenades)
            grenade.Reset();
        (_ejectorIndex, _timer) = (0, 0);
    }

    public override void SimulateUpdate(float dt)
    {
        _timer += dt;
        if (_timer >= Config.Cooldown)
        {
            // Comes before the loop because it can add a grenade to the list, and a list that
            // grows during a foreach makes the loop throw.
            Shoot();
            // Also restarted when there was no mount to fire from, so the error is logged once per
            // cooldown and not in every frame.
            _timer = 0;
        }
        foreach (AbilityGrenadeLauncherItem grenade in _grenades)
        {
            if (grenade.IsActive)
                grenade.SimulateUpdate(dt);
        }
    }

    /// <summary>Shows an explosion and the earth that it throws up.</summary>
    public void ShowExplosion(Vector3 place, float radius)
    {
        _voices.Play(AudioType.AbilityExplosion);
        ShowBlast(place, radius, isLow: true);
        // Without a current sector or a landscape, only the blast is shown.
        if (LevelModule.CurrentSector?.Landscape is { } landscape)
            EffectModule.Play(landscape.Fountain, place);
    }

    protected override void Build(SceneObject stage)
    {
        _voices = stage.Add<AbilitySounds>();
        stage.Add<AbilityGrenadeLauncherVisual>(visual => visual.Launcher = this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The launchers hang on the kart, so they would stay visible there after the ability is
        // gone.
        foreach (AbilityGrenadeEjector ejector in _ejectors)
            ejector.SetEnabled(false);
    }

    private void ShowMounts(KartBehaviour kart)
    {
        // The kart is searched only while no mount is known. A later Setup for a new level just
        // shows the same mounts again.
        if (_ejectors.Count == 0)
            kart.Object.GetInChildren(_ejectors);
        foreach (AbilityGrenadeEjector ejector in _ejectors)
            ejector.SetEnabled(true);
    }

    private void Shoot()
    {
        // Must come before the remainders below, which would divide by zero. ShowMounts has to run
        // before a shot too, since enabling a mount creates the muzzle that EjectorPosition reads.
        if (_ejectors.Count == 0)
        {
            Log.Error("grenade launcher cant shot case no ejector");
            return;
        }
        AbilityGrenadeEjector ejector = _ejectors[_ejectorIndex % _ejectors.Count];
        // With two mounts the index goes 0, 1, 0, so they fire alternately.
        _ejectorIndex = (_ejectorIndex + 1) % _ejectors.Count;
        (Transform? target, Vector3 place) = _aimModule.GetBackwardTarget(Config.DistanceMax, Config.DistanceMin);
        AbilityGrenadeLauncherItem grenade = TakeGrenade();
        // The muzzle position is read before the launcher turns, and the launcher turns towards
        // the place that Launch returns.
        ejector.LookAt(grenade.Launch(ejector.EjectorPosition, target, place));
    }

    private AbilityGrenadeLauncherItem TakeGrenade()
    {
        // The list grows only when all grenades are active, so its length is the largest number
        // that was needed at once.
        if (_grenades.Find(static grenade => !grenade.IsActive) is { } idle)
            return idle;
        _grenades.Add(new AbilityGrenadeLauncherItem(this));
        return _grenades[^1];
    }
}
