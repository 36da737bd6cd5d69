using System.Numerics;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>
/// An icon that flies to a counter. What it stands for is credited when it arrives. If that never happens, the reward stays on
/// the list of owed ones and is credited at the next start.
/// </summary>
public sealed class CurrencyItemWidget : Component
{
    private const float IconSize = 124;
    private const float DeltaSpawn = 20;
    private const float DeltaSpreadMin = 200;
    private const float DeltaSpreadMax = 300;

    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    private readonly Restartable _flight = new();
    private CurrencyWidget _widget = null!;
    private bool _isFlying;

    private Picture Icon => (Picture)Object;

    public static CurrencyItemWidget Make(SceneObject? parent)
    {
        var icon = new Picture((Sprite?)null, IconSize) { Name = "currency_item" };
        icon.SetParent(parent, keepWorldPose: false);
        return icon.Add<CurrencyItemWidget>();
    }

    public void Setup(IClientContext context, CurrencyWidget widget)
    {
        context.Fill(this);
        _widget = widget;
    }

    public void Animate(int index, InventoryItemId itemId, int amount, Source source)
    {
        Icon.Sprite = InventoryRegistry.GetItemIcon(itemId);
        CurrencyTargetWidget? target = _currencyModule.GetTargetAnchor(itemId);
        if (!target.Exists())
        {
            target = _widget.TargetDefault;
            _widget.ShowDefaultTarget();
        }
        _isFlying = true;
        Fly(index, target, () => _inventoryModule.AddItem(itemId, amount, source), _flight.Restart(Life)).Forget();
    }

    /// <summary>If the icon is hidden during its flight, it goes back to the pool.</summary>
    protected override void OnDisabled()
    {
        _flight.Cancel();
        if (!_isFlying)
            return;
        _isFlying = false;
        _widget.Release(this);
    }

    private async Task Fly(int index, CurrencyTargetWidget target, Action credit, CancellationToken token)
    {
        RandomSource chance = Chance.Show;
        Vector2 from = _widget.AnchorOrigin.Rect.ScreenPosition, home = target.Icon.Rect.ScreenCenter;
        Vector2 spawn = from + new Vector2(chance.Range(-DeltaSpawn, DeltaSpawn), chance.Range(-DeltaSpawn, DeltaSpawn));
        Vector2 spread = spawn + (spawn - from).Normalized() * chance.Range(DeltaSpreadMin, DeltaSpreadMax);
        Icon.Scale = 0;
        Icon.Rect.ScreenPosition = spawn;

        await Wait.RealSeconds(index * 0.05f, token);
        Icon.ScaleTo(1, 0.9f).Ease(Ease.OutBack).Real();
        await Icon.MoveToScreen(spread, 0.9f).Ease(Ease.OutSine).Real().ToTask(token);
        // The counter may have moved or disappeared meanwhile.
        if (target.Exists())
            home = target.Icon.Rect.ScreenCenter;
        await Icon.MoveToScreen(home, 0.5f).Ease(Ease.InSine).Real().ToTask(token);

        _isFlying = false;
        if (target.Exists())
            target.Invoke();
        credit();
        _widget.Release(this);
    }
}
