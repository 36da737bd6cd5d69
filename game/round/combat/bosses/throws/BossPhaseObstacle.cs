namespace Game.Client.Round.Boss;

/// <summary>The boss throws obstacles, which stand where they land.</summary>
public sealed class BossPhaseObstacle : BossPhaseDropBase
{
    public override void OnCreated(BossPhaseDropItem item) => ((BossPhaseObstacleItem)item).CreateObstacle(Context);

    public override void OnGrounded(BossPhaseDropItem item)
    {
        ShowLanding(item);
        ((BossPhaseObstacleItem)item).Detach();
    }
}
