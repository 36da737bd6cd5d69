using Core;
using Core.Client.Context;
using Engine;

namespace Game.Client.Lobby;

/// <summary>Base of tutorials that explain something once, unless the player has already used it.</summary>
public abstract class TutorialScenarioFeature(IClientContext context) : TutorialScenarioBase(context)
{
    protected abstract bool IsCompleted { get; }

    protected abstract bool IsKnown { get; }

    /// <summary>What the player has already used, for the log.</summary>
    protected abstract string Known { get; }

    protected abstract bool IsReady { get; }

    public sealed override bool CanStart()
    {
        if (IsCompleted)
            return false;
        if (!IsKnown)
            return IsReady;
        Log.Info($"{Known}, skipping tutorial");
        Complete();
        MakeSkipEvent().Launch();
        return false;
    }

    protected abstract Event MakeSkipEvent();
}
