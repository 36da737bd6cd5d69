namespace Game.Client.Round.Boss;

/// <summary>The boss throws puddles, which hurt the kart for as long as it is in them.</summary>
public sealed class BossPhasePuddle : BossPhaseDropBase
{
    private const float DamagePeriod = 1;

    public override void OnGrounded(BossPhaseDropItem item) =>
        Sector.Obstacles.SpawnWetPuddleSimple(item.Transform.Position, GetRadius(), Config.Damage, DamagePeriod);
}
