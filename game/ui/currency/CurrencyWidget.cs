using System.Numerics;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>
/// Lets icons of rewards fly to the counters on the screen. Each icon stands for a part of the amount, which is credited when it
/// arrives. Rewards without a visible counter fly to a tool box that slides in from the side.
/// </summary>
[Window(WindowItemType.Widget)]
public sealed class CurrencyWidget : Window
{
    private const int PoolSize = 30;

    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    private readonly Restartable _bagAnimation = new();
    private Pool<CurrencyItemWidget>? _pool;
    private UIObject _containerBag = null!;
    private Vector2 _defaultBagPosition;
    private Vector2 _closedBagPosition;

    /// <summary>The tool box, for rewards without a counter.</summary>
    public CurrencyTargetWidget TargetDefault { get; private set; } = null!;

    /// <summary>Where all icons start.</summary>
    public UIObject AnchorOrigin { get; private set; } = null!;

    /// <summary>Whether any icon is still flying.</summary>
    public bool IsFlying => _pool != null && _pool.Items.Any(icon => icon.Exists() && icon.Object.IsActive);

    public void AddCurrency(InventoryItemId itemId, int amount, int parts, Source source)
    {
        if (amount == 0 || parts == 0)
            return;
        int share = amount / parts;
        for (int i = 0; i < parts; i++)
        {
            // The last icon also gets the remainder of the division.
            int part = i < parts - 1 ? share : amount - (parts - 1) * share;
            if (part < 1)
                continue;
            CurrencyItemWidget icon = _pool!.Create();
            icon.Setup(Context, this);
            icon.Animate(i, itemId, part, source);
        }
    }

    /// <summary>Gives equipment to the player at once, without flying icons.</summary>
    public void AddEquipment(EquipmentItem item, Source source) => _inventoryModule.AddEquipment(item, source);

    public void Release(CurrencyItemWidget icon) => _pool!.Release(icon);

    /// <summary>Shows the tool box, and hides it when nothing has arrived for a while.</summary>
    public void ShowDefaultTarget() => ShowDefaultTarget(_bagAnimation.Restart(Life)).Forget();

    protected override void Build()
    {
        InvokeAudioEvent = false;
        AnchorOrigin = new UIObject("origin") { Position = new Vector2(0, -60) };
        var bag = new Picture("bag", 250);
        _containerBag = new UIObject("bag_container")
        {
            Anchor = Anchor.Right, Size = new Vector2(320, 346), Position = new Vector2(10, -110), Content = { new Surface("pocket"), bag },
        };
        TargetDefault = _containerBag.Add<CurrencyTargetWidget>(target => target.Aim(bag));
        Content.Add([_containerBag, AnchorOrigin]);
    }

    protected override void OnCreated()
    {
        _defaultBagPosition = _containerBag.Position;
        _closedBagPosition = _defaultBagPosition + new Vector2(400, 0);
        _containerBag.Position = _closedBagPosition;
    }

    protected override void OnShow(IWindowArgs? args)
    {
        if (_pool != null)
            return;
        _pool = new Pool<CurrencyItemWidget>(CurrencyItemWidget.Make, PoolSize, Object);
        UIModule.Up<CurrencyWidget>(auto: true);
    }

    protected override void OnDisabled() => _bagAnimation.Cancel();

    private async Task ShowDefaultTarget(CancellationToken token)
    {
        await _containerBag.MoveTo(_defaultBagPosition, 0.4f).Ease(Ease.InSine).Real().ToTask(token);
        await Wait.RealSeconds(2, token);
        await _containerBag.MoveTo(_closedBagPosition, 0.4f).Ease(Ease.OutSine).Real().ToTask(token);
    }
}
