using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A section of the shop: offers of one kind with a title.</summary>
public abstract class ShopSectionWidget : UIObject
{
    private readonly List<ShopItemWidget> _items = [];
    [FromContext] private readonly ShopModule _shopModule = null!;

    protected ShopSectionWidget(ShopSectionId id, string title) : base(title)
    {
        SectionId = id;
        Add<ColumnLayout>(layout => (layout.Spacing, layout.StretchesAcross) = (30, true));
        Rect.FitHeight = true;
        var heading = new UIObject("heading") { Height = 130 };
        heading.Content.Add([new Surface("rule") { Anchor = Anchor.Belt, Height = 16 }, new Plate(title, 72)]);
        Content.Add(heading);
    }

    public ShopSectionId SectionId { get; }

    /// <summary>The number of offers. A section without any is hidden.</summary>
    public virtual int OfferCount => _items.Count;

    protected IClientContext Context { get; private set; } = null!;

    protected ShopModule ShopModule => _shopModule;

    protected IReadOnlyList<ShopItemWidget> Items => _items;

    public virtual void Setup(IClientContext context)
    {
        if (Context == null)
            context.Fill(this);
        Context = context;
    }

    public abstract void ReDraw();

    /// <summary>Shows a certain offer, if the section shows one at a time.</summary>
    public virtual void ScrollTo(ShopConfig? config)
    {
    }

    /// <summary>Called in each frame.</summary>
    public virtual void Update()
    {
    }

    /// <summary>Creates the cards of the offers. Cards of offers that still exist are kept.</summary>
    protected void SetupItems(UIObject container, Func<ShopConfig, ShopItemWidget> create)
    {
        List<ShopConfig> configs = _shopModule.GetItems(SectionId);
        foreach (ShopItemWidget item in _items.Where(item => !configs.Contains(item.Config)).ToArray())
        {
            _items.Remove(item);
            item.Destroy();
        }
        foreach (ShopConfig config in configs.Where(config => _items.TrueForAll(item => item.Config != config)))
        {
            ShopItemWidget item = Template.Make(() => create(config));
            _items.Add(item);
            container.Content.Add(item);
        }
        _items.Sort((a, b) => configs.IndexOf(a.Config).CompareTo(configs.IndexOf(b.Config)));
        for (int i = 0; i < _items.Count; i++)
            _items[i].SiblingIndex = i;
    }
}
