using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Round;

/// <summary>
/// The cards of a ride's rewards. There is room for eight, so many of a kind share a card: it only stands for them, each is
/// credited by itself.
/// </summary>
public sealed class RoundResultRewards : Component
{
    private const int DisplayLimit = 8;

    /// <summary>With so many cards the blueprints share one.</summary>
    private const int DesignsShareFrom = 9;

    /// <summary>With so many cards some of the equipment shares one.</summary>
    private const int EquipmentSharesFrom = 14;
    private const int CardsBesideEquipment = 12;

    private const float AppearTime = 0.1f;

    private readonly List<WidgetAnimated> _rewardWidgets = [];
    private readonly List<InventoryItemWidget> _rewardItems = [];
    private readonly List<EquipmentItemWidget> _rewardEquipment = [];
    private IClientContext _context = null!;
    private RewardArgs _args = null!;

    /// <summary>Those that there is room for, in the order in which they appear.</summary>
    public IReadOnlyList<WidgetAnimated> Shown { get; private set; } = [];

    public bool IsEmpty => _rewardItems.Count + _rewardEquipment.Count == 0;

    /// <summary>Whatever happens from here on, the player gets them.</summary>
    public void Setup(IClientContext context, RewardArgs args)
    {
        (_context, _args) = (context, args);
        context.GetGlobal<TransactionModule>().Enqueue(args.Equipment, args.Items);
        _rewardWidgets.ForEach(widget => widget.Object.Destroy());
        _rewardWidgets.Clear();
        _rewardItems.Clear();
        _rewardEquipment.Clear();
        foreach ((InventoryItemId id, int count) in args.Items ?? new Dictionary<InventoryItemId, int>())
            _rewardItems.Add(CreateItem(id, count));
        foreach (EquipmentItem item in args.Equipment ?? [])
            _rewardEquipment.Add(Add(EquipmentRegistry.CreateEquipmentWidget(item, (UIObject)Object, context)));
        Group();
        Shown = _rewardWidgets.Where(widget => widget.Object.IsActive).Take(DisplayLimit).ToList();
        _rewardWidgets.ForEach(widget => widget.Object.IsActive = Shown.Contains(widget));
    }

    /// <summary>Everything flies to where it belongs, hidden cards' rewards too.</summary>
    public void Commit()
    {
        var currency = _context.GetGlobal<CurrencyModule>();
        foreach (InventoryItemWidget item in _rewardItems)
            currency.AddAnimated(item.ItemId, item.Count, _args.Source);
        foreach (EquipmentItemWidget equipment in _rewardEquipment)
            currency.AddAnimated(equipment.Item, _args.Source);
    }

    private void Group()
    {
        int total = _rewardItems.Count + _rewardEquipment.Count;
        if (total >= DesignsShareFrom)
        {
            List<InventoryItemWidget> designs = _rewardItems.FindAll(item => item.ItemId.IsDesign());
            int sum = designs.Sum(item => item.Count);
            if (sum > 0)
                CreateItem(InventoryItemId.RandomDesign, sum);
            designs.ForEach(item => item.Object.IsActive = false);
        }
        if (total < EquipmentSharesFrom)
            return;
        int shared = total - CardsBesideEquipment;
        CreateItem(InventoryItemId.RandomEquipment, shared);
        foreach (EquipmentItemWidget equipment in _rewardEquipment.Take(shared))
            equipment.Object.IsActive = false;
    }

    private InventoryItemWidget CreateItem(InventoryItemId id, int count) =>
        Add(InventoryRegistry.CreateInventoryItemWidget(id, count, (UIObject)Object, _context));

    private T Add<T>(T card) where T : ItemWidget
    {
        WidgetAnimated widget = card.Add<WidgetAnimated>();
        widget.Setup(WidgetAnimated.Type.ScaleOut, AppearTime, hide: true);
        _rewardWidgets.Add(widget);
        return card;
    }
}
