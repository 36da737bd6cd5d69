using System.Numerics;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Round;

/// <summary>
/// Shows the rewards of a ride on up to eight cards. If there are more rewards, those of a kind share a card, but the player
/// still gets each of them.
/// </summary>
public sealed class RoundResultRewards : Component
{
    private const int DisplayLimit = 8;

    /// <summary>From this many rewards on, all designs share one card.</summary>
    private const int DesignsShareFrom = 9;

    /// <summary>From this many rewards on, some of the equipment shares a card.</summary>
    private const int EquipmentSharesFrom = 14;
    private const int CardsBesideEquipment = 12;

    private const float AppearTime = 0.1f;

    /// <summary>Up to this many cards are larger.</summary>
    private const int Few = 3;

    private const float CardWidth = 256, LargeCardWidth = 340;

    [FromContext] private readonly TransactionModule _transactionModule = null!;
    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    private readonly RewardCards _cards = new(AppearTime);
    private IClientContext _context = null!;
    private RewardArgs _args = null!;
    private float _width = CardWidth;

    /// <summary>The visible cards, in the order in which they appear.</summary>
    public IReadOnlyList<WidgetAnimated> Shown { get; private set; } = [];

    public bool IsEmpty => _cards.Granted.Count == 0;

    /// <summary>Gives the rewards to the player and shows them.</summary>
    public void Setup(IClientContext context, RewardArgs args)
    {
        context.Fill(this);
        (_context, _args) = (context, args);
        _transactionModule.Enqueue(args.Equipment, args.Items);
        _cards.Clear();
        _width = (args.Items?.Count ?? 0) + (args.Equipment?.Count ?? 0) <= Few ? LargeCardWidth : CardWidth;
        this.Get<GridLayout>()!.Cell = new Vector2(_width);
        foreach ((InventoryItemId id, int count) in args.Items ?? new Dictionary<InventoryItemId, int>())
            _cards.Add(CreateItem(id, count));
        foreach (EquipmentItem item in args.Equipment ?? [])
            _cards.Add(EquipmentRegistry.CreateEquipmentWidget(item, (UIObject)Object, context, _width));
        Group();
        Shown = _cards.All.Where(card => card.Object.IsActive).Take(DisplayLimit).ToList();
        foreach (WidgetAnimated card in _cards.All)
            card.Object.IsActive = Shown.Contains(card);
    }

    public void Commit() => _cards.Commit(_currencyModule, _args.Source);

    private void Group()
    {
        int total = _cards.Granted.Count;
        if (total >= DesignsShareFrom)
        {
            List<InventoryItemWidget> designs = [.. _cards.Granted.OfType<InventoryItemWidget>().Where(item => item.ItemId.IsDesign())];
            int sum = designs.Sum(item => item.Count);
            if (sum > 0)
                _cards.Add(CreateItem(InventoryItemId.RandomDesign, sum), isGranted: false);
            designs.ForEach(item => item.Object.IsActive = false);
        }
        if (total < EquipmentSharesFrom)
            return;
        int shared = total - CardsBesideEquipment;
        _cards.Add(CreateItem(InventoryItemId.RandomEquipment, shared), isGranted: false);
        foreach (EquipmentItemWidget equipment in _cards.Granted.OfType<EquipmentItemWidget>().Take(shared))
            equipment.Object.IsActive = false;
    }

    private InventoryItemWidget CreateItem(InventoryItemId id, int count) =>
        InventoryRegistry.CreateInventoryItemWidget(id, count, (UIObject)Object, _context, _width);
}
