using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>
/// The card of an item with a fixed amount or the amount that the player owns. A tap shows an explanation, which the next touch
/// or a new window closes.
/// </summary>
public sealed class InventoryItemWidget : ItemWidget
{
    /// <summary>In front of the neighbouring cards and everything else on the page.</summary>
    private const int HintLayer = 100;

    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private readonly Restartable _hintAnimation = new();
    private IClientContext _context = null!;
    private Action<InventoryItemWidget>? _customCallback;
    private Hint? _hint;
    private bool _isCustom;
    private bool _isHintDisabled;
    private int _hintedAt;

    public InventoryItemId ItemId { get; private set; }

    public int Count { get; private set; }

    private bool IsHintShown => _hint is { IsActive: true };

    /// <summary>Shows a fixed amount.</summary>
    public void Setup(IClientContext context, InventoryItemId itemId, int count)
    {
        (Count, _isCustom) = (count, true);
        Setup(context, itemId);
    }

    /// <summary>Shows the amount that the player owns.</summary>
    public void Setup(IClientContext context, InventoryItemId itemId)
    {
        context.Fill(this);
        (_context, ItemId) = (context, itemId);
        Card.Name = itemId.GetMemberDescription();
        Card.Grade = (int)itemId.GetGrade();
        Card.Picture = InventoryRegistry.GetItemIcon(itemId);
        ReDraw();
    }

    /// <summary>Updates the amount. The card hides itself at 0 and must be switched on again by its owner.</summary>
    public void ReDraw()
    {
        if (!_isCustom)
        {
            Count = _inventoryModule.GetItem(ItemId);
            Card.IsActive = Count != 0;
        }
        Card.Amount = "x" + TextTools.ConvertToScores(Count);
    }

    public void SetCustomInteractable(Action<InventoryItemWidget> callback) => _customCallback = callback;

    public void DisableHint() => _isHintDisabled = true;

    /// <summary>Moves the amount to the upper corner, for cards whose lower edge is covered.</summary>
    public void CountToTop() => Card.IsAmountOnTop = true;

    protected override void OnClick()
    {
        _customCallback?.Invoke(this);
        if (_isHintDisabled)
            return;
        new UIAudioEvent(UIAudioType.ButtonPress).Launch();
        ShowHint();
    }

    protected override void OnDisabled() => HideHint();

    protected override void OnUpdated()
    {
        if (IsHintShown && (TouchCounter.Count > 0 || _uiModule.Manager.ShowCount != _hintedAt))
            HideHint();
    }

    private void ShowHint()
    {
        HideHint();
        _hint ??= MakeHint();
        _hint.IsActive = true;
        _hintedAt = _uiModule.Manager.ShowCount;
        _hint.Scale = 0;
        KeepOnScreen(_hint);
        _hint.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Real().ToTask(_hintAnimation.Restart(Life)).Forget();
    }

    private void HideHint()
    {
        _hintAnimation.Cancel();
        if (_hint != null)
            _hint.IsActive = false;
    }

    private Hint MakeHint() => Template.Make(() =>
    {
        string name = ItemId.GetMemberDescription();
        var hint = new Hint(_localizationModule.Translate($"[{name}]"), _localizationModule.Translate($"[{name}_description]"))
        {
            Anchor = Anchor.Top.By(0.5f, 0), IgnoresLayout = true,
        };
        // The explanation grows out of its arrow.
        hint.Rect.Pivot = new(0.5f, 0);
        hint.Add<Canvas>(canvas => canvas.Order = HintLayer);
        Card.Content.Add(hint);
        return hint;
    });

    /// <summary>Moves the explanation sideways so that it stays on the screen; its arrow stays on the card.</summary>
    private void KeepOnScreen(Hint hint)
    {
        float scale = Card.Rect.WorldScale.X, center = Card.Rect.ScreenCenter.X;
        float half = Math.Min(hint.Width * scale + Theme.ScreenEdge, Screen.Width) / 2;
        float shift = (Math.Clamp(center, half, Screen.Width - half) - center) / scale;
        hint.Position = new(shift, hint.Point.Height);
        hint.Point.X = -shift;
    }
}
