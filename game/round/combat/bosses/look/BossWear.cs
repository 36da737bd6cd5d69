namespace Game.Client.Round.Boss;

/// <summary>What a boss loses with a third of its health: parts that fly off, lights that go out, a load that shrinks.</summary>
public sealed record BossWear(string[] FlyingOff, string[] GoingOut, string Load = "", float LoadScale = 1);
