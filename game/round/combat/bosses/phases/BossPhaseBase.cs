using Core.Client.Context;
using Engine;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>One kind of action of a boss, such as throwing mines. The object is set up anew each time that the boss does this.</summary>
public abstract class BossPhaseBase : Component
{
    public abstract bool IsComplete { get; }

    public abstract void Setup(IClientContext context, BossBehaviour behaviour);

    public abstract void Enable(BossAbilityConfig config);

    public abstract void Reset();

    public abstract void Simulate(float dt);

    public static float EaseInOutSine(float t) => (float)(-(Math.Cos(Math.PI * t) - 1) / 2);

    public static float EaseInSine(float t) => (float)(1 - Math.Cos(Math.PI * t / 2));

    public static float EaseInQuad(float t) => t * t;
}
