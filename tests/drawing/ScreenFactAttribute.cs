using Engine;

namespace Tests.Drawing;

/// <summary>A test that looks at a real window. Without a screen it is reported as skipped.</summary>
public sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute()
    {
        if (!Device.HasScreen)
            Skip = "NOT RUN: there is no screen to open a window on.";
    }
}
