using System.Collections;

namespace Engine.UI;

/// <summary>
/// The children of an element, written as a list in its initialiser. A null is skipped, for parts that are only sometimes there.
/// </summary>
public sealed class UIContent : IEnumerable<UIObject>
{
    internal UIContent(UIObject owner) => Owner = owner;

    public UIObject Owner { get; }

    public void Add(UIObject? thing)
    {
        if (thing != null && thing.Parent != Owner)
            thing.SetParent(Owner, keepWorldPose: false);
    }

    public void Add(IEnumerable<UIObject?> things)
    {
        foreach (UIObject? thing in things)
            Add(thing);
    }

    public void Clear()
    {
        while (Owner.Children.Count > 0)
            Owner.Children[^1].Destroy();
    }

    public IEnumerator<UIObject> GetEnumerator() => Owner.Children.OfType<UIObject>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
