using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Shows short messages that slide in, stay for a moment and fade.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class MessageNotificationWidget : Window
{
    public const int PoolSize = 10;
    public const float Duration = 3;

    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private readonly List<MessageNotificationItem> _items = [];
    private RectTransform _anchorPositionA = null!;
    private RectTransform _anchorPositionB = null!;
    private int _counter;
    private bool _isSetup;

    /// <param name="key">The key of the text, with its brackets.</param>
    public void ShowMessage(string key)
    {
        _counter++;
        _items[_counter % PoolSize].Show(_localizationModule.Translate(key), _anchorPositionA, _anchorPositionB, Duration);
    }

    /// <summary>Closes when there is no message, because other windows don't open by themselves while this one is open.</summary>
    protected override void OnUpdated()
    {
        if (_items.TrueForAll(item => !item.IsShown))
            DirectlyHide();
    }

    protected override void OnShow(IWindowArgs? args)
    {
        // Each time anew, because a window that closes loses its place in front.
        UIModule.Up<MessageNotificationWidget>(true);
        if (_isSetup)
            return;
        for (int i = 0; i < PoolSize; i++)
        {
            MessageNotificationItem item = CreateItem();
            item.Reset();
            _items.Add(item);
        }
        _isSetup = true;
    }
}
