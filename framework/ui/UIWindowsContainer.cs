using Engine;

namespace Core.Client.UI;

/// <summary>Marks the parent of a context's windows, so that it can be found without the context.</summary>
public sealed class UIWindowsContainer : Component
{
    /// <summary>The one that appeared last; null while there is none.</summary>
    public static Transform? CurrentContainer { get; private set; }

    protected override void OnEnabled() => CurrentContainer = Transform;

    protected override void OnDisabled()
    {
        // The next context may have begun already.
        if (CurrentContainer == Transform)
            CurrentContainer = null;
    }
}
