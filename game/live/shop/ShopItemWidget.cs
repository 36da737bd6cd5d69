using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;

namespace Game.Client;

/// <summary>The card of an offer in the shop.</summary>
public abstract class ShopItemWidget : UIObject
{
    [FromContext] private readonly ShopModule _shopModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    protected ShopItemWidget(IClientContext context, ShopConfig config) : base(config.ShopItemId)
    {
        context.Fill(this);
        (Context, Config) = (context, config);
        Add<ExtendedButton>(button => button.PressedScale = 0.97f).Clicked += OnButton;
    }

    public ShopConfig Config { get; }

    protected IClientContext Context { get; }

    protected ShopModule ShopModule => _shopModule;

    /// <summary>Called in each frame.</summary>
    public virtual void Update()
    {
    }

    protected string Translate(string key, object? value = null) =>
        value == null ? _localizationModule.Translate(key) : _localizationModule.Translate(key, value);

    protected virtual void OnButton() => _shopModule.Purchase(Config, Context);
}
