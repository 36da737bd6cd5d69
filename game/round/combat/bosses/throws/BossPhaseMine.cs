namespace Game.Client.Round.Boss;

/// <summary>The boss throws mines, which stay on the road until the kart drives over them.</summary>
public sealed class BossPhaseMine : BossPhaseDropBase
{
    public override void OnGrounded(BossPhaseDropItem item)
    {
        ShowLanding(item);
        Sector.Obstacles.SpawnMine(item.Transform.Position, GetRadius(), Config.Damage);
    }
}
