using Core.Client.Context;

namespace Core.Client.UI;

/// <summary>Fits a context's windows to the screen's proportions.</summary>
public sealed class UIScaleModule(float maxRatio, float n) : IClientContextModule
{
    private readonly float _maxRatio = maxRatio;
    private readonly float _n = n;

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
