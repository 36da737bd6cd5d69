using Core.Client.Context;
using Core.Client.UI;

namespace Game.Client.Round;

/// <summary>Puts the ride's standing screens on the display. They go with the round.</summary>
public sealed class RoundInterfaceModule : IClientContextModule
{
    private UIModule _uiModule = null!;

    public void Setup(IClientContext context) => _uiModule = context.Get<UIModule>()!;

    public async Task Load()
    {
        await _uiModule.AwaitShow<RoundInterfaceWidget>();
        await _uiModule.AwaitShow<RoundIncomingWidget>();
    }

    public Task Unload() => Task.CompletedTask;
}
