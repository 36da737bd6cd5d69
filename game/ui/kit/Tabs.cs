/*
 * Divides the upper edge of a page into equally wide tabs and keeps one of them chosen. Presses
 * and SetTab both end in Choose, which stores the index, calls Chosen and has Fit rescale the
 * tabs. Only a press respects locks and animates; SetTab switches at once, even to a locked tab.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The tabs of a page, side by side at its upper edge.</summary>
public sealed class Tabs : UIObject
{
    public const float AnimationTime = 0.15f;

    private readonly float _growth;

    public Tabs(params string[] titles) : this(138, 1.03f, [.. titles.Select(title => new Tab(title))])
    {
    }

    public Tabs(float height, float growth, IReadOnlyList<Tab> tabs) : base("tabs")
    {
        _growth = growth;
        All = tabs;
        Anchor = Anchor.TopEdge;
        Height = height;
        for (int i = 0; i < tabs.Count; i++)
        {
            // Each handler needs its own copy, because they would otherwise share i, which ends as
            // tabs.Count.
            int index = i;
            RectTransform rect = tabs[i].Rect;
            (rect.AnchorMin, rect.AnchorMax) = (new Vector2((float)i / tabs.Count, 0), new Vector2((i + 1f) / tabs.Count, 1));
            tabs[i].Inset = new Edges(3, 0);
            // Runs from 0 at the first tab to 1 at the last, such as 0, 0.5 and 1 for three, so
            // the outer tabs grow inwards. A single tab would divide by zero and takes the middle
            // instead.
            rect.Pivot = new Vector2(tabs.Count > 1 ? i / (tabs.Count - 1f) : 0.5f, 0);
            tabs[i].Button.Clicked += () => Press(index);
        }
        Content.Add(tabs);
        Fit(0);
    }

    /// <summary>Called with the tab's index when an unlocked one is pressed, even if it was chosen already.</summary>
    public Action<int>? Chosen { get; set; }

    public IReadOnlyList<Tab> All { get; }

    public int Current { get; private set; }

    public void SetTab(int index) => Choose(index, 0);

    private void Press(int index)
    {
        if (!All[index].IsLocked)
            Choose(index, AnimationTime);
    }

    private void Choose(int index, float time)
    {
        Current = index;
        // Current is already set here, so a handler can read it.
        Chosen?.Invoke(index);
        Fit(time);
    }

    private void Fit(float time)
    {
        for (int i = 0; i < All.Count; i++)
        {
            Tab tab = All[i];
            tab.IsChosen = i == Current;
            float scale = tab.IsChosen ? _growth : 1;
            // A tween left from an earlier choice would keep changing the scale that is set below.
            Tween.KillAll(tab);
            if (time > 0)
                tab.ScaleTo(scale, time).Ease(Ease.InOutSine).Real();
            else
                tab.Scale = scale;
        }
        if (_growth > 1)
            All[Current].SiblingIndex = int.MaxValue;
    }
}
