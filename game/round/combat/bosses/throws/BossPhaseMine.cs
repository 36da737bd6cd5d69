namespace Game.Client.Round.Boss;

/// <summary>Mines stay on the road until somebody drives over them.</summary>
public sealed class BossPhaseMine : BossPhaseDropBase
{
    public override void OnGrounded(BossPhaseDropItem item)
    {
        ShowLanding(item);
        Sector.Obstacles.SpawnMine(item.Transform.Position, GetRadius(), Config.Damage);
    }
}
