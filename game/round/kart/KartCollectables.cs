/*
 * Finds pickups around the kart in each physics step and applies what they give. Scan only
 * notifies the pickups it finds, by calling their own Invoke with the kart. The effect comes from
 * the Invoke method here, which is called for a pickup that has arrived and passes it on to an
 * ability, the experience or the score. Scan can also be called directly with another radius, for
 * gems alone or with the bigger buffer.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Collects pickups near the kart and triggers their effects.</summary>
public sealed class KartCollectables : KartElement
{
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    [FromContext] private readonly ExperienceModule _experienceModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    private readonly Collider[] _collidersSmall = new Collider[8];
    private readonly Collider[] _collidersBig = new Collider[64];
    private KartBehaviour _kart = null!;
    private float _radius;

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        _kart = behaviour;
        _radius = behaviour.KartSettings.InteractionRadius;
    }

    /// <summary>
    /// The modifiers are applied to the base radius anew in each step, so a changed magnet counts
    /// from the next step on.
    /// </summary>
    public void SimulateFixed(float dt) => Scan(_settingsModule.Modifiers.GetMagnetRadius(_radius), true, true);

    /// <summary>Collects all pickups within a radius, or only the gems. The buffer's size limits how many.</summary>
    public void Scan(float radius, bool allCollectables, bool isSmallBuffer)
    {
        // A scan started from within another one must use the other buffer, or it would overwrite
        // and clear entries that the outer loop still has to read.
        Collider[] colliders = isSmallBuffer ? _collidersSmall : _collidersBig;
        int count = Physics.OverlapSphere(_kart.Transform.Position, radius, 1 << LayersConfig.Collectable.Id, colliders);
        for (int i = 0; i < count; i++)
        {
            // A collider without the component is logged and skipped, so the others are still
            // handled.
            if (colliders[i].Get<CollectableBehaviour>() is not { } collectable)
                Log.Error($"object {colliders[i].Name} without behaviour");
            else if (allCollectables || collectable.IsExperience())
                collectable.Invoke(_kart);
        }
        // The buffers live as long as this object and would otherwise hold on to the colliders of
        // pickups that are gone.
        Array.Clear(colliders, 0, count);
    }

    /// <summary>Triggers the effect of a pickup that has reached the kart.</summary>
    public void Invoke(CollectableBehaviour collectable)
    {
        CollectableType type = collectable.Type;
        _statisticModule.OnCollect(type);
        switch (type)
        {
            case CollectableType.Health:
                // If the kart lacks the ability, the effect is left out, but the sound plays and
                // the pickup has been counted.
                _kart.Abilities.GetAbility<AbilityBonusHeal>()?.Invoke();
                Play(AudioType.RoundCollectablesHeal);
                break;
            case CollectableType.Bomb:
                _kart.Abilities.GetAbility<AbilityBonusBomb>()?.Invoke();
                Play(AudioType.RoundCollectablesDynamite);
                break;
            case CollectableType.Magnet:
                _kart.Abilities.GetAbility<AbilityBonusMagnet>()?.Invoke();
                Play(AudioType.RoundCollectablesMagnet);
                break;
            case CollectableType.Coins01 or CollectableType.Coins02 or CollectableType.Coins03:
                _kart.Abilities.GetAbility<AbilityBonusCoins>()?.InvokeCollectables(type);
                Play(AudioType.RoundCollectablesCoins);
                break;
            // Stands before the range check below, so a type that fits both gives experience and
            // isn't added to the score.
            case var _ when type.IsExperience():
                _experienceModule.AddExperience(type);
                Play(AudioType.RoundCollectablesExperience);
                break;
            // Compares the enum's numbers. IsDefined keeps out a number without a member, which
            // then reaches the default case and throws.
            case >= CollectableType.ItemDesign when Enum.IsDefined(type):
                Play(AudioType.RoundCollectablesCoins);
                _scoreModule.AddCollectable(type);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(collectable), type, "nothing happens with such a pickup");
        }
    }

    private static void Play(AudioType sound) => AudioEvent.Play(sound);
}
