namespace Game.Client.Round.Boss;

/// <summary>
/// The visible damage of a boss that has lost another third of its health: parts that fly off, lights that go out, and a part
/// that shrinks.
/// </summary>
public sealed record BossDamageStage(string[] FlyingOff, string[] GoingOut, string Load = "", float LoadScale = 1);
