using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A section with amounts of a currency, three in a row.</summary>
public sealed class ShopCommonSectionWidget : ShopSectionWidget
{
    private readonly Grid _container = new(3, 431, 600) { Spacing = new(33, 40), Padding = new Edges(Theme.ScreenEdge, 0) };
    private readonly string[] _icons;

    /// <param name="icons">Pictures for the offers, from the smallest amount to the largest.</param>
    public ShopCommonSectionWidget(ShopSectionId id, string title, string[] icons) : base(id, title)
    {
        _icons = icons;
        Content.Add(_container);
    }

    public override void ReDraw() =>
        SetupItems(_container, config => new ShopCommonItemWidget(Context, config, _icons.ElementAtOrDefault(config.IconIndex)));
}
