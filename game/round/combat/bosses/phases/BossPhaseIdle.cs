namespace Game.Client.Round.Boss;

/// <summary>The boss does nothing for a while.</summary>
public sealed class BossPhaseIdle : BossPhaseTimed;
