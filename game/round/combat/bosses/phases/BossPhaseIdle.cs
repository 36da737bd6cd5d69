namespace Game.Client.Round.Boss;

/// <summary>It takes a breath.</summary>
public sealed class BossPhaseIdle : BossPhaseTimed;
