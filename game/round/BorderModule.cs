using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>
/// The settings of the road's border: the force that pushes the kart back, and the share of the road's width at which that
/// begins.
/// </summary>
public sealed class BorderModule : IClientContextModule
{
    public float EjectionForce { get; } = 50;

    public float Threshold { get; } = 1.05f;
}
