using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>What the kart has learned on this ride. It learns nothing yet.</summary>
public sealed class AbilityModule : IClientContextModule
{
    public IReadOnlyList<AbilityId> ActiveAbilities { get; } = [];

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    public bool IsMaxLevel(AbilityId abilityId) => false;
}
