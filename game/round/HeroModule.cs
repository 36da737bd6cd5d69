using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>The player in the round: the kart.</summary>
public sealed class HeroModule : IClientContextModule
{
    public KartBehaviour Kart { get; private set; } = null!;

    public Transform KartTransform => Kart.Transform;

    public bool IsHeroExist => Kart.Exists();

    public void Setup(IClientContext context)
    {
    }

    public Task Load()
    {
        Kart = new SceneObject("kart") { Layer = LayersConfig.Vehicle.Id }.Add<KartBehaviour>();
        return Task.CompletedTask;
    }

    public Task Unload() => Task.CompletedTask;
}
