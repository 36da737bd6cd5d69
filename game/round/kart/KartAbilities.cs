using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>The kart's abilities: creates an object for each and updates them in the order in which the kart got them.</summary>
public sealed class KartAbilities : KartElement
{
    [FromContext] private readonly LiveModule _liveModule = null!;
    private readonly Dictionary<AbilityId, BaseAbility> _abilities = [];
    private readonly List<BaseAbility> _order = [];
    private KartBehaviour _kart = null!;
    private IClientContext _context = null!;

    /// <summary>Whether abilities write details to the log.</summary>
    public static bool Debug { get; set; }

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        Debug = false;
        _context = context;
        _kart = behaviour;
    }

    public override void Reset()
    {
        for (int i = 0; i < _order.Count; i++)
            _order[i].Reset();
    }

    public BaseAbility? GetAbility(AbilityId abilityId) => _abilities.GetValueOrDefault(abilityId);

    public T? GetAbility<T>() where T : BaseAbility
    {
        foreach (BaseAbility ability in _order)
        {
            if (ability is T found)
                return found;
        }
        return null;
    }

    /// <summary>Sets an ability to a level, and creates it first if the kart doesn't have it.</summary>
    public void SetupAbility(int levelId, AbilityId abilityId)
    {
        CreateIfNotExist(abilityId);
        GetAbility(abilityId)?.Setup(levelId, abilityId, _context, _kart);
    }

    public void Remove(AbilityId abilityId)
    {
        if (!_abilities.Remove(abilityId, out BaseAbility? ability))
            return;
        ability.Reset();
        _order.Remove(ability);
        ability.Object.Destroy();
    }

    public void Clear()
    {
        Reset();
        foreach (BaseAbility ability in _order)
            ability.Object.Destroy();
        _order.Clear();
        _abilities.Clear();
    }

    /// <summary>Shows an ability on a kart in the hangar. The caller has to remove it again.</summary>
    public static BaseAbility? PlaceFake(KartBehaviour kart, AbilityId abilityId)
    {
        BaseAbility? ability = AbilitiesRegistry.Create(abilityId, kart.Markup.Abilities);
        ability?.PlaceFake(kart, abilityId);
        return ability;
    }

    public void Simulate(float dt)
    {
        if (!_liveModule.IsStarted || !_liveModule.IsAlive)
            return;
        for (int i = 0; i < _order.Count; i++)
            _order[i].SimulateUpdate(dt);
    }

    /// <summary>Also runs while the kart is a wreck, because shots already fired fly on.</summary>
    public void SimulateFixed(float dt)
    {
        if (!_liveModule.IsStarted)
            return;
        for (int i = 0; i < _order.Count; i++)
            _order[i].SimulateFixed(dt);
    }

    private void CreateIfNotExist(AbilityId abilityId)
    {
        if (_abilities.ContainsKey(abilityId))
            return;
        if (AbilitiesRegistry.Create(abilityId, _kart.Markup.Abilities) is not { } ability)
        {
            Log.Error($"there is no template for ability {abilityId}");
            return;
        }
        _context.Fill(ability);
        _abilities.Add(abilityId, ability);
        _order.Add(ability);
    }
}
