using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>Shows a list of abilities, each by a widget. When the list changes, widgets of abilities that stay are kept.</summary>
public abstract class AbilitiesContainerBase : Component
{
    private readonly Dictionary<AbilityId, List<AbilityWidgetBase>> _widgets = [];

    /// <summary>Unused widgets, kept for reuse: creating one takes a large part of a frame.</summary>
    private readonly Stack<AbilityWidgetBase> _spare = new();

    public IReadOnlyDictionary<AbilityId, List<AbilityWidgetBase>> Widgets => _widgets;

    /// <param name="allowDuplicates">Whether an ability that is in the list twice is shown twice.</param>
    public virtual void Setup(IClientContext context, IReadOnlyList<AbilityId> abilities, bool allowDuplicates)
    {
        foreach (AbilityId gone in _widgets.Keys.Where(ability => !abilities.Contains(ability)).ToList())
            Remove(gone);
        foreach (AbilityId ability in abilities)
        {
            if (!_widgets.TryGetValue(ability, out List<AbilityWidgetBase>? shown))
                _widgets.Add(ability, shown = []);
            else if (!allowDuplicates)
                continue;
            shown.Add(Take());
        }
        foreach ((AbilityId ability, List<AbilityWidgetBase> shown) in _widgets)
            shown.ForEach(widget => widget.Setup(context, ability));
    }

    public void Clear()
    {
        foreach (AbilityId ability in _widgets.Keys.ToList())
            Remove(ability);
    }

    protected abstract AbilityWidgetBase CreateWidget(SceneObject parent);

    private AbilityWidgetBase Take()
    {
        if (!_spare.TryPop(out AbilityWidgetBase? widget))
            return Template.Make(() => CreateWidget(Object));
        widget.Object.SiblingIndex = int.MaxValue;
        widget.Object.IsActive = true;
        return widget;
    }

    private void Remove(AbilityId ability)
    {
        if (!_widgets.Remove(ability, out List<AbilityWidgetBase>? widgets))
            return;
        foreach (AbilityWidgetBase widget in widgets)
        {
            widget.Object.IsActive = false;
            _spare.Push(widget);
        }
    }
}
