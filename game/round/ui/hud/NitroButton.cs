/*
 * Keeps the state of a boost button in two flags and a fill amount. The owner calls Activate when
 * the boost starts and Restore when it has been used, and sets FillAmount, which each update
 * copies to the image. Enabling the button makes it full and ready again.
 */
using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>A button for a speed boost, with a display of its recharging. What happens on a press is up to its owner.</summary>
public sealed class NitroButton : Button
{
    private static readonly Color ColorNitro = Color.Hex("ff7159");
    private static readonly Color ColorCommon = Color.Hex("2795e2");
    private static readonly Color ColorIconReady = Color.White;
    private static readonly Color ColorIconNotReady = Color.Hex("b9c3c8");

    private bool _isActivated;
    private bool _isRestoring;

    public Image ImageFill { get; set; } = null!;

    public Image ImageIcon { get; set; } = null!;

    public float AnimationScale { get; set; } = 1.02f;

    public float FillAmount { get; set; } = 1;

    /// <summary>
    /// A full amount is not enough: right after Activate it can still be 1, and the flag is what
    /// stops a second start.
    /// </summary>
    public bool CanActivate => FillAmount >= 1 && !_isActivated && !_isRestoring;

    private UIObject Moving => (UIObject)(Target ?? Object);

    public void Activate()
    {
        if (!CanActivate)
            return;
        _isActivated = true;
        Paint(ColorNitro, ColorIconReady);
    }

    /// <summary>Begins to recharge after the boost was used.</summary>
    public void Restore()
    {
        (_isActivated, _isRestoring) = (false, true);
        Paint(ColorCommon, ColorIconNotReady);
    }

    public override void OnPointerDown(Pointer pointer)
    {
        // The base class doesn't hear of a refused press, so the button neither reacts nor grows.
        if (!CanActivate)
            return;
        base.OnPointerDown(pointer);
        Moving.Scale = AnimationScale;
    }

    public override void OnPointerUp(Pointer pointer)
    {
        // Done without asking CanActivate, because the boost may have started during the press,
        // and the button would otherwise stay enlarged.
        Moving.Scale = 1;
        base.OnPointerUp(pointer);
    }

    public override void OnPointerExit(Pointer pointer)
    {
        Moving.Scale = 1;
        base.OnPointerExit(pointer);
    }

    protected override void OnEnabled()
    {
        (FillAmount, _isActivated, _isRestoring) = (1, false, false);
        Paint(ColorCommon, ColorIconReady);
    }

    protected override void OnUpdated() => ImageFill.Amount = FillAmount;

    private void Paint(Color fill, Color icon) => (ImageFill.Color, ImageIcon.Color) = (fill, icon);
}
