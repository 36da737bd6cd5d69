using Core.Client.Context;
using Engine;

namespace Core.Client.UI;

/// <summary>Scales a context's canvas for screens that are wider than usual phones.</summary>
public sealed class UIScaleModule(float maxRatio, float n) : IClientContextModule
{
    [FromContext] private readonly UIModule _uiModule = null!;

    public Task Load()
    {
        _uiModule.Creator.Scaler.Match = GetMatch(Screen.Width / (float)Screen.Height);
        return Task.CompletedTask;
    }

    /// <summary>How the canvas is fitted to the screen: 0 by its width, 1 by its height, mixed in between.</summary>
    public float GetMatch(float ratio) => ratio > maxRatio ? (ratio - maxRatio) * n : 0;
}
