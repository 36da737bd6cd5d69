using Core.Client.Context;

namespace Game.Client.Lobby;

/// <summary>A hint after a lost ride, a few times at most.</summary>
public abstract class TutorialScenarioDefeat(IClientContext context) : TutorialScenarioBase(context)
{
    protected abstract bool IsShownEnough { get; }

    protected abstract bool IsReady { get; }

    public sealed override bool CanStart() => !IsShownEnough && _globalTutorialModule.IsTriggerDefeat && IsReady;

    /// <summary>It is counted when it begins.</summary>
    public sealed override void Complete()
    {
    }
}
