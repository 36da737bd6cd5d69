/*
 * Holds the counters of one ride in memory. Callers report events as they happen, and most of
 * these go through Count into a dictionary keyed by ability, enemy type, pickup or cause of
 * damage. Kills are kept twice, by ability and by enemy type, through two overloads of OnEnemyKill
 * that don't call each other, so a kill is in both only if both are reported. Setup supplies only
 * the configs for GetLeaguePoints.
 */
using Core.Client.Context;
using Game.Client.Round.Enemy;

namespace Game.Client.Round;

/// <summary>Counts damage, kills and pickups of a ride.</summary>
public sealed class StatisticModule : IClientContextModule
{
    private readonly Dictionary<EnemyType, int> _totalEnemies = [];
    private readonly Dictionary<EnemyType, int> _collidedEnemies = [];
    private readonly Dictionary<AbilityId, int> _abilityKills = [];
    private readonly Dictionary<EnemyType, int> _typeKills = [];
    private readonly Dictionary<CollectableType, int> _collects = [];
    private readonly Dictionary<AbilityId, int> _damageDealt = [];
    private readonly Dictionary<DamageSource, int> _damageTaken = [];
    private RoundConfig _roundConfig = null!;
    private CommonConfig.LeagueConfig _leagueConfig = null!;
    /// <summary>
    /// Kept with its fraction, so that small heals add up: three of 0.4 make 1.2 and read as 1,
    /// whereas cutting each one would give 0.
    /// </summary>
    private float _totalHeal;
    private int _totalObstacles;
    private int _collidedObstacles;

    public int TotalHeal => (int)_totalHeal;

    /// <summary>Enemies killed by abilities. Those that the kart has run over are only in <see cref="TypeKills"/>.</summary>
    public int TotalKills { get; private set; }

    /// <summary>
    /// A live view, not a copy: a new ability counted while someone loops over it makes the loop
    /// throw.
    /// </summary>
    public IReadOnlyDictionary<AbilityId, int> AbilityKills => _abilityKills;

    public IReadOnlyDictionary<EnemyType, int> TypeKills => _typeKills;

    public IReadOnlyDictionary<CollectableType, int> Collects => _collects;

    /// <summary>Damage done to enemies and bosses, by ability.</summary>
    public IReadOnlyDictionary<AbilityId, int> DamageDealt => _damageDealt;

    /// <summary>The health that the kart has lost, by cause; what its armour took isn't counted.</summary>
    public IReadOnlyDictionary<DamageSource, int> DamageTaken => _damageTaken;

    /// <summary>What has hurt the kart last.</summary>
    public DamageSource LastDamage { get; private set; }

    public void Setup(IClientContext context)
    {
        _roundConfig = ((RoundContext)context).Config;
        _leagueConfig = context.GetCommonConfig().League;
    }

    /// <summary>Nothing is cleared here: the quests read the figures when the round ends.</summary>
    public Task Unload() => Task.CompletedTask;

    public void OnEnemyKill(AbilityId abilityId)
    {
        // A kill without an ability is left out of both counters, so TotalKills stays equal to the
        // sum of AbilityKills.
        if (abilityId == AbilityId.Undefined)
            return;
        TotalKills++;
        Count(_abilityKills, abilityId);
    }

    public void OnEnemyKill(EnemyType enemyType) => Count(_typeKills, enemyType);

    /// <summary>
    /// Bosses go into the same dictionary as other enemies, where GetLeaguePoints looks them up by
    /// type.
    /// </summary>
    public void OnBossKill(bool isMini) => OnEnemyKill(isMini ? EnemyType.EnemyMiniBoss : EnemyType.EnemyBoss);

    public int GetKills(EnemyType enemyType) => _typeKills.GetValueOrDefault(enemyType);

    public void OnDamageDealt(AbilityId abilityId, int damage) => Count(_damageDealt, abilityId, damage);

    /// <summary>
    /// The cause is remembered even when the damage is 0.
    /// </summary>
    public void OnDamageTaken(DamageSource source, int damage)
    {
        LastDamage = source;
        Count(_damageTaken, source, damage);
    }

    public void OnCollect(CollectableType type) => Count(_collects, type);

    /// <param name="amount">The health that the kart really gained.</param>
    public void OnHeal(float amount) => _totalHeal += amount;

    public void OnObstacleSpawned() => _totalObstacles++;

    public void OnCollidedObstacle() => _collidedObstacles++;

    public void OnEnemySpawned(EnemyType type, int count) => Count(_totalEnemies, type, count);

    public void OnCollidedEnemy(EnemyType type) => Count(_collidedEnemies, type);

    public (int Collided, int Total) GetObstaclesCollisionInfo() => (_collidedObstacles, _totalObstacles);

    /// <summary>
    /// Both numbers are 0 for a type that was never reported, so check the total before dividing by
    /// it.
    /// </summary>
    public (int Collided, int Total) GetEnemyCollisionInfo(EnemyType type) =>
        (_collidedEnemies.GetValueOrDefault(type), _totalEnemies.GetValueOrDefault(type));

    /// <summary>
    /// Bosses are taken out of the enemy sum because they have rates of their own. Rounding up
    /// happens once, at the end: 10 enemies at 0.5 and one boss at 20 make 25 points, and a
    /// modifier of 1.1 turns these 27.5 into 28.
    /// </summary>
    public int GetLeaguePoints()
    {
        int enemies = _typeKills.Where(kills => !EnemyKind.Of(kills.Key).IsBoss).Sum(kills => kills.Value);
        float points = _leagueConfig.LeaguePointsForEnemy * enemies + _leagueConfig.LeaguePointsForBoss * GetKills(EnemyType.EnemyBoss)
            + _leagueConfig.LeaguePointsForMiniBoss * GetKills(EnemyType.EnemyMiniBoss);
        return (int)MathF.Ceiling(points * _roundConfig.DescriptionConfig.LeaguePointsModifier);
    }

    /// <summary>
    /// A missing key starts from 0: a first count of 3 stores 3, and 2 more make it 5.
    /// </summary>
    private static void Count<T>(Dictionary<T, int> counters, T key, int count = 1) where T : notnull =>
        counters[key] = counters.GetValueOrDefault(key) + count;
}
