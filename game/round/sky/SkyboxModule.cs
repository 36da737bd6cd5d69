/*
 * Passes the ColoringId of the round's description to the scene's SkyboxBehaviour, which is found
 * even while inactive; Setup must run before Load, as it stores the context.
 */
using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>Sets the level's sky when a ride is loaded.</summary>
public sealed class SkyboxModule : IClientContextModule
{
    private RoundContext _context = null!;

    public void Setup(IClientContext context) => _context = (RoundContext)context;

    public Task Load()
    {
        Scenes.Find<SkyboxBehaviour>(includeInactive: true)!.Setup(_context.DescriptionConfig.ColoringId ?? "");
        return Task.CompletedTask;
    }
}
