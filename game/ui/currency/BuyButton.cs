using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>
/// A button with a price. It takes the price when it is pressed, and calls its owner, who gives the goods. Always shows whether
/// the player can pay.
/// </summary>
public sealed class BuyButton : CapButton
{
    private readonly IClientContext _context;
    private readonly Source _source;
    private readonly Price _label;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    private InventoryItemId _inventoryItemId;
    private int _price;
    private int _exist;

    public BuyButton(IClientContext context, Source source, Price label, CapSize size, string text = "", Cap paint = Cap.Green)
        : base(text, paint, size)
    {
        context.Fill(this);
        _context = context;
        _source = source;
        _label = label;
        _label.CanPay = () => CanBuy;
        Clicked = OnClick;
        Content.Add(label);
        Add<EachFrame>(frame => frame.Updated = OnUpdated);
    }

    /// <summary>Called when the price has been paid.</summary>
    public required Action Bought { get; init; }

    /// <summary>Called if the player can't pay. By default a message tells what is missing.</summary>
    public Action? TooDear { get; init; }

    private bool CanBuy => _inventoryModule.GetItem(_inventoryItemId) >= _price;

    public void SetPrice(InventoryItemId itemId, int price)
    {
        (_inventoryItemId, _price) = (itemId, price);
        _label.Icon.Sprite = InventoryRegistry.GetItemIcon(itemId);
        ReDraw();
    }

    private void OnUpdated()
    {
        if (_inventoryModule.GetItem(_inventoryItemId) != _exist)
            ReDraw();
    }

    private void ReDraw()
    {
        _exist = _inventoryModule.GetItem(_inventoryItemId);
        string price = TextTools.ConvertToScores(_price);
        _label.Text = _inventoryItemId.IsKey() ? $"{TextTools.ConvertToScores(_exist)}/{price}" : price;
    }

    private void OnClick()
    {
        if (!CanBuy)
        {
            if (TooDear != null)
                TooDear();
            else
                _context.ShowNotEnoughNotification(_inventoryItemId);
            return;
        }
        _inventoryModule.AddItem(_inventoryItemId, -_price, _source);
        AudioEvent.Play(AudioType.UICurrencySpend);
        Bought();
    }
}
