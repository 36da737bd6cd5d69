using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>The road's border. The kart itself notices when it has crossed it.</summary>
public sealed class BorderModule : IClientContextModule
{
    public float EjectionForce { get; } = 50;

    public float Threshold { get; } = 1.05f;
}
