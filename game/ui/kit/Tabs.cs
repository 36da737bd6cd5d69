using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The tabs of a page, side by side on its upper edge.</summary>
public sealed class Tabs : UIObject
{
    private int _chosen = -1;

    public Tabs(params string[] titles) : base("tabs")
    {
        Anchor = Anchor.TopEdge;
        Height = 154;
        Add<RowLayout>(layout => (layout.Spacing, layout.Align) = (6, Align.Bottom));
        All = [.. titles.Select((title, index) => new Tab(title, () => Choose(index)))];
        Content.Add(All);
        Choose(0);
    }

    public event Action<int>? Chosen;

    public IReadOnlyList<Tab> All { get; }

    public int Current => _chosen;

    public void Choose(int index)
    {
        if (_chosen == index)
            return;
        _chosen = index;
        for (int i = 0; i < All.Count; i++)
            All[i].IsChosen = i == index;
        Chosen?.Invoke(index);
    }
}
