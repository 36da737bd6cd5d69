using Core.Client.Context;

namespace Game.Client.Lobby;

/// <summary>Base of hints after a lost ride, each of which is shown only a few times.</summary>
public abstract class TutorialScenarioDefeat(IClientContext context) : TutorialScenarioBase(context)
{
    protected abstract bool IsShownEnough { get; }

    protected abstract bool IsReady { get; }

    public sealed override bool CanStart() => !IsShownEnough && _globalTutorialModule.IsTriggerDefeat && IsReady;

    /// <summary>Does nothing, because the hint is counted when it begins.</summary>
    public sealed override void Complete()
    {
    }
}
