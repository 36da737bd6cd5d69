using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>
/// Takes the price when the button is pressed, and calls its owner, who gives the goods. Always shows whether the player can pay.
/// Added to the button with the price.
/// </summary>
public sealed class BuyButton : Component
{
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    private IClientContext _context = null!;
    private InventoryItemId _inventoryItemId;
    private Source _source;
    private Action? _callbackComplete;
    private Action? _callbackFail;
    private int _price;
    private int _exist;

    /// <summary>The element that shows the price.</summary>
    public Price Label { get; set; } = null!;

    public ExtendedButton Button { get; private set; } = null!;

    /// <summary>A text before the price, except for prices in keys.</summary>
    public string PricePrefix { get; set; } = "";

    /// <summary>Visible while the player can pay.</summary>
    public SceneObject? Notification { get; set; }

    public bool CanBuy => _inventoryModule != null && _inventoryModule.GetItem(_inventoryItemId) >= _price;

    public void Setup(IClientContext context, InventoryItemId itemId, int price, Source source)
    {
        context.Fill(this);
        (_context, _inventoryItemId, _price, _source) = (context, itemId, price, source);
        Label.Icon.Sprite = InventoryRegistry.GetItemIcon(itemId);
        ReDraw();
    }

    public void SetCompleteCallback(Action callback) => _callbackComplete = callback;

    /// <summary>Sets what happens if the player can't pay. By default a message tells what is missing.</summary>
    public void SetFailCallback(Action callback) => _callbackFail = callback;

    protected override void OnCreated()
    {
        Button = Get<ExtendedButton>()!;
        Button.Clicked += OnClick;
    }

    protected override void OnUpdated()
    {
        if (_inventoryModule != null && _inventoryModule.GetItem(_inventoryItemId) != _exist)
            ReDraw();
    }

    private void ReDraw()
    {
        _exist = _inventoryModule!.GetItem(_inventoryItemId);
        string price = TextTools.ConvertToScores(_price);
        Label.Text = _inventoryItemId.IsKey() ? $"{TextTools.ConvertToScores(_exist)}/{price}" : PricePrefix + price;
        Label.IsTooDear = !CanBuy;
        if (Notification != null)
            Notification.IsActive = CanBuy;
    }

    private void OnClick()
    {
        if (!CanBuy)
        {
            if (_callbackFail != null)
                _callbackFail();
            else
                _context.ShowNotEnoughNotification(_inventoryItemId);
            return;
        }
        _inventoryModule!.AddItem(_inventoryItemId, -_price, _source);
        AudioEvent.Play(AudioType.UICurrencySpend);
        _callbackComplete?.Invoke();
    }
}
