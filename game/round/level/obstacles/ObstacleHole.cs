using Core;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A hole in the road: the kart falls in and is dead. When the kart is put back, the road is solid for it again.</summary>
public sealed class ObstacleHole : Component, IContactListener
{
    private const float RoadSearchRadius = 100;

    /// <summary>
    /// The share of its speed that the kart loses when it falls in; otherwise it would sink through the road behind the hole.
    /// </summary>
    private const float EdgeBraking = 0.8f;

    private readonly EventObserver<HeroRewindEvent> _heroRewindObserver = new();
    private readonly Collider[] _colliderRoad = new Collider[8];
    private int _roadCount;
    private Collider? _colliderHero;

    /// <summary>The hole's picture.</summary>
    public SceneObject Visual { get; set; } = null!;

    public void OnContactBegan(in Contact contact)
    {
        if (!LayersConfig.IsVehicle(contact.Character.Object)
            || contact.Character.Get<KartBehaviour>() is not { Hero: { IsAlive: true, IsSafe: false } } kart)
        {
            return;
        }
        RestoreRoad();
        _colliderHero = contact.Character;
        kart.Hero.Fall();
        kart.Markup.LandingEffect?.Restart();
        AudioEvent.Play(AudioType.RoundObstacleImpact);
        kart.Movement.ResetDownfall();
        kart.Movement.SlowDown(kart.Dynamics.Speed * EdgeBraking);
        // Near the end of a sector there can be two roads here; and roads are rebuilt when their sector is reused.
        _roadCount = Physics.OverlapSphere(Transform.Position, RoadSearchRadius, 1 << LayersConfig.Road.Id, _colliderRoad);
        if (_roadCount == 0)
            Log.Error($"cant find any road or roads are > 0 [{_roadCount}]");
        DisableRoad();
    }

    /// <summary>Fills the hole up, until its next use.</summary>
    public void Close() => SetOpen(false);

    public void RestoreRoad() => SetRoad(true);

    public void DisableRoad() => SetRoad(false);

    protected override void OnEnabled()
    {
        SetOpen(true);
        RestoreRoad();
        _heroRewindObserver.Subscribe(OnHeroRewind);
    }

    protected override void OnDisabled() => _heroRewindObserver.Unsubscribe();

    private void OnHeroRewind(HeroRewindEvent e) => RestoreRoad();

    private void SetOpen(bool isOpen)
    {
        Visual.IsActive = isOpen;
        Get<BoxCollider>()!.IsEnabled = isOpen;
    }

    private void SetRoad(bool isSolid)
    {
        if (!_colliderHero.Exists())
            return;
        for (int i = 0; i < _roadCount; i++)
        {
            if (_colliderRoad[i].Exists())
                Physics.Ignore(_colliderRoad[i], _colliderHero, !isSolid);
        }
    }
}
