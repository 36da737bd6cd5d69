namespace Game.Client.Round.Boss;

/// <summary>Puddles hurt for as long as somebody is in them.</summary>
public sealed class BossPhasePuddle : BossPhaseDropBase
{
    private const float DamagePeriod = 1;

    public override void OnGrounded(BossPhaseDropItem item) =>
        Sector.Obstacles.SpawnWetPuddleSimple(item.Transform.Position, GetRadius(), Config.Damage, DamagePeriod);
}
