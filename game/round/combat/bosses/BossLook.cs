/*
 * Turns a boss's fighting state into sound, lights, camera framing and damage effects; it decides
 * nothing about the fight itself. Setup creates the effects on the boss's markup and must come
 * first. Simulate then reads distance, phase timers and health, passing the timers to Announce and
 * calling Wear for each damage stage reached. OnDeath stops the effects and hides the drop marks.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>Shows a boss's state to the player: its next attack, its distance, its damage, and its engine's sound.</summary>
public sealed class BossLook : BossElement
{
    private const float EngineReach = 110, EngineVolume = 0.6f;

    /// <summary>
    /// Indexed by the number of damage stages shown, so it needs one entry more than there are
    /// stages.
    /// </summary>
    private static readonly Color[] Tints = [Color.White, Color.Hex("D8C8C8"), Color.Hex("A89498")];

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly CameraModule _cameraModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;

    private BossBehaviour _behaviour = null!;
    private BossMarkup _markup = null!;
    private RoadAhead _road = null!;
    private readonly List<ParticlesVisual> _dust = [];
    private ParticlesVisual _smoke = null!, _fire = null!, _sparks = null!;
    /// <summary>
    /// The attack last seen by Announce, kept so that its sound plays on a change and not in every
    /// frame.
    /// </summary>
    private BossAbilityConfig? _announced;
    /// <summary>
    /// Damage stages already shown, 0 to 2. It only grows, so regained health would not restore the
    /// look.
    /// </summary>
    private int _wear;

    /// <summary>
    /// The context fields must be filled before this runs, because RoadAhead is given the level
    /// module here.
    /// </summary>
    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        (_behaviour, _markup, _road) = (behaviour, behaviour.Markup, new RoadAhead(_levelModule));
        _smoke = AddEffect("smoke", _markup.Vent, EnemyEffects.BossSmoke);
        _fire = AddEffect("fire", _markup.Vent, EnemyEffects.BossFire);
        _sparks = AddEffect("sparks", _markup.Figure.Transform, EnemyEffects.BossScrape);
        _sparks.Transform.LocalPosition = new Vector3(_markup.Figure.Model.Size.X * 0.4f, 0.2f, _markup.Figure.Model.Size.Z * -0.3f);
        _sparks.Transform.LocalRotation = Maths.Euler(-25, 180, 0);
        // Without a skybox that defines dust, the list stays empty and the loop in OnDeath has
        // nothing to stop.
        if (Scenes.Find<SkyboxBehaviour>(includeInactive: true) is { Variant.Dust: { } dust })
            AddDust(dust);
    }

    public void Simulate(float dt)
    {
        float distance = Vector3.Distance(_heroModule.KartTransform.Position, _behaviour.Position);
        float nearness = 1 - Maths.Clamp01(distance / EngineReach);
        // Squaring makes the sound fade quickly with distance: at 55 m nearness is 0.5, so the
        // volume is 0.25 * 0.6 = 0.15.
        _markup.Engine.Volume = nearness * nearness * EngineVolume;
        _markup.Engine.Pitch = 0.7f + (_behaviour.Trigger.IsTriggered ? 0.12f : 0);
        _markup.Lights.TailSize = Maths.Lerp(0.8f, 1.7f, Maths.InverseLerp(_behaviour.SummaryConfig.Config.StartOffset, 60, distance));
        if (!_behaviour.IsAlive)
            return;
        // LastSector is null until the boss has first been driven along the road. Small bosses
        // don't shift the camera.
        if (_behaviour.Movement.LastSector != null && !_behaviour.IsMini)
            _cameraModule.Include(_road.SideOf(_behaviour.Phase.RoadLine) - _road.KartSide);
        Announce(dt);
        // The cast rounds down to whole thirds lost: 65 of 100 health gives 1.05, so 1; 30 of 100
        // gives 2.1, so 2.
        int wear = (int)(3 * (1 - _behaviour.Gameplay.Health / (float)_behaviour.Gameplay.MaxHealth));
        // A loop, as one hit can cross two thirds at once. The cap matters at zero health, where
        // the value is 3 but only two stages exist.
        while (_wear < Math.Min(wear, 2))
            Wear();
    }

    /// <summary>
    /// Simulate returns before Announce and Wear once the boss is dead, so neither starts these
    /// effects again.
    /// </summary>
    public void OnDeath()
    {
        foreach (ParticlesVisual dust in _dust)
            dust.Stop();
        _smoke.Stop();
        _fire.Stop();
        _sparks.Stop();
        (_markup.Lights.IsThrowing, _markup.Lights.Aiming, _markup.Lights.TailSize) = (false, 0, 0);
        var marks = new List<BossDropMark>();
        _markup.Abilities.Object.GetInChildren(marks);
        foreach (BossDropMark mark in marks)
            mark.Hide();
    }

    private static ParticlesVisual AddEffect(string name, Transform parent, ParticleEffect effect) =>
        new SceneObject(name, parent.Object).Add<ParticlesVisual>(visual => visual.Effect = effect);

    /// <summary>Adds dust behind the rear wheels, as the kart has it.</summary>
    private void AddDust(ParticleEffect effect)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            // Parented to Build, so the dust scales with the boss.
            ParticlesVisual dust = AddEffect("dust", _markup.Build, effect);
            Vector3 size = _markup.Figure.Model.Size;
            dust.Transform.LocalPosition = new Vector3(side * size.X * 0.38f, 0.4f, size.Z * -0.4f);
            dust.Play();
            _dust.Add(dust);
        }
    }

    private void Announce(float dt)
    {
        BossPhase phase = _behaviour.Phase;
        _markup.Figure.Swing(phase.SecondsToThrow, dt);
        _markup.Lights.IsThrowing = phase.SecondsToThrow < BossPhase.AnnouncementTime;
        // Rises from 0 to 1 during the warning: with 0.15 s left it is 1 - 0.15 / 0.6 = 0.75. With
        // no shot due the seconds are float.MaxValue, which gives 0.
        _markup.Lights.Aiming = phase.SecondsToShoot < BossPhase.AnnouncementTime
            ? 1 - phase.SecondsToShoot / BossPhase.AnnouncementTime
            : 0;
        // Announced turns null when the phase begins, and that change is stored too, so the same
        // attack can sound again next time.
        if (phase.Announced == _announced)
            return;
        _announced = phase.Announced;
        // Reads the lights set above, so they must be updated first; a throw takes precedence over
        // a shot.
        if (_markup.Lights.IsThrowing)
            _audioModule.SimplePlay(AudioType.BossThrowComing);
        else if (_markup.Lights.Aiming > 0)
            _audioModule.SimplePlay(AudioType.BossShotComing);
    }

    /// <summary>Shows more damage; called each time another third of the health is lost.</summary>
    private void Wear()
    {
        BossDamageStage lost = _markup.Wear[_wear];
        // Raised between the two lookups: the stage uses the old value, 0 or 1, the tint the new
        // one, 1 or 2.
        _wear++;
        bool isLast = _wear == 2;
        _audioModule.SimplePlay(AudioType.AbilityExplosion);
        Vector3 place = (Maths.Up * 1.8f - _behaviour.Transform.Forward * 2) * _markup.Scale;
        _effectModule.PlayOn(_behaviour.Transform, Explosions.Enemy, place, _markup.Scale * (isLast ? 0.9f : 0.75f));
        _markup.Scrap.Lose(lost.FlyingOff, _heroModule.Kart.Dynamics.GlobalVelocity);
        foreach (string part in lost.FlyingOff)
            _markup.Figure.Shrink(part, 0);
        foreach (string part in lost.GoingOut)
            _markup.Figure.Shrink(part, 0);
        if (lost.Load != "")
        {
            _markup.Figure.Shrink(lost.Load, lost.LoadScale);
            _behaviour.End.Spill(6);
        }
        _markup.Figure.Tint = Tints[_wear];
        // On the last stage the smoke stays off and fire replaces it.
        _smoke.Stop();
        (isLast ? _fire : _smoke).Play();
        if (isLast)
            _sparks.Play();
    }
}
