using Core.Client.Context;
using Engine;

namespace Core.Client.UI;

/// <summary>Fits a context's canvas to screens that are wider than the usual phone.</summary>
public sealed class UIScaleModule(float maxRatio, float n) : IClientContextModule
{
    [FromContext] private readonly UIModule _uiModule = null!;

    public Task Load()
    {
        _uiModule.Creator.Scaler.Match = GetMatch(Screen.Width / (float)Screen.Height);
        return Task.CompletedTask;
    }

    /// <summary>0 fits the width, 1 the height.</summary>
    public float GetMatch(float ratio) => ratio > maxRatio ? (ratio - maxRatio) * n : 0;
}
