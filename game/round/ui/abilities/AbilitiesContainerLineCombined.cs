using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>All abilities of the kart in two rows: weapons above, passive abilities below. Follows every change.</summary>
public sealed class AbilitiesContainerLineCombined : Component
{
    /// <summary>The greatest width of a row in screen units. If there are more abilities, their icons are smaller.</summary>
    private const float MaxWidth = 1360;

    [FromContext] private readonly AbilityModule? _abilityModule = null;
    private AbilitiesContainerLine _containerActive = null!;
    private AbilitiesContainerLine _containerPassive = null!;
    private IClientContext _context = null!;
    private int _lastIndex = -1;

    public void Build()
    {
        (Row active, Row passive) = (new Row { Spacing = 20 }, new Row { Spacing = 20 });
        _containerActive = active.Add<AbilitiesContainerLine>();
        _containerPassive = passive.Add<AbilitiesContainerLine>();
        this.Content.Add([active, passive]);
    }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        (_context, _lastIndex) = (context, -1);
        Refresh();
    }

    protected override void OnUpdated() => Refresh();

    private void Refresh()
    {
        if (_abilityModule == null || _abilityModule.IndexChanges == _lastIndex)
            return;
        _lastIndex = _abilityModule.IndexChanges;
        Show(_containerActive, _abilityModule.ActiveAbilities);
        Show(_containerPassive, _abilityModule.PassiveAbilities);
    }

    private void Show(AbilitiesContainerLine line, IReadOnlyList<AbilityId> abilities)
    {
        line.Setup(_context, abilities, false);
        ((UIObject)line.Object).Scale = Math.Min(1, MaxWidth / line.Rect.Width);
    }
}
