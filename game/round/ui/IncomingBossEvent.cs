using Core;

namespace Game.Client.Round;

/// <summary>A boss is coming or has been beaten.</summary>
public sealed class IncomingBossEvent(IncomingBossEvent.Type message) : Event
{
    public enum Type
    {
        Boss = 0,
        MiniBoss = 1,
        BossDefeat = 2,
        MiniBossDefeat = 3,
    }

    public Type Message { get; } = message;
}
