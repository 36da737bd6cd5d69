/*
 * Keeps one looping engine sound on the kart and changes only its pitch and volume. Setup starts
 * it at volume 0; Simulate then moves the pitch towards a target chosen from throttle and ground
 * contact, and decides whether the sound is heard. KartBehaviour calls Simulate before it updates
 * dynamics and movement, so the sound follows the state from before that update.
 */
using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>The engine's sound. Its pitch follows the throttle and rises while the kart is in the air.</summary>
public sealed class KartAudio : KartElement
{
    private const float PauseDelta = 0.0001f;

    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    private KartBehaviour _kart = null!;
    private VehicleConfig _config = null!;
    private AudioSource _source = null!;
    private float _defaultVolume;
    private float _pitch;

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        _kart = behaviour;
        _config = _settingsModule.VehicleConfig;
        _defaultVolume = _config.AudioEngineVolume * AudioRegistry.Instance.BaseVolume;
        _pitch = _config.AudioIdlePitch;
        _source = new SceneObject("audio_source_kart", behaviour.Object).Add<AudioSource>(source =>
        {
            source.Clip = AudioRegistry.Instance.Get(_config.AudioEngine).AudioClip;
            source.IsLooping = true;
            source.Volume = 0;
        });
        _source.Play();
    }

    public void Simulate(float dt)
    {
        bool isAccelerating = _kart.Movement.IsAccelerating;
        float rate = _config.AudioNormalSpeed * dt, target = isAccelerating ? _config.AudioMovingPitch : _config.AudioIdlePitch;
        if (!_kart.Dynamics.IsGrounded)
        {
            rate *= _config.AudioFlyingSpeed;
            target = isAccelerating ? _config.AudioFlyingPitch : _config.AudioIdlePitch;
        }
        else if (_pitch > _config.AudioMovingPitch)
        {
            // After a landing the pitch can still be above the driving level; it then falls at the
            // rate used in the air.
            rate *= _config.AudioFlyingSpeed;
        }
        _pitch = Maths.Lerp(_pitch, target, rate);
        _source.Pitch = _pitch;
        // Silence is only a volume of 0: the loop plays on, so nothing has to be restarted after a
        // pause.
        bool isHeard = _liveModule.IsStarted && !_liveModule.IsCompleted && dt > PauseDelta && _kart.Hero.IsAlive;
        _source.Volume = isHeard ? _defaultVolume : 0;
    }
}
