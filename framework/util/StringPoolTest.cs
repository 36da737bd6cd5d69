using Engine;
using Engine.UI;

namespace Core.Util;

/// <summary>
/// Shows another number on each label directly below it in every frame. After a while, this shouldn't allocate memory any more.
/// </summary>
public sealed class StringPoolTest : Component
{
    private const int Numbers = 100;

    private readonly StringPool<int> _pool = new();
    private Label[] _labels = [];

    protected override void OnCreated() => _labels = [.. Object.Children.Select(child => child.Get<Label>()).OfType<Label>()];

    protected override void OnUpdated()
    {
        foreach (Label label in _labels)
            label.Text = _pool.Get(Chance.Show.Range(0, Numbers));
    }
}
