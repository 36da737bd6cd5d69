using Core;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>What enemies tell over the road: what each hit has done, and the health of small bosses.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class EnemiesInterfaceWidget : Window
{
    /// <summary>More at once nobody can read; the oldest goes.</summary>
    private const int MaxNumbers = 12;

    private const int HudPoolSize = 5;

    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly ObstacleModule _obstacleModule = null!;

    private readonly EventObserver<HeroRewindEvent> _rewindObserver = new();
    private readonly List<EnemyDamageWidget> _numbers = new(MaxNumbers);
    private readonly Dictionary<BossBehaviour, EnemyHudWidget> _bossHUDs = [];
    private Pool<EnemyDamageWidget> _poolDamage = null!;
    private Pool<EnemyHudWidget> _poolHud = null!;

    /// <param name="clampedDamage">What it could still lose.</param>
    /// <param name="realDamage">What the weapon has dealt.</param>
    public void OnTargetDamage(ITarget target, int clampedDamage, int realDamage, int maxHealth)
    {
        foreach (EnemyDamageWidget near in _numbers)
        {
            if (near.TryAdd(realDamage, maxHealth, target.Position))
                return;
        }
        if (_numbers.Count == MaxNumbers)
            Remove(0);
        EnemyDamageWidget number = _poolDamage.Create();
        number.Show(realDamage, maxHealth, target.Position);
        number.ClimbOver(_numbers);
        _numbers.Add(number);
    }

    /// <summary>From now on a bar rides along with a small boss.</summary>
    public void Track(BossBehaviour boss)
    {
        if (_bossHUDs.ContainsKey(boss))
            return;
        EnemyHudWidget hud = _poolHud.Create();
        hud.Show(boss);
        _bossHUDs.Add(boss, hud);
    }

    public void Stop(BossBehaviour boss)
    {
        if (_bossHUDs.Remove(boss, out EnemyHudWidget? hud))
            _poolHud.Release(hud);
    }

    protected override void OnSetup(IClientContext context)
    {
        _poolDamage = new Pool<EnemyDamageWidget>(MakeNumber, MaxNumbers, _containerDamage);
        _poolHud = new Pool<EnemyHudWidget>(MakeHud, HudPoolSize, Object);
        _enemyModule.OnTargetDamage += OnTargetDamage;
        _obstacleModule.OnTargetDamage += OnTargetDamage;
    }

    protected override void OnShow(IWindowArgs? args) => _rewindObserver.Subscribe(OnRewind);

    protected override void OnDisabled() => _rewindObserver.Unsubscribe();

    protected override void OnLateUpdated()
    {
        for (int i = _numbers.Count - 1; i >= 0; i--)
        {
            if (_numbers[i].IsOver)
                Remove(i);
        }
    }

    private void Remove(int index)
    {
        _poolDamage.Release(_numbers[index]);
        _numbers.RemoveAt(index);
    }

    /// <summary>The ride goes on from another place.</summary>
    private void OnRewind(HeroRewindEvent e)
    {
        _numbers.Clear();
        _poolDamage.Reset();
    }
}
